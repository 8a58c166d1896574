/*
 * Owns the state of one order's page and decides which view stands under the bar: a failed load
 * with a retry button, or the order itself. The page makes two blocs, asks the first for the order
 * on mount, and provides both to the content below, which looks them up by class. Answers to the
 * buyer's actions come back as moments and are passed to `answerMoment`. The package message and
 * the spinner lie over the content, so either can show without taking the order away.
 */
import { useEffect, useState } from 'react'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { FocusDetector } from '@/grocery/base/core/focus-detector'
import { genderTitle } from '@/grocery/base/core/grocery-shared'
import { showOGDialog } from '@/grocery/base/dialogs/show-og-dialog'
import { openPageAlone } from '@/grocery/base/grocery-pages'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { NothingFound } from '@/grocery/base/ui/nothing-found'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { hideSnackBar } from '@/grocery/base/ui/show-snack-bar'
import { useBackHandler, useNavigator, useRoute } from '@/platform/navigation/use-route'
import { pop } from '@/platform/navigation/wing-pages'
import { Provide } from '@/platform/state/provide'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { answerMoment } from './answer-moment'
import { NotificationSuggestionCubit } from './notification-suggestion-cubit'
import type { OrderDetailArguments } from './order-detail-arguments'
import { OrderDetailBloc } from './order-detail-bloc'
import { OrderDetailContent } from './order-detail-content'
import { messageBottom } from './order-message'
import { PackageMessageSnackBar } from './package-message-snack-bar'

/** All about one order, and what the buyer can do about it. */
export default function OrderDetailPage(args: OrderDetailArguments) {
  const bloc = useOwnBloc(() => new OrderDetailBloc(args.orderNumber))
  const suggestion = useOwnBloc(() => new NotificationSuggestionCubit())
  const { order, error, isLoading } = useBloc(bloc)
  const load = () => void bloc.add({ kind: 'EventFetchOrderDetail' })
  // The first load; the retry button sends the same event through `load`.
  useEffect(() => void bloc.add({ kind: 'EventFetchOrderDetail' }), [bloc])

  const navigator = useNavigator()
  const route = useRoute()
  // `isOnTop` is a function so that the navigator is asked at the time of need. Another page may
  // have opened above this one while an action was under way.
  useSignal(bloc.moments, (moment) => {
    void answerMoment(moment, { bloc, isOnTop: () => navigator.isTop(route) })
  })

  const goHome = () => void openPageAlone('ogHomeV2')
  // Returning true says that the back step has been dealt with here. Comparing with `true` turns
  // an absent `backToHome` into false, and the page then closes in the usual way. The bar's back
  // button makes the same choice for itself in `onBack`, so change both together.
  useBackHandler(() => {
    if (args.backToHome) goHome()
    return args.backToHome === true
  })

  const [isPackageMessageShown, setIsPackageMessageShown] = useState(false)
  // Handed to the content as `onPackageMessage`. A snack bar that is still open goes first, so the
  // two messages don't show together.
  const showPackageMessage = () => {
    hideSnackBar()
    setIsPackageMessageShown(true)
  }
  // `Provide` has to enclose the content, because `OrderDetailContent` and its suggestion read
  // their blocs from it. An error takes precedence over an order already held, and is compared
  // with `undefined` so that even an empty text counts as one. The spinner starts 48px below the
  // safe area, which leaves the bar and its back button free to tap during a load.
  return (
    <Provide blocs={[bloc, suggestion]}>
      <FocusDetector onFocusGained={() => void suggestion.check()}>
        <main className="relative isolate flex size-full flex-col bg-white">
          <PageBar
            title="Chi tiết đơn hàng"
            showBottomBorder
            onBack={args.backToHome ? goHome : () => void pop()}
            actions={[<CodeButton key="code" qrCode={order?.qrCode ?? ''} />]}
          />
          {error !== undefined ? (
            <NothingFound
              title={error}
              message={`Tải lại ${genderTitle()} nhé.`}
              buttonText="Tải lại"
              onPressed={load}
            />
          ) : (
            order && (
              <OrderDetailContent
                order={order}
                isViewClaimInfo={args.isViewClaimInfo ?? false}
                onPackageMessage={showPackageMessage}
              />
            )
          )}
          {isPackageMessageShown && order && (
            <div
              className="absolute inset-x-16"
              style={{ bottom: `calc(${messageBottom(order)}px + env(safe-area-inset-bottom))` }}
            >
              <PackageMessageSnackBar
                packageMessage={order.packageMessage}
                onClose={() => setIsPackageMessageShown(false)}
                onAction={(link) => {
                  // Closed before the link is followed, so the message isn't still there when the
                  // buyer returns.
                  setIsPackageMessageShown(false)
                  void goToUrl(link)
                }}
              />
            </div>
          )}
          {isLoading && (
            <div className="absolute inset-x-0 top-[calc(48px+env(safe-area-inset-top))] bottom-0">
              <CentredSpinner />
            </div>
          )}
        </main>
      </FocusDetector>
    </Provide>
  )
}

/** Shows the picture by which the station knows the order. */
const CodeButton = ({ qrCode }: { qrCode: string }) => (
  <button
    type="button"
    aria-label="Mã QR"
    onClick={() => {
      // Before the order has arrived there is no code to show, and a tap does nothing.
      if (qrCode) void showOGDialog(<OrderCode url={qrCode} />, { label: 'Mã QR', radius: 16 })
    }}
    className="flex size-44 items-center justify-center"
  >
    <ZVResourceImage image="icon24_qr_code" width={24} height={24} />
  </button>
)

/**
 * The square takes its full size from the width alone, so the dialog doesn't jump when the picture
 * arrives.
 */
const OrderCode = ({ url }: { url: string }) => (
  <GroceryPicture url={url} alt="Mã QR của đơn hàng" placeholder={null} className="aspect-square w-full" />
)
