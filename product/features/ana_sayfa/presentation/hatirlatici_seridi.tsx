import { simdikiAnProvider } from '#common/core/veri/simdiki_an.ts'
import { bugunHatirlaticilariProvider } from '#common/ekranlar/hatirlaticilar/application/hatirlatici_provider.ts'
import { gecikti } from '#common/ekranlar/hatirlaticilar/model/hatirlatici_suzgeci.ts'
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
  const an = useWatch(simdikiAnProvider)
  const [ilk, ...digerleri] = useWatch(bugunHatirlaticilariProvider).value ?? []
  return (
    <button
      type="button"
      id="hatirlatici-seridi"
      className={s.serit}
      style={aileRenkleri('hatirlatici')}
      // The list begins with what is still to come: an overdue reminder stands under another filter.
      onClick={() => void router.push(`/hatirlaticilar${ilk && gecikti(ilk, an) ? '?suzgec=gecmis' : ''}`)}
    >
      <NorvaIcon ikon={AppIcons.hatirlatici} boyut={20} />
      <span className={s.metin}>
        {ilk ? (
          <>
            {/* An overdue one names its day: its hour alone would seem to be still ahead. */}
            {ilk.zaman && <b>{zamanEtiketi(ilk.zaman, an)} </b>}
            <span className={s.baslik}>{ilk.baslik}</span>
            {digerleri.length > 0 && (
              <>
                <span>{` · +${digerleri.length}`}</span>
                <span> hatırlatıcı</span>
              </>
            )}
          </>
        ) : (
          'Hatırlatıcılar'
        )}
      </span>
      <NorvaIcon ikon={AppIcons.chevronRight} boyut={18} />
    </button>
  )
}
