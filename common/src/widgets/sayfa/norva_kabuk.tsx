/*
 * Shows a loading sign until the tabs are final, then the current branch's view, with the bar
 * below it when there are at least two tabs and the keyboard is closed. The selection is derived
 * from the router's current branch and not stored here, so a tap only asks `gezinme` to switch.
 */
import { useEffect } from 'react'
import { formTaslagiProvider } from '#common/core/taslak/form_taslagi_deposu.ts'
import { useContainer } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import type { Branches } from '#common/platform/gezinme/routes.ts'
import { useKlavyeAcik } from '../temel/klavye.ts'
import { Yukleniyor } from '../temel/norva_bekliyor.tsx'
import { KabukGezinmesi, type KabukSekmeTanimi } from './kabuk_gezinmesi.tsx'
import s from './norva_kabuk.module.css'

interface Ozellikler {
  gezinme: Branches
  sekmeler: readonly KabukSekmeTanimi[]
  /** Whether `sekmeler` is final. */
  hazir: boolean
}

/** The frame of the signed-in app: the page of the present tab above the bar of tabs. */
export function NorvaKabuk({ gezinme, sekmeler, hazir }: Ozellikler) {
  const klavyeAcik = useKlavyeAcik()
  // -1 when the current branch has no tab; the effect below then moves to the first one, and the
  // bar highlights position 0 meanwhile.
  const secili = sekmeler.findIndex(({ dal }) => dal === gezinme.current)
  const ilkDal = sekmeler[0]?.dal
  useYarimFormuAc()
  useEffect(() => {
    // Waits for `hazir`, since a provisional list could lack the current branch's tab and send the
    // user away from it. An empty list leaves nowhere to go.
    if (hazir && secili < 0 && ilkDal !== undefined) gezinme.switchTo(ilkDal)
  }, [hazir, secili, ilkDal, gezinme])

  // The early returns stay below the hooks, which must run in the same order on each render.
  if (!hazir) return <Yukleniyor />
  if (sekmeler.length < 2) return gezinme.view
  return (
    <div className={s.kabuk}>
      <div className={s.icerik}>{gezinme.view}</div>
      {!klavyeAcik && (
        <KabukGezinmesi
          sekmeler={sekmeler}
          secili={Math.max(0, secili)}
          dokununca={(sira) => {
            const { dal, ac } = sekmeler[sira]!
            // A tab with `ac` opens something over the present tab and leaves the branch as it is.
            // For the others, a tap on the current tab goes back to its first page.
            if (ac) ac()
            else gezinme.switchTo(dal, { initial: dal === gezinme.current })
          }}
        />
      )}
    </div>
  )
}

/** Brings back, once, the form that a forced end of the session interrupted. */
function useYarimFormuAc(): void {
  const container = useContainer()
  const router = useRouter()
  useEffect(() => {
    // Read once and not watched, so a draft captured later does not navigate by itself.
    const rota = container.read(formTaslagiProvider).yonlendirilecekRota()
    if (rota) void router.push(rota)
  }, [container, router])
}
