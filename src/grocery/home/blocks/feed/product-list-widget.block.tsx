import type { HomeBlockProps } from '../../home-block'
import { WidgetFeed } from './widget-feed'

export default function ProductListWidget(props: HomeBlockProps) {
  return <WidgetFeed {...props} isOneFeed={false} />
}
