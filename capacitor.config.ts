import type { CapacitorConfig } from '@capacitor/cli'

export default {
  appId: 'com.veyrano.mobil',
  appName: 'Veyrano',
  webDir: 'dist',
  // The log would hold every call to the native side, and with it tokens and passwords.
  loggingBehavior: 'none',
  android: { minWebViewVersion: 123 },
  server: { errorPath: 'eski_webview.html' },
  plugins: {
    // Sets --safe-area-inset-top, -right, -bottom and -left on the page.
    SystemBars: { insetsHandling: 'css', initialViewportFitValueHint: 'cover' },
  },
} satisfies CapacitorConfig
