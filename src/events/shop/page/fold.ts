import type { ScrollController } from '@/common/ui/scroll/scroll-controller'

/** How far the header is folded, from 0 to 1: from then on the toolbar has a ground of its own. */
export function foldOf({ current, offset }: ScrollController): number {
  // Its last part is covered already.
  return Math.min(Math.max(offset / (pictureHeight(current) - 40), 0), 1)
}

/** Whether the buyer has scrolled far into a tab, below the folded header. */
export const isFarDown = ({ current, offset }: ScrollController): boolean =>
  // Below the picture stands who the shop is, and the toolbar lies over a part of it.
  offset - (pictureHeight(current) + 84 - 56) > 300

const pictureHeight = (page: HTMLElement | null) => ((page?.clientWidth ?? innerWidth) * 3) / 7
