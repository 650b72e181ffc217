/*
 * Defines the single request GET /api/Dashboard/Get, which takes no argument.
 */
import { istemci } from '../istemci.ts'
import { DashboardDTOCustomResponse } from '../model/dashboard.ts'

export class DashboardApi extends istemci('Dashboard', {
  apiDashboardGetGet: { yanit: DashboardDTOCustomResponse },
}) {}
