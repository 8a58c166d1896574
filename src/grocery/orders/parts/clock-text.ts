import { addZero } from '@/platform/format/time-texts'

/** Milliseconds as "01 : 02 : 05"; the hours may exceed a day. */
export function clockText(milliseconds: number): string {
  const seconds = Math.floor(milliseconds / 1000)
  return [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60].map(addZero).join(' : ')
}
