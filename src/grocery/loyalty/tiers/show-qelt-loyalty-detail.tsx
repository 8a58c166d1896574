import { showOGBottomSheet } from '@/grocery/shared/kit/show-og-bottom-sheet'
import { TierSheet } from './tier-sheet'
import { TierUpConditionWidget } from './tier-up-condition-widget'
import { fetchQeltLoyaltyDetailInfo } from './tiers-api'

export const showQeltLoyaltyDetail = () => showOGBottomSheet(<QeltLoyaltyDetailPage />, { label: title })

const title = 'Chi tiết xét hạng'

/** What the next ranks need. */
const QeltLoyaltyDetailPage = () => (
  <TierSheet
    title={title}
    errorTitle="Chưa lấy được thông tin xếp hạng"
    height={460}
    fetch={fetchQeltLoyaltyDetailInfo}
  >
    {({ conditions, notifyDescription }) => (
      <>
        <TierUpConditionWidget conditions={conditions} />
        <p className="mt-8">{notifyDescription}</p>
      </>
    )}
  </TierSheet>
)
