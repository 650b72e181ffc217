package com.veyrano.mobil;

import android.content.res.Configuration;
import android.webkit.WebView;
import androidx.core.view.ViewCompat;
import androidx.core.view.WindowInsetsCompat;
import com.getcapacitor.JSObject;
import com.getcapacitor.Plugin;
import com.getcapacitor.PluginCall;
import com.getcapacitor.PluginMethod;
import com.getcapacitor.annotation.CapacitorPlugin;

/** What the page cannot know of its window, and the colour that it gives to it. */
@CapacitorPlugin(name = "Pencere")
public class Pencere extends Plugin {

    private Integer zemin;
    private volatile boolean klavyeAcik;

    @Override
    public void load() {
        WebView sayfa = getBridge().getWebView();
        // It would enlarge finished sizes, and cut what then has no room. The page reckons with the scale itself.
        sayfa.getSettings().setTextZoom(100);
        sayfa.getViewTreeObserver().addOnGlobalLayoutListener(() -> {
            WindowInsetsCompat paylar = ViewCompat.getRootWindowInsets(sayfa);
            // A floating keyboard takes no room.
            boolean acik = paylar != null && paylar.getInsets(WindowInsetsCompat.Type.ime()).bottom > 0;
            if (acik != klavyeAcik) {
                klavyeAcik = acik;
                notifyListeners("degisti", hal());
            }
        });
    }

    @PluginMethod
    public void hal(PluginCall call) {
        call.resolve(hal());
    }

    private JSObject hal() {
        Configuration ayar = getActivity().getResources().getConfiguration();
        double olcek = ayar.fontScale;
        boolean tuslar = ayar.keyboard == Configuration.KEYBOARD_QWERTY;
        return new JSObject().put("yaziOlcegi", olcek).put("klavyeAcik", klavyeAcik).put("gercekKlavye", tuslar);
    }

    /**
     * Up to WebView 139 the window shows behind the system bars, and their icons would be lost on it where the app's
     * theme differs from the phone's.
     */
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
        notifyListeners("degisti", hal());
    }

    private void boya() {
        getBridge().executeOnMainThread(() -> {
            if (zemin != null) {
                getActivity().getWindow().getDecorView().setBackgroundColor(zemin);
            }
        });
    }
}
