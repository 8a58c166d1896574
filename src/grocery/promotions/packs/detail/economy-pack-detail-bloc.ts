import { groceryMayHaveActed } from '@/grocery/base/core/lost-answer'
import { pubSub } from '@/grocery/base/core/pub-sub'
import type { ErrorEntity } from '@/grocery/base/dialogs/error-entity'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import {
  type UpdateOrderEntity,
  type UpdateOrderParams,
  updateOrder,
} from '@/grocery/base/orders/update-order'
import { trackPackageDetail } from '@/grocery/base/tracking/membership-package-events'
import { StationSnackBarCubit } from '@/grocery/base/ui/station-snack-bar-cubit'
import { Cubit } from '@/platform/state/cubit'
import { Signal } from '@/platform/state/signal'
import type { EconomyPackDetail, NextDeliveryInfo } from '../economy-pack-detail'
import { fetchEconomyPackDetail } from '../economy-packs-api'

export interface EconomyPackDetailState {
  /** The last one stays while the next is on its way. */
  readonly pack?: EconomyPackDetail | undefined
  readonly isFailed: boolean
  /** The pack is loaded, or a change is being sent. */
  readonly isBusy: boolean
}

/** One saving pack, and what its buyer changes about the deliveries to come. */
export class EconomyPackDetailBloc extends Cubit<EconomyPackDetailState> {
  readonly snackBar = new StationSnackBarCubit()
  readonly loaded = new Signal<EconomyPackDetail>()
  /** The server asks whether the buyer is sure; `confirm` makes the change. */
  readonly asked = new Signal<{ question: ErrorEntity; confirm: () => Promise<void> }>()
  readonly packageId: string
  readonly sourcePageId: string
  readonly #orderNumber: string
  /** The days of the deliveries that were chosen last, in seconds. */
  leadTimeList: readonly number[] = []

  constructor({ packageId = '', orderNumber = '', sourcePageId = '' }: ArgumentsOf<'ogEconomyPackDetail'>) {
    super({ isFailed: false, isBusy: false })
    this.packageId = packageId
    this.sourcePageId = sourcePageId
    this.#orderNumber = orderNumber
  }

  /** Answers the pack, or nothing when it couldn't be loaded or the page has been left. What was there stays. */
  async load(): Promise<EconomyPackDetail | undefined> {
    this.update((state) => ({ ...state, isBusy: true }))
    const answer = await fetchEconomyPackDetail(this.packageId, this.#orderNumber)
    if (this.isDisposed) return undefined
    if (!answer.ok) {
      const { pack } = this.state
      this.emit({ pack, isFailed: !pack, isBusy: false })
      if (pack) this.showMessage('')
      return undefined
    }
    const pack = answer.value
    this.emit({ pack, isFailed: false, isBusy: false })
    trackPackageDetail({
      ...offerOf(this, pack),
      activeStatus: pack.isBought ? 'purchased' : 'unpurchased',
    })
    this.loaded.send(pack)
    return pack
  }

  changeReceiver({ fullName, phone }: { fullName: string; phone: string }): Promise<void> {
    return this.#change({
      params: { receiveName: fullName, receivePhone: phone },
      patch: ({ customerInfo }) => ({ userName: customerInfo.fullName, userPhone: customerInfo.phone }),
      message: 'Thay đổi thông tin người nhận thành công',
    })
  }

  changeStation(stationCode: string): Promise<void> {
    return this.#change({
      params: { stationCode },
      patch: ({ stationInfo }) => ({ stationName: stationInfo.stationName, openTime: stationInfo.openTime }),
      message: 'Đổi điểm nhận hàng thành công',
    })
  }

  changeDeliveryDates(deliveryTimestampList: readonly number[]): Promise<void> {
    const { stationCode = '' } = this.state.pack?.nextDeliveryInfo ?? {}
    return this.#change({
      params: { stationCode, deliveryTimestampList },
      patch: ({ stationInfo }) => ({ dateReceiptText: stationInfo.deliveryText }),
      message: 'Thay đổi ngày nhận hàng thành công',
      onDone: () => pubSub.refreshPurchasedEconomyPackList.send(),
    })
  }

  showMessage(message: string): void {
    this.snackBar.show({
      type: 'info',
      message: message || 'Có lỗi xảy ra. Thử lại sau bạn nhé.',
      duration: 3000,
    })
  }

  override dispose(): void {
    this.snackBar.dispose()
    super.dispose()
  }

  /** What the answer tells is seen at once, and all else when the pack has been loaded anew. */
  async #change(change: Change): Promise<void> {
    const { params, patch, message, onDone } = change
    const { pack } = this.state
    if (!pack) return
    this.update((state) => ({ ...state, isBusy: true }))
    const answer = await updateOrder({ orderNumber: pack.orderNumber, ...params })
    this.update((state) => ({ ...state, isBusy: false }))
    if (!answer.ok) {
      // The pack may have changed all the same.
      if (groceryMayHaveActed(answer.failure)) await this.load()
      return this.showMessage('')
    }
    const { isError, errorMessageContent, errors } = answer.value
    if (isError) return this.showMessage(errorMessageContent)
    const [question] = errors
    if (question) {
      const confirm = () => this.#change({ ...change, params: { ...params, confirmUpdate: true } })
      return this.asked.send({ question, confirm })
    }
    onDone?.()
    if (pack.nextDeliveryInfo) {
      const nextDeliveryInfo = { ...pack.nextDeliveryInfo, ...patch(answer.value) }
      this.update((state) => ({ ...state, pack: { ...pack, nextDeliveryInfo } }))
    }
    await this.load()
    this.showMessage(message)
  }
}

interface Change {
  params: Omit<UpdateOrderParams, 'orderNumber'>
  patch: (order: UpdateOrderEntity) => Partial<NextDeliveryInfo>
  /** Said once all is done. */
  message: string
  onDone?: () => void
}

/** What events tell about a pack. */
export const offerOf = (
  { packageId, sourcePageId }: EconomyPackDetailBloc,
  { totalNumberDeliveries, totalDays, originalPrice, finalPrice }: EconomyPackDetail,
) => ({
  packageId,
  receiveNum: totalNumberDeliveries,
  activeDayNum: totalDays,
  price: originalPrice,
  finalPrice,
  sourcePageId,
})
