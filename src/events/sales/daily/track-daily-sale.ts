import { trackingFirebaseEvent } from '@/common/tracking/tracking-manager'

/** Tells analytics of something on the daily sale's page: "deal_page_" and its name. */
export const trackDailySale = (what: string, more: Readonly<Record<string, unknown>> = {}): void =>
  trackingFirebaseEvent(`deal_page_${what}`, { deal_type: '4', ...more })
