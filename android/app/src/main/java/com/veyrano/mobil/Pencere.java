package com.veyrano.mobil;

import android.content.res.Configuration;
import com.getcapacitor.Plugin;
import com.getcapacitor.PluginCall;
import com.getcapacitor.PluginMethod;
import com.getcapacitor.annotation.CapacitorPlugin;

/**
 * Colours the window like the page. Up to WebView 139 it shows behind the system bars, and their icons would be lost
 * on it where the app's theme differs from the phone's.
 */
@CapacitorPlugin(name = "Pencere")
public class Pencere extends Plugin {

    private Integer zemin;

    @PluginMethod
    public void boya(PluginCall call) {
        boolean koyu = Boolean.TRUE.equals(call.getBoolean("koyu"));
        zemin = getContext().getColor(koyu ? R.color.sayfa_koyu : R.color.sayfa_acik);
        boya();
        call.resolve();
    }

    /** The bars take the phone's own colour with every such change. */
    @Override
    protected void handleOnConfigurationChanged(Configuration yeni) {
        super.handleOnConfigurationChanged(yeni);
        boya();
    }

    private void boya() {
        getBridge().executeOnMainThread(() -> {
            if (zemin != null) {
                getActivity().getWindow().getDecorView().setBackgroundColor(zemin);
            }
        });
    }
}
