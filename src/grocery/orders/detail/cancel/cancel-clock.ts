import { addZero } from '@/platform/format/time-texts'

/** Milliseconds as "04 : 59"; an hour is "60 : 00". */
export function cancelClock(milliseconds: number): string {
  const seconds = Math.floor(milliseconds / 1000)
  return `${addZero(Math.floor(seconds / 60))} : ${addZero(seconds % 60)}`
}
