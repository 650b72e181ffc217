package com.veyrano.mobil;

import android.content.pm.ActivityInfo;
import android.os.Build;
import android.os.Bundle;
import android.os.Environment;
import android.webkit.CookieManager;
import androidx.activity.EdgeToEdge;
import com.getcapacitor.BridgeActivity;
import java.io.File;

public class MainActivity extends BridgeActivity {

    private static final long BIR_GUN = 24 * 60 * 60 * 1000L;

    @Override
    protected void onCreate(Bundle savedInstanceState) {
        registerPlugin(AdresAcici.class);
        registerPlugin(Kamera.class);
        registerPlugin(Pencere.class);
        super.onCreate(savedInstanceState);
        // Older systems then report no height for their lower bar, and the page would lie under it.
        if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.R) {
            EdgeToEdge.enable(this);
        }
        // Phones are held upright in one hand; tablets lie and stand.
        if (getResources().getConfiguration().smallestScreenWidthDp < 600) {
            setRequestedOrientation(ActivityInfo.SCREEN_ORIENTATION_PORTRAIT);
        }
        if (getBridge() != null) {
            getBridge().getWebView().setBackgroundColor(getColor(R.color.sayfa));
            // Sessions live by their tokens; a cookie would outlive them.
            CookieManager.getInstance().removeAllCookies(null);
        }
        eskileriSil(new File(getCacheDir(), "paylasim"));
        eskileriSil(getExternalFilesDir(Environment.DIRECTORY_PICTURES));
    }

    /** Shared documents and new photos show guests' data. Whoever they were handed to has long read them. */
    private static void eskileriSil(File klasor) {
        File[] icerik = klasor == null ? null : klasor.listFiles();
        if (icerik == null) {
            return;
        }
        for (File dosya : icerik) {
            if (dosya.isDirectory()) {
                eskileriSil(dosya);
            }
            // A folder that still holds something is not deleted.
            if (dosya.lastModified() < System.currentTimeMillis() - BIR_GUN) {
                dosya.delete();
            }
        }
    }
}
