import type { BlockProps } from '@/grocery/base/blocks/block-props'
import { LazyFeed } from './lazy-feed'

export default function RecommendationsFeed(props: BlockProps) {
  return <LazyFeed {...props} isOneFeed />
}
