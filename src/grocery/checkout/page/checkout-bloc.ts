import { isUnheard } from '@/grocery/base/cart/quantity-requests'
import { updateQuantity } from '@/grocery/base/cart/update-quantity'
import { pubSub } from '@/grocery/base/core/pub-sub'
import type { StationDeliveryTimeEntity } from '@/grocery/base/delivery/station-delivery-time-entity'
import type { UpdatedQuantityProduct } from '@/grocery/base/goods/updated-quantity-product'
import { Busy } from '@/grocery/base/orders/busy'
import { checkoutCache } from '@/grocery/base/orders/checkout-cache'
import {
  type CheckoutInfoEntity,
  copyCheckoutInfo,
  withDeliveryTime,
} from '@/grocery/base/orders/checkout-info-entity'
import type { GetCheckoutInfoParams } from '@/grocery/base/orders/checkout-request'
import {
  type CarrierDeliveryInfo,
  type DeliveryProductsInfo,
  selectedCarrier,
} from '@/grocery/base/orders/delivery-records'
import { getCheckoutInfo } from '@/grocery/base/orders/get-checkout-info'
import { lostOrders } from '@/grocery/base/orders/lost-orders'
import type { PaymentInfo } from '@/grocery/base/orders/payment-records'
import { repurchase } from '@/grocery/base/orders/repurchase'
import type { PromotionProductSelected } from '@/grocery/base/orders/reward-records'
import { saveOrder } from '@/grocery/base/orders/save-order'
import type { CustomerNote } from '@/grocery/base/receiver/customer-note'
import { showToastMessage } from '@/grocery/base/ui/show-toast-message'
import { Cubit } from '@/platform/state/cubit'
import { Signal } from '@/platform/state/signal'
import type { CheckoutArguments } from './checkout-arguments'
import {
  nowhere,
  type Place,
  placeOf,
  type Receiver,
  repurchasedCheckout,
  withoutVoucher,
  withPaymentMethod,
  withProducts,
  withReceiver,
  withVoucher,
} from './checkout-copies'
import { CheckoutSnackBar } from './checkout-snack-bar'
import type { CheckoutMoment, CheckoutState } from './checkout-state'
import { trackViewOfCheckout } from './checkout-tracking'
import { firstRequest } from './first-request'
import { nextTooltip } from './guidance/guidance-flags'
import { type PackageArguments, type PackageChoice, packageChoice } from './package-choice'
import { type RewardChoice, rewardsOfCart } from './reward-choice'

/**
 * One checkout. Every choice of the buyer's asks the server for the whole checkout again, and only the answer reaches
 * the page. Requests wait for one another, so that each starts from the last answer. A choice that gets none isn't made:
 * what was chosen before stands.
 */
export class CheckoutBloc extends Cubit<CheckoutState> {
  readonly moments = new Signal<CheckoutMoment>()
  readonly snackBar = new CheckoutSnackBar()
  /** Nothing else can be chosen meanwhile. */
  readonly busy = new Busy()
  /** Whoever opened the page has to load the cart anew. */
  reloadCart = false
  /** Who left now could order the same goods again. */
  isSaving = false
  readonly args: CheckoutArguments
  /** What the server said last, unless it was that there is no checkout. */
  #shown: CheckoutInfoEntity = {}
  #isOpen = false
  /** The cart or its rewards have changed, and the page doesn't show that yet. */
  #isOutdated = false
  #productHashes: readonly string[]
  #place: Place = nowhere
  #rewards: RewardChoice
  #package: PackageChoice
  #previousStationCode = ''
  #isOrdered = false
  #first: CheckoutArguments['answer']

