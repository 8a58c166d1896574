/*
 * Shows the buyer's claims in two tabs and carries out what is tapped in their rows. A single
 * `Claims` serves the page: it holds both paged lists, the counts for the tab titles and the
 * reasons given for withdrawals. A withdrawal asks for a reason, sends it, tells the outcome and
 * then refreshes the lists where the claim may have changed.
 */
import { PagedListView } from '@/common/ui/frame/paged-list-view'
import { TabBar } from '@/common/ui/frame/tab-bar'
import { TabBarViewClone } from '@/common/ui/frame/tab-bar-view-clone'
import { useTabs } from '@/common/ui/frame/use-tabs'
import { ImageEx } from '@/common/ui/media/image-ex'
import { EmptyContent, EmptyState } from '@/common/ui/state/empty-state'
import { showToast } from '@/common/ui/toast/show-toast'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { careLinks, showLink } from '../../base/care-links'
import { openPage } from '../../base/care-pages'
import { careFailureText, careMayHaveActed } from '../../base/services/care-failure'
import { CarePage } from '../../base/ui/care-page'
import { FailedLoading } from '../../base/ui/failed-loading'
import { showCareMessage } from '../../base/ui/show-care-message'
import { type Claim, isGroceryClaim, productsOf } from '../base/claim'
import { buyAgain, chatWithShop } from '../base/shop-calls'
import { type Filing, useFiling } from '../base/use-filing'
import { askWhyCancelled } from './cancel-dialog'
import { ClaimRow } from './claim-row'
import { Claims } from './claims'
import { type ClaimTab, cancelClaim } from './claims-api'

/** The buyer's claims: those that are going on, and those that have ended. */
export default function ClaimsPage() {
  const claims = useOwnBloc(() => new Claims())
  // Undefined until a first page has arrived; the titles stand without a number till then.
  const counts = useBloc(claims)
  const controller = useTabs(tabs.length)
  return (
    <CarePage title="Đơn hàng khiếu nại" name="cec_list_claim_screen" isStill>
      <div className="flex size-full flex-col bg-line">
        <TabBar
          controller={controller}
          label="Khiếu nại"
          className="h-48 shrink-0 border-b border-line bg-white"
          tabClassName="text-14 text-muted aria-selected:font-medium aria-selected:text-brand"
          indicator={<div className="absolute inset-x-0 bottom-0 h-2 bg-brand" />}
        >
          {tabs.map(({ id, title }) => (counts ? `${title} (${counts[id]})` : title))}
        </TabBar>
        <div className="min-h-0 grow">
          <TabBarViewClone controller={controller}>
            {tabs.map(({ id }) => (
              <ClaimList key={id} claims={claims} tab={id} />
            ))}
          </TabBarViewClone>
        </div>
      </div>
    </CarePage>
  )
}

/**
 * The ids pick the list and the count out of `Claims`, and the order here is that of the titles
 * and of the views under them, which have to match.
 */
const tabs: readonly { id: ClaimTab; title: string }[] = [
  { id: 'processing', title: 'Đang xử lý' },
  { id: 'complete', title: 'Hoàn tất' },
]

/**
 * Each tab has its own list but reads the counts of both, as its empty state depends on the other
 * tab.
 */
function ClaimList({ claims, tab }: { claims: Claims; tab: ClaimTab }) {
  const counts = useBloc(claims)
  // Shared by all rows of the tab rather than made for each, so that an action on one claim and an
  // action on another don't run at the same time.
  const act = useOneAtATime((action: () => Promise<void>) => action())
  const filing = useFiling()
  return (
    <PagedListView
      list={claims.lists[tab]}
      label="Khiếu nại"
      failed={(retry, failure) => <FailedLoading failure={failure} onRetry={retry} />}
      empty={<NoClaims isAtWork={tab === 'processing' && !!counts?.complete} />}
      end={<p className="p-16 text-center text-muted">Bạn đã xem hết danh sách.</p>}
    >
      {(claim) => (
        <div className="pb-8">
          <ClaimRow
            claim={claim}
            onCancel={() => act(() => cancel(claim, claims, filing))}
            onFollow={() => act(async () => void (await openPage('claimDetail', { id: claim.id })))}
            onChat={() => act(() => chatWithShop(shopOrderOf(claim)))}
            onBuyAgain={() =>
              act(() =>
                isGroceryClaim(claim)
                  ? showLink(careLinks.groceryRepurchase(claim.orderNumber))
                  : buyAgain(shopOrderOf(claim)),
              )
            }
          />
        </div>
      )}
    </PagedListView>
  )
}

/**
 * Puts the products under the name that the calls to a shop take, in the form `productsOf` gives
 * them, and leaves the raw `shopProducts` out.
 */
const shopOrderOf = ({ shopProducts, ...claim }: Claim) => ({ ...claim, products: productsOf(shopProducts) })

/**
 * Runs inside the guard of the list, from the question to the refresh, so the rows take no other
 * action until the lists are up to date.
 */
async function cancel(claim: Claim, claims: Claims, filing: Filing): Promise<void> {
  const reason = await askWhyCancelled(isGroceryClaim(claim), claims.reasons.get(claim.id))
  // The buyer kept the claim: nothing is sent, and a reason remembered from before stays.
  if (!reason) return
  // Stored before sending, so that after a failure the dialog opens with the same reason and note.
  // It lasts as long as this page's `Claims`.
  claims.reasons.set(claim.id, reason)
  const answer = await filing(cancelClaim(claim.id, reason))
  // A failure of kind 'cancelled' gets no message at all.
  if (answer.ok) showToast('Hủy khiếu nại thành công.')
  else if (answer.failure.kind !== 'cancelled') await showCareMessage(careFailureText(answer.failure))
  // Without an answer it may have been withdrawn, too.
  if (answer.ok || careMayHaveActed(answer.failure)) await claims.refresh()
}

/**
 * `isAtWork` is true only in the tab of ongoing claims when others have ended: with none going on
 * and 3 ended, the text says that none is in progress. With none ended, or before the counts are
 * known, it is the cheerful text for no claims.
 */
const NoClaims = ({ isAtWork }: { isAtWork: boolean }) => (
  <EmptyState
    image={
      <ImageEx
        url={`assets/images/image_chi_dai_${isAtWork ? 'error' : 'yeu_thich'}.png`}
        className="aspect-square w-[50vw]"
      />
    }
    content={
      <EmptyContent>
        {isAtWork ? 'Hiện không có đơn nào đang xử lý' : 'Tuyệt vời, không có đơn nào'}
      </EmptyContent>
    }
  />
)
