import type { HomeItemEntity } from '../goods/home-item-entity'

/** What a block of a composed page is drawn with. */
export interface BlockProps {
  block: HomeItemEntity
  /** Changes when the page was put together anew: the block asks for its content again and keeps the old one meanwhile. */
  load: number
}
