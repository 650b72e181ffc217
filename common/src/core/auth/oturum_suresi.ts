import { Notifier } from '#common/platform/durum/notifier.ts'
import { notifierProvider } from '#common/platform/durum/provider.ts'
import { JwtYuku, tokenSahibi } from './jwt_yuku.ts'
import { oturumProvider, oturumTokeniProvider } from './oturum_notifier.ts'
import { saatProvider } from './saat.ts'

const uyariPayi = 5 * 60_000
const yenilemeArasi = 60_000
/** A longer timer would fire at once. */
const enUzunZamanlayici = 2 ** 31 - 1

/** Renews the session before its token expires. `true` while the user is to be warned that the session ends soon. */
class OturumSuresiNotifier extends Notifier<boolean> {
  #token: string | undefined
  /** When the present token came by a renewal, in milliseconds. */
  #yenilenmeAni = Number.NEGATIVE_INFINITY

  override build(): boolean {
    const ref = this.ref
    const token = ref.watch(oturumTokeniProvider)
    const simdi = () => ref.read(saatProvider)().epochMilliseconds
    this.#yenilemeyiGor(token, simdi)
    const exp = JwtYuku.coz(token ?? '')?.exp?.epochMilliseconds
    if (!token || exp === undefined) return false

    const oturum = ref.read(oturumProvider.notifier)
    const kalan = exp - simdi()
    const sureDoldu = () => oturum.sureDoldu(token)
    if (!oturum.yenilenebilir) {
      this.#kur(kalan, sureDoldu)
      if (kalan <= uyariPayi) return true
      this.#kur(kalan - uyariPayi, () => {
        this.state = true
      })
      return false
    }

    const yenile = async () => {
      if ((await oturum.yenile()) !== 'gecici' || !ref.mounted) return
      if (exp - simdi() <= uyariPayi) this.state = true
      this.#kur(yenilemeArasi, () => ref.invalidateSelf())
    }
    // Tokens that live no longer than the warning time would otherwise be renewed without end.
    const enErken = this.#yenilenmeAni + yenilemeArasi - simdi()
    this.#kur(Math.max(kalan - uyariPayi, enErken), yenile)
    if (kalan > 0) this.#kur(Math.max(kalan, enErken), sureDoldu)
    return false
  }

  #yenilemeyiGor(token: string | undefined, simdi: () => number): void {
    const yenilendi =
      token && this.#token && token !== this.#token && tokenSahibi(token) === tokenSahibi(this.#token)
    if (yenilendi) this.#yenilenmeAni = simdi()
    this.#token = token
  }

  /** Runs the action after that many milliseconds, for as long as this build lasts. */
  #kur(sure: number, eylem: () => void): void {
    let zamanlayici: ReturnType<typeof setTimeout>
    const kur = (kalan: number) => {
      const adim = Math.min(Math.max(kalan, 0), enUzunZamanlayici)
      zamanlayici = setTimeout(() => (kalan > adim ? kur(kalan - adim) : eylem()), adim)
    }
    kur(sure)
    this.ref.onDispose(() => clearTimeout(zamanlayici))
  }
}

export const oturumSuresiUyarisiProvider = notifierProvider(() => new OturumSuresiNotifier())
