/*
 * Shows the buyer's past orders as a strip of cards and takes a tapped one back towards payment. A
 * tap looks up the order's address in the current configuration, asks for the product as it is
 * sold there now, and compares its price with the old one. An order that passes goes out through
 * `onOrder`. A product that can't be had, or a new price the buyer declines, only moves the home
 * to that address through `onAddress`, so that they can choose something else there.
 */
import { useEffect } from 'react'
import { getLocationFromAddress } from '@/common/location/current-location'
import { goodsFailureText } from '@/common/services/goods-client'
import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'
import { Icon } from '@/common/ui/media/icon'
import { ScrollStrip } from '@/common/ui/scroll/scroll-strip'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { showToast } from '@/common/ui/toast/show-toast'
import { formatCurrencyD } from '@/platform/format/money'
import { parseReal } from '@/platform/json/readers'
import { rootNavigator } from '@/platform/navigation/navigator'
import { router } from '@/platform/navigation/router'
import { useRoute } from '@/platform/navigation/use-route'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { orderHistoryLink } from '../../base/frame/addresses'
import { openPage } from '../../base/utility-pages'
import { fetchPastOrders, fetchProduct } from '../delivery-api'
import {
  type DeliveryAddress,
  type DeliveryConfig,
  type PastOrder,
  type Product,
  priceOf,
} from '../delivery-records'
import type { Sort } from '../sort'

interface BuyAgainProps {
  sort: Sort
  config: DeliveryConfig | undefined
  onAddress: (address: DeliveryAddress) => void
  onAddressesChanged: () => void
  onOrder: (product: Product, address: DeliveryAddress, quantity: number) => Promise<void>
}

/** What the buyer has ordered before; without any it is nothing. */
export function BuyAgain({ sort, config, onAddress, onAddressesChanged, onOrder }: BuyAgainProps) {
  const fetched = useOwnBloc(() => new Fetched(() => fetchPastOrders(sort)))
  const { answer } = useBloc(fetched)
  const page = useRoute()
  // With the configuration, the orders may have changed.
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked for anew with each configuration
  useEffect(() => void fetched.load(), [fetched, config])

  const order = useOneAtATime(async (past: PastOrder) => {
    // Matches by id, taking the last of several with the same one. The check for undefined keeps
    // an order without an address id from matching an address without one.
    const address = config?.addresses.findLast(
      ({ addressId }) => addressId !== undefined && addressId === past.addressId,
    )
    if (!address) {
      if (!(await ask('Địa chỉ này không còn tồn tại trong hệ thống. Vui lòng tạo lại địa chỉ'))) return
      const other = await openPage('deliveryAddresses', { sort })
      // `deliverTo` sets the address at once, so the refresh that follows judges this one. An
      // address just created isn't in the old list and therefore doesn't count as gone.
      if (other) onAddress(other)
      // There they may have been added, changed or deleted.
      return onAddressesChanged()
    }
    const [bought] = past.products
    const checked = await withSpinner(check(sort, bought?.sku ?? '', address))
    // Undefined means that the check has already said what there was to say. The buyer may also
    // have left during the spinner, and then neither a dialog nor the payment may open over the
    // page they went to.
    if (checked === undefined || !rootNavigator.isTop(page)) return
    const { product, place } = checked
    // Only a stock of exactly 0 counts as sold out; a product whose stock isn't given passes.
    if (!product || product.stock === 0 || priceOf(product) === 0) {
      await showBilvoDialog({
        title: 'Thông Báo',
        content: 'Sản phẩm này không còn bán, hoặc đã hết hàng. Bạn vui lòng chọn sản phẩm khác',
        singleButtonBuilder: { buttonText: 'Đóng' },
      })
      // Hands on `place` and not `address`: it carries the coordinates, so the home needn't look
      // them up again.
      return onAddress(place)
    }
    // The prices are compared as texts, so 453000 against 460000 asks the buyer first, and so does
    // any difference in how the same amount is written.
    const isSamePrice = product.priceText === bought?.priceText
    if (!isSamePrice && !(await ask('Giá sản phẩm đã thay đổi, bạn có muốn tiếp tục mua hàng không?')))
      return onAddress(place)
    // A missing quantity counts as one, as on the card.
    await onOrder(product, place, past.quantity ?? 1)
  })

  // While the answer is pending, or when it failed, the list is empty and the whole section stays
  // away without an error. Orders without products are dropped too, so `order` and the cards can
  // count on a first one.
  const orders = answer?.ok ? answer.value.filter(({ products }) => products.length > 0) : []
  if (orders.length === 0) return null
  return (
    <section className="mb-8 bg-white py-12 text-14 text-utility-ink">
      <h2 className="mb-12 flex justify-between px-16 font-bold text-16">
        Mua lại
        <button
          type="button"
          onClick={() => void router.show(orderHistoryLink(sort.category))}
          className="flex items-center gap-4 font-normal text-14 text-info"
        >
          Xem lịch sử
          <Icon name="chevronDown" className="size-16 -rotate-90" />
        </button>
      </h2>
      <ScrollStrip className="flex gap-12 px-16 py-4">
        {orders.map((past, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: they come once, and have no id
          <li key={place}>
            <button
              type="button"
              onClick={() => order(past)}
              className="flex h-full w-260 flex-col gap-8 rounded-8 p-12 text-left shadow-[0_1px_4px_#0000001f]"
            >
              <span className="line-clamp-2 w-full">{past.products[0]?.name}</span>
              <span className="flex w-full justify-between">
                <b>{formatCurrencyD(parseReal(past.products[0]?.priceText ?? ''))}</b>
                {sort.hasQuantity && <span>Số lượng: {past.quantity ?? 1}</span>}
              </span>
              <span className="mt-auto w-full truncate border-line border-t pt-8 text-12 text-muted">
                {past.address}
              </span>
            </button>
          </li>
        ))}
      </ScrollStrip>
    </section>
  )
}

