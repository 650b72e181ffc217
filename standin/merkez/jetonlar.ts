import { createHmac } from 'node:crypto'

/** What a token says. One sign-in and all its renewals share the `aile`. */
export interface JetonYuku {
  tur: 'merkez' | 'urun' | 'yenileme'
  sub: string
  aile: string
  /** Rises with every token, so that all tokens up to now can be refused at once. */
  sira: number
  /** Seconds since 1970. */
  exp: number
  TenantId?: string
  AppId?: string
}

const base64url = (deger: unknown) => Buffer.from(JSON.stringify(deger)).toString('base64url')

const baslik = base64url({ alg: 'HS256', typ: 'JWT' })

const imza = (govde: string) => createHmac('sha256', 'standin').update(govde).digest('base64url')

/**
 * Writes and checks the tokens of both servers. The key is fixed, so that a browser that was signed in before a
 * restart of the stand-in stays signed in; only refusals are remembered.
 */
export class Jetonlar {
  #sonSira = 0
  #kapananAileler = new Set<string>()
  #reddedilen = { merkez: 0, urun: 0, yenileme: 0 }

  yaz(yuk: Omit<JetonYuku, 'sira' | 'exp'>, sure: number): string {
    this.#sonSira = Math.max(this.#sonSira + 1, Date.now())
    const exp = Math.floor(Date.now() / 1000) + sure
    const govde = `${baslik}.${base64url({ ...yuk, sira: this.#sonSira, exp })}`
    return `${govde}.${imza(govde)}`
  }

  /** The payload of a token that is ours, of this kind, unexpired and not refused. */
  oku(jeton: string, tur: JetonYuku['tur']): JetonYuku | undefined {
    const [ilk, orta, son] = jeton.split('.')
    if (!orta || son !== imza(`${ilk}.${orta}`)) return undefined
    const yuk = JSON.parse(Buffer.from(orta, 'base64url').toString()) as JetonYuku
    const gecerli =
      yuk.tur === tur &&
      yuk.exp * 1000 > Date.now() &&
      yuk.sira > this.#reddedilen[tur] &&
      !this.#kapananAileler.has(yuk.aile)
    return gecerli ? yuk : undefined
  }

  /** Signs out: no token of the family counts any more. */
  aileyiKapat(aile: string): void {
    this.#kapananAileler.add(aile)
  }

  /** Refuses every token of the kind that was given out so far. */
  reddet(tur: JetonYuku['tur']): void {
    this.#reddedilen[tur] = this.#sonSira
  }
}
