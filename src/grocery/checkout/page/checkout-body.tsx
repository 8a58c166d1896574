/*
 * Draws a checkout that has already been loaded: the sections in a scroller, messages floating
 * over their lower edge, and a footer with the total and the pay button. The checkout itself comes
 * in as a prop, while the marks and messages are read from the provided CheckoutBloc. Taps go back
 * to that bloc or to its snack bar, whose new state draws the page again.
 */
import type { ReactNode } from 'react'
import { SmallButton, WideButton } from '@/common/ui/kit/buttons'
import { CloseButton } from '@/common/ui/kit/close-button'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { HtmlView } from '@/common/ui/media/html-view'
import { Scroller } from '@/common/ui/scroll/scroller'
import type { CheckoutInfoEntity } from '@/grocery/base/orders/checkout-info-entity'
import { NoticeBar } from '@/grocery/base/ui/notice-bar'
import { formatCurrencyD } from '@/platform/format/money'
import { useProvided } from '@/platform/state/provide'
import { useBloc } from '@/platform/state/use-bloc'
import { CheckoutBloc } from './checkout-bloc'
import { CheckoutSections } from './checkout-sections'
import { placeOrder } from './place-order'
import { goToSelectReceiverPage } from './shipment/go-to-select-receiver-page'

interface CheckoutBodyProps {
  info: CheckoutInfoEntity
  /**
   * Only handed on to the sections; the footer and the messages are the same either way.
   */
  isForPackages: boolean
}

/** The loaded checkout: its sections, the bar with which the buyer pays, and messages above that. */
export function CheckoutBody({ info, isForPackages }: CheckoutBodyProps) {
  const checkout = useProvided(CheckoutBloc)
  // A tap anywhere in the scroller takes this mark away, in the capture phase, so before the
  // tapped element handles it. The pay button lies outside the scroller, so tapping it doesn't.
  const { isPaymentMethodRequired } = useBloc(checkout)
  return (
    <>
      <div className="relative min-h-0 grow">
        <Scroller
          className="bg-surface"
          onClickCapture={() =>
            isPaymentMethodRequired && checkout.change({ isPaymentMethodRequired: false })
          }
        >
          <CheckoutSections info={info} isForPackages={isForPackages} />
        </Scroller>
        <Messages />
      </div>
      <footer className="flex shrink-0 items-center justify-between gap-16 border-t border-line bg-white px-16 pt-8 pb-[calc(8px+env(safe-area-inset-bottom))]">
        <div className="max-w-3/5 shrink-0">
          <p className="truncate">{info.totalInfo?.labelGrandTotal}</p>
          <p data-testid="grand_total_label" className="text-16 font-bold text-brand">
            {formatCurrencyD(info.totalInfo?.grandTotal)}
          </p>
        </div>
        <WideButton label="Thanh toán" className="max-w-170" onTap={() => void placeOrder(checkout)} />
      </footer>
    </>
  )
}

/**
 * The three messages are independent and may stand together. The layer lets taps through between
 * them.
 */
function Messages() {
  const checkout = useProvided(CheckoutBloc)
  // An empty text hides a notice just as undefined does. A closed userInfoError comes back if the
  // next whole answer brings a phoneErrorMessage.
  const { deliveryWarning, userInfoError } = useBloc(checkout)
  // The snack bar keeps its own state, so it needs its own subscription.
  const snackBar = useBloc(checkout.snackBar)
  return (
    <div className="pointer-events-none absolute inset-x-16 bottom-8 flex flex-col gap-8 *:pointer-events-auto">
      {userInfoError && (
        <Notice message={userInfoError} onClose={() => checkout.change({ userInfoError: '' })}>
          <SmallButton style="Ghost" label="Chỉnh sửa" onTap={() => void goToSelectReceiverPage(checkout)} />
        </Notice>
      )}
      {deliveryWarning && (
        <Notice message={deliveryWarning}>
          <SmallButton
            style="Secondary"
            label="Đã hiểu"
            onTap={() => checkout.change({ deliveryWarning: '' })}
          />
        </Notice>
      )}
      {snackBar && (
        <NoticeBar
          type={snackBar.type}
          snackBarStyle="dark"
          title={snackBar.title}
          message={snackBar.message}
          buttonTitle={snackBar.buttonText ?? ''}
          onTapButton={() => checkout.snackBar.hide()}
          onClose={() => checkout.snackBar.hide()}
        />
      )}
    </div>
  )
}

interface NoticeProps {
  /**
   * Shown as HTML, not as plain text.
   */
  message: string
  children: ReactNode
  /**
   * Without it there is no cross, and the children have to offer the way out.
   */
  onClose?: () => void
}

const Notice = ({ message, children, onClose }: NoticeProps) => (
  <div role="alert" className="flex gap-12 rounded-8 bg-ink-soft p-12 text-white">
    <StatusIcon status="warning" color="white" signColor="var(--color-ink-soft)" />
    <div className="flex min-w-0 grow flex-col items-start gap-8">
      <HtmlView html={message} />
      {children}
    </div>
    {onClose && <CloseButton onClose={onClose} size={16} />}
  </div>
)