/** Whether a product is still sold where it was delivered to; nothing when nobody can tell, which the buyer reads. */
async function check(sort: Sort, sku: string, address: DeliveryAddress) {
  // The product is asked for by place, so the coordinates have to be settled first.
  const place = await placed(address)
  if (!place) {
    showToast('Chưa tìm thấy địa chỉ của bạn', { status: 'error' })
    return undefined
  }
  const answer = await fetchProduct(sort, sku, place)
  if (answer.ok) return { product: answer.value, place }
  // A cancelled request ends without a toast; the caller stops on undefined either way.
  if (answer.failure.kind !== 'cancelled') showToast(goodsFailureText(answer.failure), { status: 'error' })
  return undefined
}

/**
 * What `placed` returns: both coordinates are certain here, while a plain address may lack them.
 */
type PlacedAddress = DeliveryAddress & { latitude: number; longitude: number }

/**
 * Coordinates count only as a pair. With latitude 10.7 and no longitude, the full address is
 * looked up and both values are replaced by what was found. Nothing is saved here, unlike in the
 * home's own lookup.
 */
async function placed(address: DeliveryAddress): Promise<PlacedAddress | undefined> {
  const { latitude, longitude, fullAddress } = address
  if (latitude !== undefined && longitude !== undefined) return { ...address, latitude, longitude }
  const found = await getLocationFromAddress(fullAddress)
  return found && { ...address, latitude: found.lat, longitude: found.long }
}

/** Whether the buyer goes on. */
async function ask(content: string): Promise<boolean> {
  const answer = await showBilvoDialog({
    title: 'Thông Báo',
    content,
    leftButtonBuilder: { buttonText: 'Đóng' },
    rightButtonBuilder: { buttonText: 'Tiếp tục' },
  })
  // Closing the dialog without a button counts as no, just like the left button.
  return answer === 'right'
}
