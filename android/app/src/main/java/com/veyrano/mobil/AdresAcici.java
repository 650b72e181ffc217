package com.veyrano.mobil;

import android.content.ActivityNotFoundException;
import android.content.Intent;
import android.net.Uri;
import com.getcapacitor.JSObject;
import com.getcapacitor.Plugin;
import com.getcapacitor.PluginCall;
import com.getcapacitor.PluginMethod;
import com.getcapacitor.annotation.CapacitorPlugin;

/** Opens phone, message, mail and web addresses, and says whether anything on the device could. */
@CapacitorPlugin(name = "AdresAcici")
public class AdresAcici extends Plugin {

    @PluginMethod
    public void ac(PluginCall call) {
        call.resolve(new JSObject().put("acildi", acildiMi(Uri.parse(call.getString("adres", "")))));
    }

    private boolean acildiMi(Uri adres) {
        try {
            getActivity().startActivity(new Intent(Intent.ACTION_VIEW, adres));
            return true;
        } catch (ActivityNotFoundException | SecurityException hata) {
            return false;
        }
    }
}