  constructor(args: CheckoutArguments = {}) {
    super({
      content: 'empty',
      isUseAllGlimro: false,
      isPaymentMethodRequired: false,
      tooltip: nextTooltip(),
    })
    const { productHashes = [], listRewardSelected = [], listRewardUnreceived = [] } = args
    this.args = args
    this.#first = args.answer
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
  change(changes: Partial<Omit<CheckoutState, 'checkoutInfo'>>): void {
    this.update((state) => ({ ...state, ...changes }))
  }

  /** Asks for what the page was opened for, or once more for what stood here last. */
  async load(): Promise<void> {
    if (this.#isOpen) return void (await this.reload())
    lostOrders.takeStock()
    const isLoaded = await (this.args.isRepurchase ? this.#loadRepurchase() : this.#loadFirst())
    if (!isLoaded) this.change({ content: 'failed' })
    this.#isOpen = isLoaded && !this.state.checkoutInfo?.isError
  }

  /** Asks once more, where an error offers it with the `action` of the button. */
  reload(action?: string): Promise<boolean> {
    return this.#catchUp(whole, action ? { action } : {})
  }

  /** Asks once more without what is sold out, as the buyer has agreed. The server's objections are known by now. */
  async reloadWithoutSoldOut(): Promise<void> {
    this.takeRewards()
    const isDone = await this.#catchUp({ ...whole, errors: ['bottom_sheet', 'section_message'] })
    if (isDone) showToastMessage('Cập nhật thành công', 'snackbarDarkSuccess')
  }

  /** The order goes another way, or to another place. */
  changeCarrier(change: Partial<Place>): Promise<boolean> {
    const place = { ...nowhere, ...change }
    const onTaken = () => {
      this.#place = place
    }
    return this.#ask((checkoutInfo) => ({ checkoutInfo, ...place, isChangeReqCarrier: true }), {
      ...whole,
      isCarrierChosen: true,
      onTaken,
    })
  }

  /** The buyer picks the order up at another station. */
  async changeStation(carrier: CarrierDeliveryInfo | undefined, stationCode: string): Promise<void> {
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

  updateStationDeliveryTime(section: DeliveryProductsInfo, time: StationDeliveryTimeEntity) {
    return this.#ask(
      (shown) => {
        const { addressId, stationCode } = placeOf(selectedCarrier(shown.deliveryInfo))
        const checkoutInfo = withDeliveryTime(shown, section, time)
        return { checkoutInfo, isChangeReqCarrier: true, addressId, stationCode, deliveryTimestamp: '' }
      },
      { errors: ['popup'] },
    )
  }

  updateSavingDeliveryTime(days: PackageArguments): Promise<boolean> {
    const reqPackage = packageChoice(days, this.#package)
    const onTaken = () => {
      this.#package = reqPackage
    }
    return this.#ask((checkoutInfo) => ({ checkoutInfo, reqPackage, isChangeReqCarrier: true }), {
      errors: ['popup'],
      onTaken,
    })
  }

  updateCustomerInfo(receiver: Receiver): Promise<boolean> {
    return this.#ask((shown) => ({ checkoutInfo: withReceiver(shown, receiver) }), { errors: ['popup'] })
  }

  addNote(customerNote: CustomerNote): Promise<boolean> {
    return this.#refresh((shown) => ({ checkoutInfo: copyCheckoutInfo(shown, { customerNote }) }))
  }

  changePaymentMethod(chosen: PaymentInfo, before: PaymentInfo | undefined): Promise<boolean> {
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
    await this.#refresh((shown) => ({ checkoutInfo: withVoucher(shown, sheet, removedProductIds) }))
  }

  removeVoucher(): Promise<boolean> {
    return this.#ask((shown) => ({ checkoutInfo: withoutVoucher(shown) }), { errors: ['popup'] })
  }

