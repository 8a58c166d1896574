import type { DateTime } from '@/platform/format/date-time'

/** How claims write a time; empty when there is none. */
export const timeText = (time: DateTime | undefined, pattern = 'HH:mm dd/MM/yyyy'): string =>
  time?.toLocal().format(pattern) ?? ''
