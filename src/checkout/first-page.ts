import { openAddressPage } from '@/address/base/address-pages'
import { session } from '@/common/session/session'
import { showVerifyOTP } from '@/common/session/verify-phone'
import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'
import { thisVisit } from '@/platform/host/native-methods'
import { forgetOrder, orderLeftOpen, paymentLeftOpen } from './base/awaited-order'
import { closeCheckout } from './base/checkout-channel'
import { isStopping } from './base/checkout-error'
import { type ArgumentsOf, fetchPage, openPage, type PageCall } from './base/checkout-pages'
import { checkout } from './base/checkout-session'
import { trackAddressStep, trackConfirmation, trackProducts } from './base/checkout-tracking'

/** What the checkout begins with: a page, or the question to the service that decides on one. */
export type Beginning = PageCall | ReturnType<typeof checkout.reload>

/** Begins the checkout that the app was asked for. What its page needs is on its way before anything is drawn. */
export function beginCheckout(): Beginning {
  const { state: launch } = session.checkout
  const left = orderLeftOpen() ?? paymentLeftOpen(launch?.incrementId)
  if (left?.orderNumber && !left.isSeen) return page('latePayment', left)
  if (launch?.isRepayment && launch.incrementId) return page('repayment', { orderNumber: launch.incrementId })
  if (launch) checkout.start(launch)
  if (left && !left.isSeen) checkout.update((state) => ({ ...state, mayHaveOrder: true }))
  void fetchPage('checkout')
  return checkout.reload()
}

/**
 * The first page, once it is known. There is none when the buyer has left before it, or when the app's route has led back
 * from what a new buyer has to tell first.
 */
export const firstPage = async (beginning: Beginning): Promise<PageCall | undefined> =>
  'page' in beginning ? beginning : ((await seenOrder()) ?? pageAfter(beginning))

/** The app opens what the buyer has just ordered: they come back to that, or want it once more. */
async function seenOrder(): Promise<PageCall | undefined> {
  const left = orderLeftOpen()
  if (!left?.isSeen) return undefined
  const choice = await showBilvoDialog({
    title: 'Đặt thêm một đơn hàng?',
    content: `Bạn đã đặt đơn hàng ${left.orderNumber} với các sản phẩm này.`,
    leftButtonBuilder: { buttonText: 'Đặt đơn mới' },
    rightButtonBuilder: { buttonText: 'Xem đơn đã đặt' },
  })
  if (choice !== 'left') return page('latePayment', left)
  forgetOrder(left.orderNumber)
}

async function pageAfter(reload: ReturnType<typeof checkout.reload>): Promise<PageCall | undefined> {
  const isHere = thisVisit()
  const answer = await reload
  if (!isHere()) return undefined
  if (!answer.ok) {
    const { failure } = answer
    const details = [failure.kind, failure.kind === 'status' ? failure.status : ''].join(' _ ')
    return page('unreachableCheckout', { reason: 'Có lỗi xảy ra', details })
  }
  const { model, errors, isNewBuyer } = checkout.state
  if (!model) return undefined
  const { customer, products, orderType } = model
  const error = errors.find(isStopping) ?? errors[0]
  if (error && products.products.length === 0) {
    return page('stoppedCheckout', { code: error.code, message: error.message })
  }
  if (customer.badBuyer.isBlocked) return page('blockedBuyer', {})
  if (customer.addresses.length > 0 || isNewBuyer) return checkoutPage()

  checkout.update((state) => ({ ...state, isNewBuyer: true }))
  trackProducts()
  const isVerified = customer.customer.isPhoneVerified || (await showVerifyOTP()) === true
  if (!isVerified) return leave()
  if (orderType === '3') {
    const isChosen = await openPage('paymentMethods', { isFirst: true })
    return isChosen === false ? leave() : isChosen && checkoutPage()
  }
  trackAddressStep()
  const addressId = await openAddressPage('AddAddress', {
    onLeave() {
      trackAddressStep({ isSaved: false, hasPassed: false })
      leave()
    },
  })
  if (addressId === undefined) return undefined
  // Where nobody has told the saved one's id, the service knows where the order goes.
  const next = await pageAfter(checkout.reload({ addressId }))
  trackAddressStep({ isSaved: true, hasPassed: next?.page === 'checkout' })
  return next
}

function checkoutPage(): PageCall {
  trackConfirmation('view')
  return page('checkout', {})
}

/** Nobody waits for the app: one that doesn't close the module would be asked again and again. */
function leave(): undefined {
  void closeCheckout()
}

const page = <T extends PageCall['page']>(page: T, args: ArgumentsOf<T>): PageCall => ({ page, args })
