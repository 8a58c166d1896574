import { ListedOrder } from '@/common/payment/order-history'
import { goodsClient } from '@/common/services/goods-client'
import { tirselUserTokenForApiDomain } from '@/common/session/final-user'
import { missingToken, payingUser } from '@/common/session/goods-authorization'
import type { CalendarDay } from '@/platform/format/calendar-day'
import { DateTime } from '@/platform/format/date-time'
import { required } from '@/platform/json/field-kinds'
import { maybe, or, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { CategoryOption } from '../../base/orders/category-option'

export const StatusOption = record({ id: maybe.text(), text: maybe.text() })
export type StatusOption = Of<typeof StatusOption>

const FilterOptions = record({
  categories: or(strict.rows(CategoryOption, 'cates'), []),
  statuses: or(strict.rows(StatusOption, 'status'), []),
})
export type FilterOptions = Of<typeof FilterOptions>

/** The services and statuses by which the buyer's orders are told apart. */
export const fetchFilterOptions = () => goodsClient.get('sales/v2/utils/filters', { as: FilterOptions })

/** Which orders the buyer wants to see; of the days, there are both or none. */
export interface OrderFilter {
  status?: StatusOption | undefined
  from?: CalendarDay | undefined
  to?: CalendarDay | undefined
}

interface WantedOrders extends OrderFilter {
  /** A category; all of them when absent. */
  group: string | undefined
  /** The order that the wanted ones follow. */
  lastItem: string | undefined
}

/** The next orders, newest first; none after the last. */
export async function fetchOrders({ group, lastItem, status, from, to }: WantedOrders) {
  const Authorization = tirselUserTokenForApiDomain(await payingUser())
  if (!Authorization) return missingToken('Tirsel user')
  const body = {
    // The service wants both of them or neither.
    ...((group || lastItem) && { group: group ?? null, lastItem: lastItem ?? null }),
    ...(status?.id && { status: status.id }),
    ...(from && { from: beginningOf(from) }),
    ...(to && { to: beginningOf(to.plus(1)) - 1 }),
  }
  return goodsClient.post('sales/v2/orders/history', body, {
    as: required(strict.rows(ListedOrder)),
    isReading: true,
    headers: { Authorization },
  })
}

/** The first moment of a day in Vietnam. */
const beginningOf = ({ year, month, day }: CalendarDay) => DateTime.utc(year, month, day, -7).epoch
