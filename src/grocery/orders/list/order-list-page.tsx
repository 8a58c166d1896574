/*
 * Shows the buyer's orders and ties their bloc to the rest of the app. After the account check it
 * asks for the tabs, then leaves the orders to the tab view, which shares the same bloc. An error
 * takes the place of the tabs, while the spinner only lies over them, so they stay mounted as the
 * bloc works. What buying again brings comes back as a signal and is handled here.
 */
import { useEffect, useEffectEvent } from 'react'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { hasAccount } from '@/grocery/base/core/buyer'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { showOGDialog } from '@/grocery/base/dialogs/show-og-dialog'
import { replacePage } from '@/grocery/base/grocery-pages'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { NothingFound } from '@/grocery/base/ui/nothing-found'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { useRoute } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { buyAgain } from '../parts/buy-again'
import type { OrderListArguments } from './order-list-arguments'
import { OrderListBloc } from './order-list-bloc'
import { OrderTabs } from './order-tabs'

/** The buyer's orders. */
export default function OrderListPage(args: OrderListArguments) {
  const route = useRoute()
  const bloc = useOwnBloc(() => new OrderListBloc())
  const { isLoading, error, tabs, qrCode } = useBloc(bloc)

  // On success every tab starts empty again. On failure the error replaces the tabs, and a retry
  // clears it only when the tabs arrive.
  const loadTabs = () => void bloc.add({ kind: 'EventFetchListTab' })
  // An effect event sees the current route without being a dependency, so the effect below can run
  // on mount alone.
  const start = useEffectEvent(async () => {
    if (await hasAccount()) loadTabs()
    else void replacePage('ogHomeV2', {}, { old: route })
  })
  useEffect(() => void start(), [])
  // The tabs, which else listen, aren't there.
  useSignal(pubSub.reloadOrderList, () => error !== undefined && loadTabs())
  // A signal rather than state, so that a later render doesn't open the same purchase again.
  useSignal(bloc.repurchased, (bought) => void buyAgain({ ...bought, ref: 'og_my_order' }))

  return (
    <main className="flex size-full flex-col bg-white">
      <PageBar
        title="Đơn hàng của tôi"
        actions={[
          <button
            key="qr"
            type="button"
            aria-label="Mã QR của tôi"
            onClick={() => qrCode && showQrCode(qrCode)}
            className="flex size-48 items-center justify-center text-muted"
          >
            <ZVResourceImage image="icon24_qr_code" width={24} height={24} iconColor="currentColor" />
          </button>,
        ]}
      />
      <div className="relative isolate flex min-h-0 grow flex-col">
        {error !== undefined ? (
          <NothingFound
            title={error}
            message="Vui lòng thử lại sau"
            buttonText="Thử lại"
            onPressed={loadTabs}
          />
        ) : (
          tabs && tabs.length > 0 && <OrderTabs bloc={bloc} tabs={tabs} args={args} />
        )}
        {isLoading && (
          <div className="absolute inset-0 z-3">
            <CentredSpinner />
          </div>
        )}
      </div>
    </main>
  )
}

/**
 * Called only with an address: qrCode is empty until a page of orders has brought it, and a tap
 * before then does nothing.
 */
const showQrCode = (url: string) =>
  void showOGDialog(
    <GroceryPicture url={url} alt="Mã QR" placeholder={null} className="aspect-square w-full" />,
    {
      label: 'Mã QR',
    },
  )
