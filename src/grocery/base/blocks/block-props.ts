import type { HomeItem } from '../goods/home-item'

/** What a block of a composed page is drawn with. */
export interface BlockProps {
  block: HomeItem
  /** Changes when the page was put together anew: the block asks for its content again and keeps the old one meanwhile. */
  load: number
}
