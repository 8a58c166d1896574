import { DateTime } from '@/platform/format/date-time'

/** Seconds since 1970, as the phone's clock tells them. */
export const transactionTime = (seconds: number | undefined): string =>
  seconds === undefined ? '' : new DateTime(seconds * 1000).format('HH:mm - dd/MM/yyyy')
