import { localDateText } from '@/platform/format/date-texts'
import { DateTime } from '@/platform/format/date-time'

/** For a moment in seconds since 1970. */
export const timeText = (seconds: number | undefined): string =>
  seconds === undefined ? '' : localDateText(new DateTime(seconds * 1000), 'HH:mm dd/MM/yyyy')
