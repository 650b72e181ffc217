import type { TarihFiltresi } from '#common/core/model/tarih_filtresi.ts'

/** The date filter under the names that the server's list requests have for it. */
export function tarihKosullari({ giris, odeme, sonTahsilat }: TarihFiltresi) {
  return {
    girisTarihiBaslangic: giris?.baslangic,
    girisTarihiBitis: giris?.bitis,
    odemeTarihiBaslangic: odeme?.baslangic,
    odemeTarihiBitis: odeme?.bitis,
    sonTahsilatTarihiBaslangic: sonTahsilat?.baslangic,
    sonTahsilatTarihiBitis: sonTahsilat?.bitis,
  }
}
