import { listBuyAGetBSelected, listBuyAGetBUnreceived } from '@/grocery/base/cart/saved-rewards'
import { updateQuantity } from '@/grocery/base/cart/update-quantity'
import { pubSub } from '@/grocery/base/core/pub-sub'
import type { StationDeliveryTimeEntity } from '@/grocery/base/delivery/station-delivery-time-entity'
import { firstErrorType } from '@/grocery/base/dialogs/error-entity'
import type { UpdatedQuantityProduct } from '@/grocery/base/goods/updated-quantity-product'
import { checkoutCache } from '@/grocery/base/orders/checkout-cache'
import {
  type CheckoutInfoEntity,
  copyCheckoutInfo,
  withDeliveryTime,
} from '@/grocery/base/orders/checkout-info-entity'
import type { GetCheckoutInfoParams } from '@/grocery/base/orders/checkout-request'
import {
  type CarrierDeliveryInfoEntity,
  type DeliveryProductsInfoEntity,
  selectedCarrier,
} from '@/grocery/base/orders/delivery-records'
import { getCheckoutInfo } from '@/grocery/base/orders/get-checkout-info'
import { rememberOrders } from '@/grocery/base/orders/order-lookup'
import type { PaymentInfoEntity } from '@/grocery/base/orders/payment-records'
import { repurchase } from '@/grocery/base/orders/repurchase'
import type { PromotionProductSelectedEntity } from '@/grocery/base/orders/reward-records'
import { saveOrder } from '@/grocery/base/orders/save-order'
import type { CustomerNoteEntity } from '@/grocery/base/receiver/customer-note-entity'
import { trackShippingInfoDeliveryConfirmation } from '@/grocery/base/tracking/shipping-events'
import { showToastMessage } from '@/grocery/base/ui/show-toast-message'
import { Signal } from '@/platform/state/signal'
import { BusyCubit } from './busy-cubit'
import type { CheckoutArguments } from './checkout-arguments'
import {
  firstCheckout,
  nowhere,
  type Place,
  placeOf,
  promotionChoices,
  type Receiver,
  repurchasedCheckout,
  withoutVoucher,
  withPaymentMethod,
  withReceiver,
  withSelectedProducts,
  withVoucher,
} from './checkout-copies'
import { CheckoutSnackBar } from './checkout-snack-bar'
import type { CheckoutMoment, CheckoutState } from './checkout-state'
import { trackViewOfCheckout } from './checkout-tracking'
import { nextTooltip } from './guidance/guidance-flags'
import { type PackageArguments, type PackageChoice, packageChoice } from './package-choice'

/**
 * One checkout. Every choice of the buyer's asks the server for the whole checkout again, and only the answer reaches
 * the page. Requests wait for one another, so that each starts from the last answer.
 */
export class CheckoutBloc extends BusyCubit<CheckoutState> {
  readonly moments = new Signal<CheckoutMoment>()
  readonly snackBar = new CheckoutSnackBar()
  /** Whoever opened the page has to load the cart anew. */
  reloadCart = false
  /** Who leaves now wouldn't hear of the order. */
  isSaving = false
  readonly args: CheckoutArguments
  #productHashes: readonly string[]
  #place: Place = nowhere
  #rewards: RewardChoice
  #package: PackageChoice
  #previousStationCode = ''
  #isCarrierChanged = false
  #isOrdered = false

  constructor(args: CheckoutArguments = {}) {
    super({
      content: 'empty',
      isBusy: false,
      isUseAllGlimro: false,
      isPaymentMethodRequired: false,
      tooltip: nextTooltip(),
    })
    const { productHashes = [], listRewardSelected = [], listRewardUnreceived = [] } = args
    this.args = args
    this.#productHashes = productHashes
    this.#rewards = { listRewardSelected, listRewardUnreceived }
    this.#package = packageChoice(args)
  }

  get isPackage(): boolean {
    return this.args.packageId !== undefined
  }

  get packageChoice(): PackageChoice {
    return this.#package
  }

  get rewardChoice(): RewardChoice {
    return this.#rewards
  }

  /** Changes what the page shows of itself. */
  change(changes: Partial<Omit<CheckoutState, 'checkoutInfo' | 'isBusy'>>): void {
    this.update((state) => ({ ...state, ...changes }))
  }

  /** Asks for what the page was opened for; again when that has failed. */
  async load(): Promise<void> {
    rememberOrders()
    if (this.args.isRepurchase) await this.#loadRepurchase()
    else await this.#loadFirst()
  }

