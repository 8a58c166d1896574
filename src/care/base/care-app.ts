import { setting } from '@/platform/settings/setting'

/** The app that shows the wing: the buyers', or the one of the pickup stations. */
export type CareApp = 'buyer' | 'station'

/** The two have other services, other keys in their records and some other texts: tables hold both. */
export const careApp: CareApp =
  setting('care.app', 'buyer').trim().toLowerCase() === 'station' ? 'station' : 'buyer'
