/*
 * Opens a bottom sheet with the paged list of all rewards and hands back the id of the tapped one.
 * The sheet only picks: opening the reward is up to the caller, who must also expect no id when
 * nothing was tapped.
 */
import { PagedListView } from '@/common/ui/frame/paged-list-view'
import { Scroller } from '@/common/ui/scroll/scroller'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { SheetHeading } from '@/grocery/base/ui/sheet-heading'
import { showOGBottomSheet } from '@/grocery/base/ui/show-og-bottom-sheet'
import { useClose } from '@/platform/navigation/use-route'
import { useOwnBloc } from '@/platform/state/use-bloc'
import { partnerFailureText } from '../partner-client'
import { allRewards } from '../partner-lists'
import { RewardRow } from './reward-row'

/** Shows the rewards of all periods, and completes with the id of the one that was tapped. */
export const showRewards = () => showOGBottomSheet<string>(<Rewards />, { label: title })

const title = 'Lịch sử nhận thưởng'

function Rewards() {
  // Passed straight to the rows as onTap, so the tapped reward's id becomes the result of
  // showRewards.
  const close = useClose<string>()
  // Owned by the sheet's content, so the list belongs to one showing of the sheet and isn't shared
  // with the rewards on the page below.
  const rewards = useOwnBloc(allRewards)
  return (
    <section className="flex aspect-[0.9] max-h-[90dvh] min-h-0 w-full flex-col pt-8">
      <SheetHeading title={title} showBottomBorder />
      <div className="min-h-0 grow">
        <Scroller>
          <PagedListView
            list={rewards}
            label={title}
            empty={null}
            failed={(retry, failure) => (
              <ErrorLoadingPage message={partnerFailureText(failure)} onRetry={retry} />
            )}
          >
            {(reward) => (
              <div className="border-b border-line">
                <RewardRow reward={reward} onTap={close} />
              </div>
            )}
          </PagedListView>
        </Scroller>
      </div>
    </section>
  )
}
