import type { BlockProps } from '@/grocery/base/blocks/block-props'
import { ProductCards } from '@/grocery/base/blocks/product-cards'
import { useProvided } from '@/platform/state/provide'
import { HomeBloc } from '../home-bloc'

/** The cards on the home, which is put together anew when their time is over. */
export default function HomeProductCards(props: BlockProps) {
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
