import { useProvided } from '@/platform/state/provide'
import { HomeBloc } from '../../home-bloc'
import type { HomeBlockProps } from '../../home-block'
import { ProductCards } from './product-cards'

/** The cards on the home, which is put together anew when their time is over. */
export default function HomeProductCards(props: HomeBlockProps) {
  const home = useProvided(HomeBloc)
  return (
    <ProductCards
      {...props}
      pageId="og_home"
      sourcePageId={home.sourcePageId}
      onTimeOut={() => void home.reloadAppConfig()}
    />
  )
}
