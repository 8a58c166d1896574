import { useOwnBloc } from '@/platform/state/use-bloc'
import { fetchPromotion } from './group-buy-api'
import { GroupBuyPage } from './group-buy-page'
import { GroupBuyView } from './group-buy-view'
import { LoadingBar, LoadingCards } from './loading-views'

/** The groups that a buyer can join for a product, and the way to begin another. */
export default function BuyingGroupsPage({ promotionId }: { promotionId: string }) {
  const page = useOwnBloc(() => new GroupBuyPage(() => fetchPromotion(promotionId)))
  return (
    <GroupBuyView
      page={page}
      title="Danh sách các nhóm"
      loading={
        <>
          <LoadingBar className="h-92" />
          <LoadingBar className="m-16 h-100 rounded-4" />
          <LoadingCards />
        </>
      }
    />
  )
}