  /** Asks once more, where an error offers it with the `action` of the button. */
  reload(action?: string): Promise<boolean> {
    return this.#ask(
      (shown) => ({ checkoutInfo: action ? copyCheckoutInfo(shown, { action }) : shown }),
      vital,
    )
  }

  /** Asks once more without what is sold out, as the buyer has agreed. The server's objections are known by now. */
  async reloadWithoutSoldOut(): Promise<void> {
    this.takeRewards()
    const errors = ['bottom_sheet', 'section_message']
    const isDone = await this.#ask((checkoutInfo) => ({ checkoutInfo }), { ...vital, errors })
    if (isDone) showToastMessage('Cập nhật thành công', 'snackbarDarkSuccess')
  }

  /** The order goes another way, or to another place. */
  changeCarrier(place: Partial<Place>): Promise<boolean> {
    this.#place = { ...nowhere, ...place }
    this.#isCarrierChanged = true
    return this.#ask((checkoutInfo) => ({ checkoutInfo, isChangeReqCarrier: true }), {
      ...vital,
      isCarrierChosen: true,
    })
  }

  /** The buyer picks the order up at another station. */
  async changeStation(carrier: CarrierDeliveryInfoEntity | undefined, stationCode: string): Promise<void> {
    checkoutCache.update((cache) => ({ ...cache, isStationChanged: true }))
    const before = carrier?.stationCode ?? ''
    const isChanged = await this.changeCarrier({ ...placeOf(carrier), stationCode })
    if (!isChanged || before === stationCode) return
    this.#previousStationCode = before
    this.snackBar.show({ type: 'success', message: 'Đổi điểm nhận hàng thành công.' })
    pubSub.reloadCart.send()
    pubSub.reloadHome.send({})
  }

  /** Back to the station before the last change. */
  returnToPreviousStation(): Promise<boolean> {
    const [first] = this.#shown.deliveryInfo?.carriers ?? []
    checkoutCache.update((cache) => ({ ...cache, isStationChanged: true }))
    return this.changeCarrier({ ...placeOf(first), stationCode: this.#previousStationCode })
  }

  /** Leaves the choice of the place to the first carrier. */
  reloadWithoutAddressId(): Promise<boolean> {
    const [first] = this.#shown.deliveryInfo?.carriers ?? []
    return this.changeCarrier(first ? placeOf(first) : this.#place)
  }

  updateStationDeliveryTime(section: DeliveryProductsInfoEntity, time: StationDeliveryTimeEntity) {
    return this.#ask(
      (shown) => {
        const { addressId, stationCode } = placeOf(selectedCarrier(shown.deliveryInfo))
        const checkoutInfo = withDeliveryTime(shown, section, time)
        return { checkoutInfo, isChangeReqCarrier: true, addressId, stationCode, deliveryTimestamp: '' }
      },
      { errors: ['popup'] },
    )
  }

  async updateSavingDeliveryTime(days: PackageArguments): Promise<void> {
    const former = this.#package
    this.#package = packageChoice(days, former)
    const isTaken = await this.#ask((checkoutInfo) => ({ checkoutInfo, isChangeReqCarrier: true }), {
      errors: ['popup'],
    })
    // Else the order would come on days that the page doesn't show.
    if (!isTaken) this.#package = former
  }

  updateCustomerInfo(receiver: Receiver): Promise<boolean> {
    return this.#ask((shown) => ({ checkoutInfo: withReceiver(shown, receiver) }), { errors: ['popup'] })
  }

  addNote(customerNote: CustomerNoteEntity): Promise<boolean> {
    return this.#ask((shown) => ({ checkoutInfo: copyCheckoutInfo(shown, { customerNote }) }), refreshing)
  }

  changePaymentMethod(chosen: PaymentInfoEntity, before: PaymentInfoEntity | undefined): Promise<boolean> {
    return this.#ask((shown) => ({ checkoutInfo: withPaymentMethod(shown, chosen, before) }), {
      errors: ['popup'],
    })
  }

  /** Takes over what the voucher sheet has left in the cache, and which products the buyer removed there. */
  async addVoucher(sheet: CheckoutInfoEntity, removedProductIds: readonly string[]): Promise<void> {
    const left = (this.#shown.products ?? []).filter(
      ({ id, isReward }) => !isReward && !removedProductIds.includes(id),
    )
    if (removedProductIds.length > 0 && left.length === 0) {
      this.reloadCart = true
      return this.moments.send({ kind: 'CheckoutEmptied' })
    }
    await this.#ask((shown) => ({ checkoutInfo: withVoucher(shown, sheet, removedProductIds) }), refreshing)
  }

  removeVoucher(): Promise<boolean> {
    return this.#ask((shown) => ({ checkoutInfo: withoutVoucher(shown) }), { errors: ['popup'] })
  }

  /** Spends so many points, as far as the server lets it. */
  spendGlimro(points: number): Promise<boolean> {
    const { glimroMax = 0, glimroVndConvert = 0 } = this.#shown.glimroInfoEntity ?? {}
    this.change({ isUseAllGlimro: points > 0 && points === glimroMax })
    const glimroDiscount = points * glimroVndConvert
    return this.#ask((checkoutInfo) => ({ checkoutInfo, glimroDiscount }), vital)
  }

  addPromotionProductReward(buyAGiveB: readonly PromotionProductSelectedEntity[]): Promise<boolean> {
    return this.#ask((checkoutInfo) => ({ checkoutInfo, buyAGiveB }), { errors: [], isKeepingRewards: true })
  }

  /** The rewards that an error names, or those that the buyer has chosen elsewhere. */
  takeRewards(choice: RewardChoice = rewardsOfCart()): void {
    this.#rewards = choice
  }

  /** Another number of units; 0 removes the product. A refusal is told by the cart. */
  async updateProductQuantity(
    product: UpdatedQuantityProduct,
    { isLast }: { isLast: boolean },
  ): Promise<void> {
    const update = updateQuantity(product, { isAtOnce: true, isShowRewardsSnackBar: false })
    const answer = await this.inTurn(() => update)
    if (!answer?.ok) return
    pubSub.reloadCart.send()
    if (product.quantityInCart === 0) {
      if (isLast) return this.moments.send({ kind: 'CheckoutEmptied' })
      this.#productHashes = this.#productHashes.filter((hash) => hash !== product.hash)
    }
    const productHashes = this.#productHashes
    await this.#ask((shown) => ({ checkoutInfo: withSelectedProducts(shown, productHashes) }), vital)
  }

  /** Orders what the buyer sees. Whatever is tapped meanwhile, there is one order. */
  async saveOrder(): Promise<void> {
    const { checkoutInfo, isBusy } = this.state
    if (isBusy || this.#isOrdered || !checkoutInfo) return
    const { title, message } = checkoutInfo.purchasedSnackBar ?? { title: '', message: '' }
    if (title || message) return this.snackBar.show({ type: 'error', title, message })
    if (!checkoutInfo.paymentInfo?.currentPaymentMethod.isSelected)
      return this.change({ isPaymentMethodRequired: true })

    const { promotionProductSelected = [] } = this.args
    this.isSaving = true
    const answer = await this.inTurn(() =>
      saveOrder({ ...this.#standing, checkoutInfo, promotionProductSelected }),
    ).finally(() => {
      this.isSaving = false
    })
    if (answer.ok) {
      const order = answer.value
      this.#isOrdered = !order.isError || order.isPaymentFailed
      this.moments.send({ kind: 'OrderSaved', order })
    } else if (answer.failure.kind === 'unknown') this.moments.send({ kind: 'OrderUnknown' })
    else showToastMessage('Xảy ra lỗi khi thanh toán. Vui lòng thử lại.')
  }

  override dispose(): void {
    this.snackBar.dispose()
    super.dispose()
  }

  get #shown(): CheckoutInfoEntity {
    return this.state.checkoutInfo ?? {}
  }

  /** What every request tells besides the checkout. */
  get #standing(): GetCheckoutInfoParams {
    const { isUseAllGlimro } = this.state
    const { glimroMax = 0, glimroVndConvert = 0, useGlimroAmount = 0 } = this.#shown.glimroInfoEntity ?? {}
    return {
      ...this.#place,
      ...this.#rewards,
      glimroDiscount: isUseAllGlimro ? glimroMax * glimroVndConvert : useGlimroAmount,
      sourcePageId: this.args.ref ?? '',
      isPackage: this.isPackage,
      reqPackage: this.#package,
    }
  }

  async #loadFirst(): Promise<void> {
    const { addressId, reqStationCode = '', promotionProductSelected = [], usingCache } = this.args
    const cached = usingCache ? checkoutCache.state.checkoutInfo : undefined
    const wanted = {
      productHashes: this.#productHashes,
      stationCode: this.#place.stationCode || reqStationCode,
      isFromOnboarding: this.args.isFromOnboarding ?? false,
    }
    const isLoaded = await this.#ask(
      () => ({
        checkoutInfo: firstCheckout(wanted, cached),
        isFirstLoad: !cached,
        isChangeReqCarrier: this.#place.addressId !== '',
        promotionProductSelected,
        buyAGiveB: promotionChoices(promotionProductSelected),
      }),
      vital,
    )
    if (!isLoaded) return
    checkoutCache.update((cache) => ({ ...cache, checkoutInfo: undefined }))
    void trackViewOfCheckout(this.#shown, this.args)
    if (this.#isCarrierChanged && firstErrorType(this.#shown) !== 'popup')
      trackShippingInfoDeliveryConfirmation({ status: 'pass' })
    this.#isCarrierChanged = false
    if (!addressId || this.#place.addressId) return
    const carrier = this.#shown.deliveryInfo?.carriers.find(
      ({ addressIdSelected }) => String(addressIdSelected) === addressId,
    )
    const deliveryTimestamp = carrier?.deliveryTimestampSelected ?? ''
    await this.changeCarrier({ addressId, deliveryTimestamp, stationCode: reqStationCode })
  }

  async #loadRepurchase(): Promise<void> {
    const answer = await this.inTurn(() => repurchase(this.args.orderNumber ?? ''))
    if (!answer.ok) return this.change({ content: 'failed' })
    if (answer.value.isError) {
      this.change({ content: 'failed' })
      return this.moments.send({ kind: 'RepurchaseRefused', repurchase: answer.value })
    }
    const checkoutInfo = repurchasedCheckout(answer.value)
    const { stationCode } = answer.value.stationInfo
    const request = { checkoutInfo, stationCode, isFirstLoad: true, isChangeReqCarrier: true }
    await this.#ask(() => request, vital)
  }

  /** Asks for the checkout with a choice. True when the answer is what the page shows now. */
  #ask(choose: (shown: CheckoutInfoEntity) => GetCheckoutInfoParams, then: Then): Promise<boolean> {
    return this.inTurn(async () => {
      const answer = await getCheckoutInfo({ ...this.#standing, ...choose(this.#shown) })
      if (this.isDisposed) return false
      if (answer.ok) this.#take(answer.value, then)
      else if (then.isVital) this.change({ content: 'failed' })
      else showToastMessage('Có lỗi xảy ra. Vui lòng thử lại.')
      return answer.ok
    })
  }

  #take(checkoutInfo: CheckoutInfoEntity, then: Then): void {
    const { productHashes = [], infoMessages = [], errors = [], phoneErrorMessage } = checkoutInfo
    const { glimroMax = 0, glimroUse = 0 } = checkoutInfo.glimroInfoEntity ?? {}
    // The first error decides; of some kinds the buyer has heard already.
    const error = errors[0] && then.errors.includes(errors[0].type) ? errors[0] : undefined
    this.#productHashes = productHashes
    this.update((state) => ({
      ...state,
      content: 'loaded',
      checkoutInfo,
      isUseAllGlimro: glimroMax > 0 && glimroUse === glimroMax,
      ...(then.isVital && { userInfoError: phoneErrorMessage }),
      ...(then.isCarrierChosen && { sectionError: undefined }),
      ...(error?.type === 'section_message' && { sectionError: error }),
    }))
    if (then.isVital && this.args.isRepurchase) void trackViewOfCheckout(checkoutInfo, this.args)
    if (!then.isCarrierChosen && !then.isKeepingRewards) this.takeRewards()
    this.snackBar.showHint(infoMessages)
    if (error?.type === 'popup') this.moments.send({ kind: 'EndPromotion', error })
    if (error?.type === 'bottom_sheet') this.moments.send({ kind: 'CheckoutError', error })
  }
}

/** What follows an answer. */
interface Then {
  /** The types of errors that the buyer is told of. */
  errors: readonly string[]
  /** Without the answer there is nothing to show but another try. */
  isVital?: boolean
  isCarrierChosen?: boolean
  isKeepingRewards?: boolean
}

const vital: Then = { errors: ['popup', 'bottom_sheet', 'section_message'], isVital: true }
const refreshing: Then = { errors: ['popup', 'bottom_sheet'] }

interface RewardChoice {
  listRewardSelected: readonly number[]
  listRewardUnreceived: readonly number[]
}

/** Every answer brings the cart's rewards up to date. */
const rewardsOfCart = (): RewardChoice => ({
  listRewardSelected: listBuyAGetBSelected(),
  listRewardUnreceived: listBuyAGetBUnreceived(),
})
