/*
 * Defines GET /api/MenuYetki/GetEffectiveForCurrentUser, which takes no argument and replies with
 * a list of MenuEnum codes.
 */
import { istemci } from '../istemci.ts'
import { MenuEnumListCustomResponse } from '../model/ortak.ts'

export class MenuYetkiApi extends istemci('MenuYetki', {
  apiMenuYetkiGetEffectiveForCurrentUserGet: { yanit: MenuEnumListCustomResponse },
}) {}
