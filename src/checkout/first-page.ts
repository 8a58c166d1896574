import { openAddressPage } from '@/address/base/address-pages'
import { session } from '@/common/session/session'
import { showVerifyOTP } from '@/common/session/verify-phone'
import { thisVisit } from '@/platform/host/native-methods'
import { askForAnother } from './ask-for-another'
import { closeCheckout } from './base/checkout-channel'
import { isStopping } from './base/checkout-error'
import { type ArgumentsOf, fetchPage, openPage, type PageCall } from './base/checkout-pages'
import { checkout } from './base/checkout-session'
import { trackAddressStep, trackConfirmation, trackProducts } from './base/checkout-tracking'
import { noteResult, openOrder, ordersOfGoods } from './base/open-orders'
import { isBeingPaid } from './base/open-payments'

/** What the checkout begins with: a page, or the question to the service that decides on one. */
export type Beginning = PageCall | ReturnType<typeof checkout.reload>

/** Begins the checkout that the app was asked for. What its page needs is on its way before anything is drawn. */
export function beginCheckout(): Beginning {
  const { state: launch } = session.checkout
  const left = orderToShow(launch?.incrementId)
  if (left) return page('latePayment', left)
  if (launch?.isRepayment && launch.incrementId) return page('repayment', { orderNumber: launch.incrementId })
  if (launch) checkout.start(launch)
  if (ordersOfGoods().some(({ what }) => what.orderNumber === ''))
    checkout.update((state) => ({ ...state, mayHaveOrder: true }))
  void fetchPage('checkout')
  return checkout.reload()
}

/**
 * The first page, once it is known. There is none when the buyer has left before it, or when the app's route has led back
 * from what a new buyer has to tell first.
 */
export async function firstPage(beginning: Beginning): Promise<PageCall | undefined> {
  if ('page' in beginning) return beginning
  const known = ordersOfGoods().filter(({ what }) => what.orderNumber !== '')
  const [last] = known
  if (!last) return pageAfter(beginning)
  const { orderNumber } = last.what
  noteResult(orderNumber, 'left')
  const choice = await askForAnother(orderNumber)
  if (choice === 'ordered') return page('latePayment', { orderNumber, isBeingPaid: false })
  if (choice === undefined) return undefined
  for (const order of known) order.settle()
  return pageAfter(beginning)
}

/** The order that the buyer has to see first: they don't know how it stands, or were looking at it. */
function orderToShow(orderNumber = ''): ArgumentsOf<'latePayment'> | undefined {
  const named = openOrder(orderNumber)
  const orders = named ? [named] : ordersOfGoods()
  const numberOf = (wanted: 'unseen' | 'shown') =>
    orders.find(({ what }) => what.orderNumber !== '' && what.result === wanted)?.what.orderNumber
  const unseen = numberOf('unseen')
  if (unseen) return { orderNumber: unseen, isBeingPaid: isBeingPaid(unseen) }
  const shown = isReloaded() && numberOf('shown')
  return shown ? { orderNumber: shown, isBeingPaid: false } : undefined
}

/** The web view has loaded its page once more. For another opening the app has another one. */
const isReloaded = (): boolean =>
  performance.getEntriesByType('navigation').some((entry) => 'type' in entry && entry.type === 'reload')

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
  const isVerified = customer.customer.isPhoneVerified || ((await showVerifyOTP()) ?? (await hasVerified()))
  if (!isHere()) return undefined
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

/** The app has told nothing of the code: the service knows. */
async function hasVerified(): Promise<boolean> {
  await checkout.reload()
  return checkout.state.model?.customer.customer.isPhoneVerified === true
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
