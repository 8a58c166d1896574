import { getBaseUrlParams } from '@/grocery/base/core/chosen-station'
import { groceryAddresses } from '@/grocery/base/core/grocery-addresses'
import { groceryClient } from '@/grocery/base/core/grocery-client'
import { trackPackageCalendarView } from '@/grocery/base/tracking/membership-package-events'
import { segment } from '@/platform/http/address'
import { Cubit } from '@/platform/state/cubit'
import { Signal } from '@/platform/state/signal'
import { DeliveryDate, secondsOf } from './delivery-date'
import { isTooClose, type ReceivingDay, toggled } from './receiving-days'

export interface FetchDeliveryDateParams {
  packageId: string
  /** For a package that has been bought. */
  orderNumber: string
  /** The days chosen before, in seconds. */
  leadTimeList: readonly number[]
}

export type DeliveryDateState =
  | { kind: 'DeliveryDateLoadInProgress' }
  | { kind: 'DeliveryDateLoadDataSuccess'; dates: DeliveryDate }
  | { kind: 'DeliveryDateLoadDataFailure' }

/** The days on which the buyer wants to receive the deliveries of a package. */
export class DeliveryDateBloc extends Cubit<DeliveryDateState> {
  /** Says why a tap has changed nothing. */
  readonly refused = new Signal<string>()
  readonly #params: FetchDeliveryDateParams & { sourcePageId: string }

  constructor(params: FetchDeliveryDateParams & { sourcePageId: string }) {
    super({ kind: 'DeliveryDateLoadInProgress' })
    this.#params = params
  }

  async load(): Promise<void> {
    this.emit({ kind: 'DeliveryDateLoadInProgress' })
    const answer = await fetchDeliveryDate(this.#params)
    if (!answer.ok) return this.emit({ kind: 'DeliveryDateLoadDataFailure' })
    const dates = answer.value
    trackPackageCalendarView({
      packageId: this.#params.packageId,
      receiveNum: dates.totalNumberDeliveries,
      start: secondsOf(dates.fromDateTime),
      end: secondsOf(dates.toDateTime),
      sourcePageId: this.#params.sourcePageId,
    })
    this.emit({ kind: 'DeliveryDateLoadDataSuccess', dates })
  }

  /** A tap chooses the day or takes it back, or the buyer hears why not. */
  press(day: ReceivingDay): void {
    const { state } = this
    const isFixed = day.isDisabled || (day.isToday && day.type === 'selected')
    if (state.kind !== 'DeliveryDateLoadDataSuccess' || isFixed) return
    const { dates } = state
    const refusal = refusalOf(day, dates)
    if (refusal === undefined) {
      const selectedDays = toggled(day.day, dates.selectedDays)
      this.emit({ kind: 'DeliveryDateLoadDataSuccess', dates: { ...dates, selectedDays } })
    } else this.refused.send(refusal)
  }

  /** The chosen days in seconds; nothing, and a word to the buyer, while some are missing. */
  confirm(): readonly number[] | undefined {
    const { state } = this
    if (state.kind !== 'DeliveryDateLoadDataSuccess') return undefined
    const { dates } = state
    if (isComplete(dates)) return dates.selectedDays.map(({ dateTime }) => secondsOf(dateTime))
    this.refused.send(dates.chooseMissingDateText)
    return undefined
  }
}

const fetchDeliveryDate = ({ packageId, orderNumber, leadTimeList }: FetchDeliveryDateParams) =>
  groceryClient.get(`/saving-packages/${segment(packageId)}/delivery-date`, {
    base: groceryAddresses.OG_URL_V2(),
    query: {
      ...getBaseUrlParams(),
      order_number: orderNumber || undefined,
      delivery_dates: leadTimeList.join(',') || undefined,
    },
    as: DeliveryDate,
  })

function refusalOf({ day, type, isToday }: ReceivingDay, dates: DeliveryDate): string | undefined {
  if (isToday) return dates.chooseTodayText
  if (type === 'stationOff') return dates.stationOffWarningText
  if (type === 'selected') return undefined
  if (isComplete(dates)) return dates.exceedTimesReceiveText
  return isTooClose(day, dates) ? dates.lessThanDurationText : undefined
}

const isComplete = ({ selectedDays, totalNumberDeliveries }: DeliveryDate): boolean =>
  selectedDays.length >= totalNumberDeliveries

/** What the button below the calendar says. */
export const confirmBtnText = (dates: DeliveryDate): string =>
  isComplete(dates) ? 'Xác nhận' : `Đã chọn ${dates.selectedDays.length}/${dates.totalNumberDeliveries}`
