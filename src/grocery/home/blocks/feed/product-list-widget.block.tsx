import type { BlockProps } from '@/grocery/base/blocks/block-props'
import { LazyFeed } from './lazy-feed'

export default function ProductListBlock(props: BlockProps) {
  return <LazyFeed {...props} isOneFeed={false} />
}
