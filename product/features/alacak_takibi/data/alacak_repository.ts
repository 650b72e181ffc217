import type { AxiosInstance } from 'axios'
import type { Sonuc } from '#common/core/errors/sonuc.ts'
import { dolu } from '#common/core/model/metin.ts'
import { Para } from '#common/core/para/para.ts'
import { RaporApi } from '#product/api/api/rapor_api.ts'
import type { BorcluSatirDTO } from '#product/api/model/raporlar.ts'
import { idliler, listeSayfasi, oku } from '#product/api/veri.ts'
import { borcluAdi } from '#product/shared/cari/cari_cevirileri.ts'
import type { AlacakFiltresi, AlacakSatiri, AlacakSayfasi } from '../model/alacak.ts'

/** Who owes the house money. Never throws. */
export class AlacakRepository {
  readonly #rapor: RaporApi

  constructor(http: AxiosInstance) {
    this.#rapor = new RaporApi(http)
  }

  /** Those who owe most come first. */
  liste({ arama, suzgec, ...ayniAdli }: AlacakFiltresi, { sayfa = 1 } = {}): Promise<Sonuc<AlacakSayfasi>> {
    const istek = {
      ...ayniAdli,
      arama: dolu(arama),
      yalnizGecikmis: suzgec === 'gecikmis' || undefined,
      pageNumber: sayfa,
      pageRows: 20,
      siralama: [{ kolon: 'kalanBorc', azalan: true }],
    }
    return oku(
      () => this.#rapor.apiRaporGetBorcluListesiPost(istek),
      (dto) => ({
        liste: listeSayfasi({ ...dto, pageData: dto.satirlar }, sayfa, 'cariHesapId', alacakSatiri),
        toplamKalan: Para.dtodan(dto.toplamKalanBorc),
        toplamGecikmis: Para.dtodan(dto.toplamGecikmisBorc),
        adet: dto.adet ?? dto.totalRecords ?? 0,
      }),
      'Alacaklar alınamadı.',
    )
  }

  /** What one account owes now. Nothing where it is settled. */
  alacak(cariHesapId: string): Promise<Sonuc<AlacakSatiri | undefined>> {
    return oku(
      () => this.#rapor.apiRaporGetBorcluListesiPost({ cariHesapId, pageNumber: 1, pageRows: 1 }),
      (dto) =>
        idliler(dto.satirlar, 'cariHesapId', alacakSatiri).find(
          (alacak) => alacak.cariHesapId === cariHesapId,
        ),
      'Güncel borç alınamadı; hatırlatma gönderilmedi. Tekrar deneyin.',
    )
  }
}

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
