/*
 * Reads debtors from the report service and turns them into the app's own rows and totals. `liste`
 * fetches one page for a filter, and `alacak` uses the same query to look up a single debtor.
 * Failures come back as a `Basarisiz` result, which callers have to tell apart from an empty
 * answer.
 */
import { TeknikHata } from '#common/core/errors/hata.ts'
import { Basarili, Basarisiz, type Sonuc } from '#common/core/errors/sonuc.ts'
import { dolu } from '#common/core/model/metin.ts'
import { Para } from '#common/core/para/para.ts'
import { RaporApi } from '#product/api/api/rapor_api.ts'
import type { BorcluSatirDTO } from '#product/api/model/raporlar.ts'
import { Depo, listeSayfasi, oku } from '#product/api/veri.ts'
import { borcluAdi } from '#product/shared/cari/cari_cevirileri.ts'
import type { AlacakFiltresi, AlacakSatiri, AlacakSayfasi } from '../model/alacak.ts'

/** Who owes the house money. Never throws. */
export class AlacakRepository extends Depo {
  readonly #rapor = new RaporApi(this.http)

  /** Those who owe most come first. */
  liste(
    { arama, suzgec, ...ayniAdli }: AlacakFiltresi,
    sayfa = 1,
    yedek = 'Alacaklar alınamadı.',
  ): Promise<Sonuc<AlacakSayfasi>> {
    // `ayniAdli` carries the fields that are named alike on both sides, now `cariHesapId`; a
    // filter field added later reaches the request by itself. For 'tumu' `yalnizGecikmis` is
    // undefined, not false.
    const istek = {
      ...ayniAdli,
      arama: dolu(arama),
      yalnizGecikmis: suzgec === 'gecikmis' || undefined,
      pageNumber: sayfa,
      pageRows: 20,
      siralama: [{ kolon: 'kalanBorc', azalan: true }],
    }
    // The rows arrive as `satirlar`, but the shared paging helper reads `pageData`, hence the
    // renaming. The totals are the server's and are not summed from the page.
    return oku(
      () => this.#rapor.apiRaporGetBorcluListesiPost(istek),
      (dto) => ({
        liste: listeSayfasi({ ...dto, pageData: dto.satirlar }, sayfa, 'cariHesapId', alacakSatiri),
        toplamKalan: Para.dtodan(dto.toplamKalanBorc),
        toplamGecikmis: Para.dtodan(dto.toplamGecikmisBorc),
        adet: dto.adet ?? dto.totalRecords ?? 0,
      }),
      yedek,
    )
  }

  /** What one debtor owes now; nothing where it is settled. A search for the name might miss who has not paid. */
  async alacak(cariHesapId: string): Promise<Sonuc<AlacakSatiri | undefined>> {
    const yedek = 'Güncel borç alınamadı; hatırlatma gönderilmedi. Tekrar deneyin.'
    const bulunanlar = await this.liste({ arama: '', suzgec: 'tumu', cariHesapId }, 1, yedek)
    if (bulunanlar instanceof Basarisiz) return bulunanlar
    const { satirlar, dahaVar } = bulunanlar.deger.liste
    // The id is compared once more, so that another debtor's row is never taken for this one.
    const alacak = satirlar.find((satir) => satir.cariHesapId === cariHesapId)
    // A missing row means "settled" only when no further page exists. With `dahaVar` set the
    // debtor could still be on a later page, so the result is a failure instead of undefined.
    return alacak || !dahaVar ? new Basarili(alacak) : new Basarisiz(new TeknikHata(yedek))
  }
}

/**
 * Missing day and document counts become 0, which the row view leaves unsaid.
 */
function alacakSatiri(cariHesapId: string, dto: BorcluSatirDTO): AlacakSatiri {
  return {
    cariHesapId,
    ad: borcluAdi(dto),
    telefon: dto.telefon,
    kalanBorc: Para.dtodan(dto.kalanBorc),
    gecikmisTutar: Para.dtodan(dto.gecikmisTutar),
    gecikmeGun: dto.gecikmeGun ?? 0,
    acikBelgeSayisi: dto.acikBelgeSayisi ?? 0,
    kaldigiYer: dolu(dto.kaldigiYer),
    sonrakiOdemeTarihi: dto.sonrakiOdemeTarihi,
    enEskiGecikmisVade: dto.enEskiGecikmisVade,
  }
}
