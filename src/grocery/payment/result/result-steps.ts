/*
 * Carries out what the buyer picks on an order's result page. ResultSteps keeps the page's
 * arguments, its busy state and its navigator, and run sends each action to one of the steps.
 * Dialogs open on that navigator, and a new payment reuses the arguments for its own page.
 */
import type { ErrorEntity } from '@/grocery/base/dialogs/error-entity'
import { type ArgumentsOf, openPage, openPageAlone } from '@/grocery/base/grocery-pages'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import type { Busy } from '@/grocery/base/orders/busy'
import type { CheckoutResultEntity } from '@/grocery/base/orders/checkout-result-entity'
import { showSnackBar } from '@/grocery/base/ui/show-snack-bar'
import { parseWhole } from '@/platform/json/readers'
import type { Navigator } from '@/platform/navigation/navigator'
import type { PaymentMethodArguments } from '../methods/payment-method-bloc'
import { repaymentFailed, repayOrder } from '../repayment/repay-order'
import { showCheckoutResultDialog } from './show-checkout-result-dialog'

type OrderAction = CheckoutResultEntity['orderActions'][number]

/** The ways on from an order's result. */
export class ResultSteps {
  readonly #args: ArgumentsOf<'ogCheckoutResult'>
  readonly #busy: Busy
  readonly #navigator: Navigator

  constructor(args: ArgumentsOf<'ogCheckoutResult'>, busy: Busy, navigator: Navigator) {
    this.#args = args
    this.#busy = busy
    this.#navigator = navigator
  }

  /**
   * Three words have steps of their own; other text is opened as a link, and an empty action does
   * nothing.
   */
  run({ action, metaData }: OrderAction): void {
    const { orderNumber = '' } = metaData ?? {}
    if (action === 'back-to-home') this.goHome()
    else if (action === 'repayment') void this.#payAgain(orderNumber)
    else if (action === 'change-payment-method') this.changeMethod(orderNumber)
    else if (action) void goToUrl(action)
  }

  /** The server may have something to ask first. */
  goHome(): void {
    // A popup without buttons has nothing to ask, so the buyer goes straight home.
    const { backToHomePopup } = this.#args.checkoutResult
    if (backToHomePopup.buttons.length > 0) void showCheckoutResultDialog(backToHomePopup, this.#navigator)
    else void openPageAlone('ogHomeV2')
  }

  /** The order is paid in another way, once the buyer has chosen one. */
  changeMethod(orderNumber: string): void {
    // Only the order is known here, so the remaining fields are filled with empty values.
    const args: PaymentMethodArguments = {
      ...{ orderNumber, stationCode: '', regionId: 0 },
      ...{ paymentInfo: undefined, totalInfo: undefined, tirselInfo: undefined },
    }
    void openPage('ogPaymentMethod', args)
  }

  async #payAgain(orderNumber: string): Promise<void> {
    // Takes the old result out, so that only the page's other arguments go on to the new payment.
    const { checkoutResult, ...page } = this.#args
    // The total is read from its digits: '125.000 ₫' becomes '125000' and so 125000. If parseWhole
    // gives nothing, 0 is passed.
    await repayOrder({
      orderNumber,
      page,
      // The result tells the amount only as it is written.
      grandTotal: parseWhole(checkoutResult.orderPaymentInfo.valueGrandTotal.replace(/\D/g, '')) ?? 0,
      busy: this.#busy,
      // Only the first error is shown; a refusal without an order or with an empty error list
      // passes undefined.
      onRefused: (order) => this.#showRefusal(order?.errors[0]),
    })
  }

  /**
   * An error gets a dialog with its own buttons; without one a snack bar shows the general
   * message.
   */
  #showRefusal(error: ErrorEntity | undefined): void {
    const { title = '', message = '', errorAction: buttons = [] } = error ?? {}
    if (error) void showCheckoutResultDialog({ title, message, buttons }, this.#navigator)
    else showSnackBar({ type: 'error', message: repaymentFailed })
  }
}
