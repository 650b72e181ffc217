/*
 * Derives from the roles in a session the one label to show and whether the user manages the cash
 * accounts.
 */
import type { Oturum } from '#common/core/auth/oturum.ts'
import { oturumProvider } from '#common/core/auth/oturum_notifier.ts'
import { provider } from '#common/platform/durum/provider.ts'

/** From the most powerful down: the first that a user has is the one shown. */
const etiketler = {
  SistemAdmin: 'Sistem Admin',
  Admin: 'Admin',
  Mudur: 'Müdür',
  Resepsiyonist: 'Resepsiyonist',
}

/**
 * The order of the table decides, not that of the user's roles; with none of the four, the label
 * is 'Kullanıcı'.
 */
export function rolEtiket({ roller }: Oturum): string {
  const rol = Object.entries(etiketler).find(([ad]) => roller.includes(ad))
  return rol?.[1] ?? 'Kullanıcı'
}

export function kasaYonetimiMi({ roller }: Oturum): boolean {
  return ['SistemAdmin', 'Admin', 'Mudur'].some((rol) => roller.includes(rol))
}

/**
 * False unless a session is open, as there are no roles to look at before that.
 */
export const kasaYoneticisiProvider = provider((ref) => {
  const durum = ref.watch(oturumProvider)
  return durum.tur === 'acik' && kasaYonetimiMi(durum.oturum)
})
