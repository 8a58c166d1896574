import type { Film } from '../film'
import { vietnamText } from '../vietnam-time'

/** "2 giờ 5 phút"; empty for a film whose length isn't known. */
export const durationText = ({ duration }: Pick<Film, 'duration'>): string =>
  duration === undefined ? '' : `${Math.floor(duration / 60)} giờ ${duration % 60} phút`

/** "8/3/2024" */
export const releaseText = ({ releasedAt }: Pick<Film, 'releasedAt'>): string =>
  vietnamText(releasedAt, 'd/M/yyyy')

/** "2 giờ 5 phút - 8/3/2024" */
export const durationAndRelease = (film: Film): string =>
  [durationText(film), releaseText(film)].filter(Boolean).join(' - ')
