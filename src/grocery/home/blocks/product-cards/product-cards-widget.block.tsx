import { useProvided } from '@/platform/state/provide'
import type { HomeBlockProps } from '../../home-block'
import { HomeV2Bloc } from '../../home-v2-bloc'
import { ProductCardsWidget } from './product-cards-widget'

/** The cards on the home, which is put together anew when their time is over. */
export default function HomeProductCards(props: HomeBlockProps) {
  const home = useProvided(HomeV2Bloc)
  return (
    <ProductCardsWidget
      {...props}
      pageId="og_home"
      sourcePageId={home.sourcePageId}
      onTimeOut={() => void home.reloadAppConfig()}
    />
  )
}
