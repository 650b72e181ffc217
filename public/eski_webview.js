// Up to Android 9 the WebView comes with the browser. This script has to run in the oldest ones.
if (/Android [89]\b/.test(navigator.userAgent)) {
  document.getElementById('ad').textContent = 'Chrome'
  document.getElementById('baglanti').href =
    'https://play.google.com/store/apps/details?id=com.android.chrome'
}
