import type { HomeBlockProps } from '../../home-block'
import { LazyFeed } from './lazy-feed'

export default function ProductListWidget(props: HomeBlockProps) {
  return <LazyFeed {...props} isOneFeed={false} />
}
