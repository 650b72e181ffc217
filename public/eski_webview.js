// This script has to run in the oldest engines.
if (!window.androidBridge) {
  document.getElementById('ad').textContent = 'tarayıcı'
  document.getElementById('baglanti').remove()
} else if (/Android [89]\b/.test(navigator.userAgent)) {
  // There the WebView comes with the browser.
  document.getElementById('ad').textContent = 'Chrome'
  document.getElementById('baglanti').href =
    'https://play.google.com/store/apps/details?id=com.android.chrome'
}
