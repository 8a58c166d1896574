/*
 * Opens a bottom sheet with the conditions for the ranks. Opening it needs no data: TierSheet
 * fetches once it is mounted, then passes the conditions to the table and the notice below it.
 */
import { showOGBottomSheet } from '@/grocery/base/ui/show-og-bottom-sheet'
import { TierSheet } from './tier-sheet'
import { TierUpCondition } from './tier-up-condition'
import { fetchQeltLoyaltyDetailInfo } from './tiers-api'

export const showQeltLoyaltyDetail = () => showOGBottomSheet(<QeltLoyaltyDetailPage />, { label: title })

/**
 * Used for both the sheet's label and its visible heading, so the two can't drift apart.
 */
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
        <TierUpCondition conditions={conditions} />
        <p className="mt-8">{notifyDescription}</p>
      </>
    )}
  </TierSheet>
)
