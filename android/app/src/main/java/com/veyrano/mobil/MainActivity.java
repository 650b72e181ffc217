package com.veyrano.mobil;

import android.content.pm.ActivityInfo;
import android.content.res.Configuration;
import android.os.Build;
import android.os.Bundle;
import android.os.Environment;
import android.os.SystemClock;
import android.webkit.RenderProcessGoneDetail;
import android.webkit.WebView;
import androidx.activity.EdgeToEdge;
import com.getcapacitor.BridgeActivity;
import com.getcapacitor.WebViewListener;
import java.io.File;
import java.net.CookieHandler;

public class MainActivity extends BridgeActivity {

    private static final long BIR_GUN = 24 * 60 * 60 * 1000L;
    private static final long EN_KISA_OMUR = 10 * 1000L;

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
        yonuAyarla();
        if (getBridge() != null) {
            getBridge().getWebView().setBackgroundColor(getColor(R.color.sayfa));
            getBridge().addWebViewListener(new OlenSayfa());
            // Capacitor would keep the servers' cookies. Sessions live by their tokens: a cookie would outlive them, and
            // go along with the next user's requests.
            CookieHandler.setDefault(null);
        }
        eskileriSil(new File(getCacheDir(), "paylasim"));
        eskileriSil(getExternalFilesDir(Environment.DIRECTORY_PICTURES));
    }

    /** A phone is unfolded; a tablet that was opened beside another app gets its whole screen. */
    @Override
    public void onConfigurationChanged(Configuration yeni) {
        super.onConfigurationChanged(yeni);
        yonuAyarla();
    }

    /** Phones are held upright in one hand; tablets lie and stand. */
    private void yonuAyarla() {
        boolean telefon = getResources().getConfiguration().smallestScreenWidthDp < 600;
        setRequestedOrientation(
            telefon ? ActivityInfo.SCREEN_ORIENTATION_PORTRAIT : ActivityInfo.SCREEN_ORIENTATION_UNSPECIFIED
        );
    }

    /**
     * The page has a process of its own, which can die of a lack of memory. The system would close the whole app then,
     * before the user's eyes.
     */
    private class OlenSayfa extends WebViewListener {

        private final long acilis = SystemClock.elapsedRealtime();

        @Override
        public boolean onRenderProcessGone(WebView sayfa, RenderProcessGoneDetail neden) {
            // A page that cannot live would be opened for ever, and one that nobody sees is opened when they return.
            if (SystemClock.elapsedRealtime() - acilis < EN_KISA_OMUR || !getBridge().getApp().isActive()) {
                return false;
            }
            recreate();
            return true;
        }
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