  /** Spends so many points, as far as the server lets it. */
  spendGlimro(points: number): Promise<boolean> {
    const glimroDiscount = points * (this.#shown.glimroInfoEntity?.glimroVndConvert ?? 0)
    return this.#ask((checkoutInfo) => ({ checkoutInfo, glimroDiscount }), whole)
  }

  addPromotionProductReward(buyAGiveB: readonly PromotionProductSelected[]): Promise<boolean> {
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
    const answer = await this.busy.inTurn(() => update)
    if (!answer?.ok) {
      // The server will hear of it later.
      this.#isOutdated ||= answer !== undefined && isUnheard(answer.failure)
      return
    }
    pubSub.reloadCart.send()
    if (product.quantityInCart === 0) {
      if (isLast) return this.moments.send({ kind: 'CheckoutEmptied' })
      this.#productHashes = this.#productHashes.filter((hash) => hash !== product.hash)
    }
    await this.#catchUp(whole)
  }

  /** Makes one order, however often it is called. Answers nothing when the buyer has to see something else first. */
  async saveOrder(): Promise<Awaited<ReturnType<typeof saveOrder>> | undefined> {
    const { checkoutInfo } = this.state
    if (this.busy.state || this.#isOrdered || !checkoutInfo) return undefined
    if (this.#isOutdated) {
      if (await this.reload()) showToastMessage('Cập nhật giá sản phẩm thành công', 'snackbarDarkSuccess')
      return undefined
    }
    const { promotionProductSelected = [] } = this.args
    this.isSaving = true
    const answer = await this.busy
      .inTurn(() => saveOrder({ ...this.#standing, checkoutInfo, promotionProductSelected }))
      .finally(() => {
        this.isSaving = false
      })
    this.#isOrdered = answer.ok
      ? !answer.value.isError || answer.value.isPaymentFailed
      : answer.failure.kind === 'lost' && answer.failure.number !== ''
    // Without an answer there may be an order, too.
    this.reloadCart ||= this.#isOrdered || !answer.ok
    return answer
  }

  override dispose(): void {
    this.snackBar.dispose()
    super.dispose()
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

  async #loadFirst(): Promise<boolean> {
    const { addressId, reqStationCode = '' } = this.args
    const asked = this.#first
    this.#first = undefined
    const isLoaded = await this.#ask(() => ({ ...firstRequest(this.args), ...this.#rewards }), whole, asked)
    if (!isLoaded) return false
    void trackViewOfCheckout(this.state.checkoutInfo ?? {}, this.args)
    if (addressId && !this.state.checkoutInfo?.isError) {
      const carrier = this.#shown.deliveryInfo?.carriers.find(
        ({ addressIdSelected }) => String(addressIdSelected) === addressId,
      )
      const deliveryTimestamp = carrier?.deliveryTimestampSelected ?? ''
      if (!(await this.changeCarrier({ addressId, deliveryTimestamp, stationCode: reqStationCode })))
        return false
    }
    checkoutCache.update((cache) => ({ ...cache, checkoutInfo: undefined }))
    return true
  }

  async #loadRepurchase(): Promise<boolean> {
    const answer = await this.busy.inTurn(() => repurchase(this.args.orderNumber ?? ''))
    if (!answer.ok) return false
    if (answer.value.isError) {
      this.moments.send({ kind: 'RepurchaseRefused', repurchase: answer.value })
      return false
    }
    const checkoutInfo = repurchasedCheckout(answer.value)
    const { stationCode } = answer.value.stationInfo
    const request = { checkoutInfo, stationCode, isFirstLoad: true, isChangeReqCarrier: true }
    return this.#ask(() => request, whole)
  }

  /** Asks for what is in the cart now. Until there is an answer, nothing can be ordered. */
  #catchUp(then: Then, changes: CheckoutInfoEntity = {}): Promise<boolean> {
    this.#isOutdated = true
    return this.#ask((shown) => ({ checkoutInfo: copyCheckoutInfo(shown, changes) }), then)
  }

  /** Asks with a note or a voucher. What had changed in the cart before shows with the answer. */
  async #refresh(choose: (shown: CheckoutInfoEntity) => GetCheckoutInfoParams): Promise<boolean> {
    const wasOutdated = this.#isOutdated
    const isDone = await this.#ask(choose, { errors: ['popup', 'bottom_sheet'] })
    if (wasOutdated && !this.#isOutdated) showToastMessage('Cập nhật giá thành công', 'snackbarDarkSuccess')
    return isDone
  }

  /** Asks for the checkout with a choice. True when the answer is what the page shows now. */
  #ask(
    choose: (shown: CheckoutInfoEntity) => GetCheckoutInfoParams,
    then: Then,
    asked?: CheckoutArguments['answer'],
  ): Promise<boolean> {
    return this.busy.inTurn(async () => {
      const shown = this.#isOutdated ? withProducts(this.#shown, this.#productHashes) : this.#shown
      const answer = (await asked) ?? (await getCheckoutInfo({ ...this.#standing, ...choose(shown) }))
      if (this.isDisposed) return false
      if (answer.ok) this.#take(answer.value, then)
      else if (this.#isOpen) showToastMessage('Có lỗi xảy ra. Vui lòng thử lại.')
      return answer.ok
    })
  }

  #take(checkoutInfo: CheckoutInfoEntity, then: Then): void {
    const { productHashes = [], infoMessages = [], errors = [], phoneErrorMessage } = checkoutInfo
    const { glimroMax = 0, glimroUse = 0 } = checkoutInfo.glimroInfoEntity ?? {}
    // The first error decides; of some kinds the buyer has heard already.
    const error = errors[0] && then.errors.includes(errors[0].type) ? errors[0] : undefined
    if (!checkoutInfo.isError) {
      this.#shown = checkoutInfo
      this.#productHashes = productHashes
      this.#isOutdated = false
      then.onTaken?.()
    }
    this.update((state) => ({
      ...state,
      content: 'loaded',
      checkoutInfo,
      isUseAllGlimro: glimroMax > 0 && glimroUse === glimroMax,
      ...(then.isWhole && { userInfoError: phoneErrorMessage }),
      ...(then.isCarrierChosen && { sectionError: undefined }),
      ...(error?.type === 'section_message' && { sectionError: error }),
    }))
    if (then.isWhole && this.args.isRepurchase) void trackViewOfCheckout(checkoutInfo, this.args)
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
  /** The answer also tells what is wrong with the receiver. */
  isWhole?: boolean
  isCarrierChosen?: boolean
  isKeepingRewards?: boolean
  onTaken?: () => void
}

const whole: Then = { errors: ['popup', 'bottom_sheet', 'section_message'], isWhole: true }
