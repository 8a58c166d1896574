import type { ScrollController } from '@/common/ui/scroll/scroll-controller'

/** How far the header is folded, from 0 to 1: from then on the toolbar has a ground of its own. */
export function foldOf({ current, offset }: ScrollController): number {
  // The picture is 3/7 as high as the page is wide; its last part is covered already.
  const enough = ((current?.clientWidth ?? innerWidth) * 3) / 7 - 40
  return Math.min(Math.max(offset / enough, 0), 1)
}
