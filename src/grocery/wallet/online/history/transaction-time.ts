import { DateTime } from '@/platform/format/date-time'

/** For seconds since 1970. */
export const transactionTime = (seconds: number | undefined): string =>
  seconds === undefined ? '' : new DateTime(seconds * 1000).format('HH:mm - dd/MM/yyyy')
