import { simdi } from '#common/core/model/tarih_saat.ts'
import { bugunHatirlaticilariProvider } from '#common/ekranlar/hatirlaticilar/application/hatirlatici_provider.ts'
import { zamanEtiketi } from '#common/ekranlar/ortak/gun_etiketleri.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { aileRenkleri } from '#common/theme/renk_rolleri.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { NorvaIcon } from '#common/widgets/temel/norva_icon.tsx'
import s from './hatirlatici_seridi.module.css'

/** The next of today's reminders in one line. It never reports an error: the last list it knew will do. */
export function HatirlaticiSeridi() {
  const router = useRouter()
  const [ilk, ...digerleri] = useWatch(bugunHatirlaticilariProvider).value ?? []
  return (
    <button
      type="button"
      id="hatirlatici-seridi"
      className={s.serit}
      style={aileRenkleri('hatirlatici')}
      onClick={() => void router.push('/hatirlaticilar')}
    >
      <NorvaIcon ikon={AppIcons.hatirlatici} boyut={20} />
      <span className={s.metin}>
        {ilk ? (
          <>
            {/* An overdue one names its day: its hour alone would seem to be still ahead. */}
            {ilk.zaman && <b>{zamanEtiketi(ilk.zaman, simdi())} </b>}
            {ilk.baslik}
            {digerleri.length > 0 && ` · +${digerleri.length} hatırlatıcı`}
          </>
        ) : (
          'Hatırlatıcılar'
        )}
      </span>
      <NorvaIcon ikon={AppIcons.chevronRight} boyut={18} />
    </button>
  )
}
