import react from '@vitejs/plugin-react'
import { defineConfig } from 'vite'

/** The oldest WebView the app promises to run in; the Android project checks the same number. */
const enEskiMotor = 'chrome123'

export default defineConfig({
  plugins: [react()],
  // Build-time settings: MASTER_BASE_URL, VY_BASE_URL, VY_WEB_BASE_URL, VY_APP_ID.
  envPrefix: ['MASTER_BASE_URL', 'VY_'],
  build: { target: enEskiMotor, assetsInlineLimit: 2048 },
})
