package com.veyrano.mobil;

import android.Manifest;
import android.content.pm.PackageManager;
import androidx.core.content.ContextCompat;
import com.getcapacitor.JSObject;
import com.getcapacitor.Plugin;
import com.getcapacitor.PluginCall;
import com.getcapacitor.PluginMethod;
import com.getcapacitor.annotation.CapacitorPlugin;

/** What the page cannot find out by itself: the WebView calls the camera forbidden at all times. */
@CapacitorPlugin(name = "Kamera")
public class Kamera extends Plugin {

    @PluginMethod
    public void izin(PluginCall call) {
        int izin = ContextCompat.checkSelfPermission(getContext(), Manifest.permission.CAMERA);
        call.resolve(new JSObject().put("verildi", izin == PackageManager.PERMISSION_GRANTED));
    }
}
