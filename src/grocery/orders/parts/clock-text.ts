import { clockParts } from '@/platform/format/time-texts'

/** Milliseconds as "01 : 02 : 05"; the hours may exceed a day. */
export function clockText(milliseconds: number): string {
  return clockParts(Math.floor(milliseconds / 1000)).join(' : ')
}
