import type { PageRoute, Route } from '#common/platform/gezinme/routes.ts'
import { TicariIslemTip } from '#product/api/model/ortak.ts'
import { rotaTablosu } from '#product/app/rota_tablosu.tsx'
import type { Dunya } from '#standin/urun/dunya/dunya.ts'

/** One location for every page of the route table, with the records of the sample house. */
export function butunEkranlar(dunya: Dunya): string[] {
  const belge = (tip: TicariIslemTip) =>
    dunya.belgeler.find(({ islem, iptal }) => islem === tip && !iptal)?.id
  const [konaklama] = dunya.aktifler()
  // An entry is undefined where the house has no such record; that matters only if a route asks
  // for it.
  const kayitlar: Record<string, string | undefined> = {
    tur: 'musteri',
    id: konaklama?.hesap.id,
    musteriId: konaklama?.hesap.id,
    konaklamaId: konaklama?.id,
    katId: dunya.katlar[0]?.id,
    odaId: dunya.odalar[0]?.id,
    stokId: dunya.stoklar[0]?.id,
    satisId: belge(TicariIslemTip.Satis),
    alimId: belge(TicariIslemTip.Alis),
    belgeId: dunya.makbuzlar.find(({ iptal }) => !iptal)?.id,
    hatirlaticiId: dunya.hatirlaticilar[0]?.id,
  }
  return yollar(rotaTablosu).map((yol) =>
    yol.replace(/:(\w+)/g, (_, ad) => {
      const kayit = kayitlar[ad]
      // Fails loudly for a new parameter or a missing record, so no page drops out of the list
      // unnoticed.
      if (!kayit) throw new Error(`${yol}: tell butunEkranlar which record ":${ad}" stands for.`)
      return kayit
    }),
  )
}

function yollar(rotalar: readonly Route[]): string[] {
  return rotalar.flatMap((rota) =>
    'path' in rota
      ? altYollar(rota)
      : rota.branches.flatMap(({ routes }) => routes.flatMap((r) => altYollar(r))),
  )
}

function altYollar({ path, children = [] }: PageRoute): string[] {
  // A page comes before its children, whose paths are relative: "/a" with a child "b" that has a
  // child "c" gives "/a", "/a/b" and "/a/b/c".
  return [path, ...children.flatMap((alt) => altYollar(alt).map((yol) => `${path}/${yol}`))]
}
