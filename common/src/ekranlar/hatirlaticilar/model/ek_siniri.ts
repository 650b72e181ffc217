const uzantilar = ['png', 'jpg', 'jpeg', 'webp', 'pdf', 'txt', 'docx', 'xlsx']
const kb = 1024
const mb = 1024 * kb

/** What may be attached to a reminder or note. */
export const EkSiniri = {
  enFazlaEk: 10,

  /** Why a file cannot be added to a record that has `mevcut` files; nothing when it can. */
  denetle(dosyaAdi: string, boyut: number, mevcut: number): string | undefined {
    if (mevcut >= EkSiniri.enFazlaEk) return 'Bir kayda en fazla 10 dosya eklenebilir.'
    const uzanti = /\.([^.]*)$/.exec(dosyaAdi)?.[1]?.toLowerCase() ?? ''
    if (!uzantilar.includes(uzanti)) return `Bu dosya türü eklenemez. İzinli: ${uzantilar.join(', ')}.`
    if (boyut <= 0) return 'Dosya boş.'
    return boyut > 10 * mb ? 'Dosya en fazla 10 MB olabilir.' : undefined
  },

  /** 512 B, 24 KB or 1,4 MB */
  boyutMetni(boyut: number): string {
    if (boyut < kb) return `${boyut} B`
    if (boyut < mb) return `${Math.round(boyut / kb)} KB`
    return `${(boyut / mb).toFixed(1).replace('.', ',')} MB`
  },
}
