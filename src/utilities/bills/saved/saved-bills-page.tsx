/*
 * Shows the saved bills of a linked buyer below the kinds of bills, and for everybody else the
 * kinds with a spinner, an error or an empty state. List owns a SavedBills bloc that holds the
 * paged list, the ids removed and the notices to show. Paying goes from a row through bills.find
 * to the checkout, after which the list is loaded again.
 */
import { userFailureText } from '@/common/session/check-and-do'
import { useTirselUser } from '@/common/session/use-tirsel-user'
import { userBloc } from '@/common/session/user-bloc'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { PagedListView } from '@/common/ui/frame/paged-list-view'
import { MediumButton } from '@/common/ui/kit/buttons'
import { ImageEx } from '@/common/ui/media/image-ex'
import { Scroller } from '@/common/ui/scroll/scroller'
import { EmptyContent, EmptyState, EmptyTitle } from '@/common/ui/state/empty-state'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner, withSpinner } from '@/common/ui/state/with-spinner'
import { router } from '@/platform/navigation/router'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { linkTo } from '../../base/frame/addresses'
import { confirm } from '../../base/frame/checkout'
import { formPlace } from '../bill-kind'
import { billCheckout } from '../order/bill-checkout'
import { tellBill } from '../tell-bill'
import { trackSavedOrder } from '../track-bills'
import { KindsHeader } from './kinds-header'
import { SavedBillRow } from './saved-bill-row'
import { SavedBills, savedBillId } from './saved-bills'
import type { SavedBill } from './saved-bills-api'
import { SwipeRows } from './swipe-row'

/** The bills that the buyer has paid before, and the way to others. */
export function SavedBillsPage({ link }: { link: URL }) {
  const { userStatus, wallet } = useTirselUser()
  const source = link.searchParams.get('ref') ?? ''
  // The account id is the key of List, so another wallet gets a fresh bloc and never sees bills
  // loaded for the one before. The other states mount the header in a box of fixed height, the
  // same 148 that List gives it at most.
  return (
    <BannerPage title="Thanh toán hóa đơn" centerTitle leading={<BackButton />} bypassOpacityCheck>
      {userStatus === 'Linked' ? (
        <List key={wallet?.profile?.walletAccount?.accountId} source={source} />
      ) : (
        <Scroller className="flex flex-col">
          <div className="h-148 shrink-0">
            <KindsHeader source={source} />
          </div>
          {userStatus === 'Error' ? (
            <ErrorLoadingPage message={userFailureText} onRetry={() => void userBloc.init()} />
          ) : userStatus === 'Empty' ? (
            <CentredSpinner />
          ) : (
            <Empty />
          )}
        </Scroller>
      )}
    </BannerPage>
  )
}

function List({ source }: { source: string }) {
  const bills = useOwnBloc(() => new SavedBills())
  // Rows whose ids are in this set are filtered out below, so a removed bill can vanish without
  // loading the pages again.
  const { removed } = useBloc(bills)
  // The latest answer also carries the server's words for an empty list.
  const { answer } = useBloc(bills.list)
  useSignal(bills.notice, (notice) => void tellBill(notice))
  // Both buttons of a row come here; what differs is the value of by, which bills.find receives.
  const pay = useOneAtATime(async (bill: SavedBill, by: 'pay' | 'check') => {
    const order = await withSpinner(bills.find(bill, by))
    // Without an order there is nothing to pay, so neither tracking nor checkout may follow.
    if (!order) return
    if (order.found.isPrepaid) {
      // One of the packages has to be chosen first.
      const { category, customerId: mkh, providerId: ncc } = bill
      // The form gets the customer's code and the provider in the link, so the buyer need not
      // enter them again. This path ends without tracking an order, as none has been made up yet.
      await router.show(linkTo(formPlace(category, { mkh, ncc })))
      return
    }
    trackSavedOrder(order)
    // Waiting here matters: the refresh has to come after the checkout, since a payment can change
    // what is due. By then the page may be gone, hence the check of isDisposed before its list is
    // touched.
    await confirm(billCheckout(order))
    // However long that takes, the buyer can go on.
    if (!bills.isDisposed) void bills.list.refresh()
  })
  // The header shrinks from 148 to 68 as the list scrolls. Of the failures, an unreachable server
  // gets advice about the connection; the rest get the general error page, and both can retry.
  return (
    <SwipeRows>
      <PagedListView
        list={bills.list}
        label="Hóa đơn đã lưu"
        header={{ view: <KindsHeader source={source} />, maxExtent: 148, minExtent: 68 }}
        className="pt-8"
        only={(bill) => !removed.has(savedBillId(bill))}
        empty={<Empty title={answer?.title} content={answer?.description} />}
        failed={(retry, failure) =>
          failure?.kind === 'unreachable' ? (
            <NoNetwork onRetry={retry} />
          ) : (
            <ErrorLoadingPage onRetry={retry} />
          )
        }
      >
        {(bill) => (
          <SavedBillRow bill={bill} onPay={(by) => pay(bill, by)} onRemove={() => void bills.remove(bill)} />
        )}
      </PagedListView>
    </SwipeRows>
  )
}

/**
 * The server's texts may be empty strings, and these are turned into undefined so that they count
 * as not given, just as for a buyer who isn't linked.
 */
const Empty = ({ title, content }: { title?: string | undefined; content?: string | undefined }) => (
  <EmptyState
    image={<ImageEx url="assets/payment/bill/ic_octagon.svg" className="size-60" />}
    title={<EmptyTitle>{title || undefined}</EmptyTitle>}
    content={<EmptyContent>{content || undefined}</EmptyContent>}
  />
)

const NoNetwork = ({ onRetry }: { onRetry: () => void }) => (
  <EmptyState
    image={<ImageEx url="assets/payment/bill/ic_broadcast.svg" className="size-60" />}
    title={<EmptyTitle>Kết nối mạng không ổn định</EmptyTitle>}
    content={<EmptyContent>Bạn vui lòng kiểm tra đường truyền và thử lại</EmptyContent>}
    action={<MediumButton label="Thử lại" onTap={onRetry} />}
  />
)
