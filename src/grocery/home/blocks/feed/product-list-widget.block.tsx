import type { HomeBlockProps } from '../../home-block'
import { LazyFeed } from './lazy-feed'

export default function ProductListBlock(props: HomeBlockProps) {
  return <LazyFeed {...props} isOneFeed={false} />
}
