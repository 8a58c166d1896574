/*
 * Shows the delivery part of the checkout: the carriers, product sections with different kinds of
 * lines, the row for a package's times, and the sheets opened from them. Raw lines are built from
 * sample goods by `line`, gathered by `Sections` into a raw section, and read by the same reader
 * that gives `SectionDeliveryProducts` its records. Callbacks mostly end in `tell`, which puts
 * their arguments in a snack bar, so a tap can be checked without a checkout behind it.
 */
import { useState } from 'react'
import { openPage } from '@/grocery/base/grocery-pages'
import { CarrierDeliveryInfo, deliveryProductsSections } from '@/grocery/base/orders/delivery-records'
import { showSnackBar } from '@/grocery/base/ui/show-snack-bar'
import { CarrierList } from '@/grocery/checkout/delivery/carrier-list'
import { getProductDetail } from '@/grocery/checkout/delivery/get-product-detail'
import { SectionDeliveryProducts } from '@/grocery/checkout/delivery/section-delivery-products'
import { showProductDetailBottomSheet } from '@/grocery/checkout/delivery/show-product-detail-bottom-sheet'
import { StationDeliveryTimeRow } from '@/grocery/checkout/delivery/station-delivery-time-row'
import { fakeHost } from '@/platform/host/fake-host'
import { carriersFor, deliveryDays } from '../../answers/grocery/checkout-delivery'
import { lineOf } from '../../answers/grocery/checkout-lines'
import { findGoods } from '../../answers/grocery/goods'
import grocery from '../../host/grocery'
import phone from '../../host/station'
import { emoji } from '../../pictures'

const nothing = () => {}
/**
 * Turning the message into JSON lets any callback argument be shown, whether a record, a list or
 * plain text.
 */
const tell = (message: unknown) => showSnackBar({ type: 'info', message: JSON.stringify(message) })

/**
 * This await is at the top level, so the module, and whatever imports it, finishes loading only
 * once the carriers are answered.
 */
const { station, d2d } = (await carriersFor({})).carriers
/**
 * The order matters: `Carriers` cuts the list from the front, so `count={1}` shows the station and
 * drops the other.
 */
const carriers = [station, d2d].map((carrier) => CarrierDeliveryInfo.read(carrier))

interface CarriersProps {
  count?: number
  isError?: boolean
  isShowD2DTooltip?: boolean
}

/**
 * Holds the selection and the tooltip that the checkout would otherwise own. `isError` applies to
 * every carrier shown.
 */
function Carriers({ count = 2, isError = false, isShowD2DTooltip = false }: CarriersProps) {
  const [isD2d, setIsD2d] = useState(false)
  // The prop only sets the start; once dismissed, the tooltip stays away until the specimen is
  // mounted again.
  const [isPointing, setIsPointing] = useState(isShowD2DTooltip)
  // Selection is derived and not stored on the carriers: the one whose `isD2d` equals the state is
  // selected, so a tap on one deselects the other.
  const shown = carriers.map((carrier) => ({ ...carrier, isError, isSelected: carrier.isD2d === isD2d }))
  return (
    <div className="-mx-16">
      <CarrierList
        carriers={shown.slice(0, count)}
        isShowD2DTooltip={isPointing}
        onSelected={(carrier) => setIsD2d(carrier.isD2d)}
        onShippingDetail={nothing}
        onTooltipDismissed={() => setIsPointing(false)}
      />
    </div>
  )
}

/**
 * Turns the first matching good into a raw line of quantity 2, with `more` laid over it. The
 * slice, map and index together avoid calling `lineOf` without a good: no match gives undefined,
 * whose spread adds nothing.
 */
const line = (name: string, more: object = {}) => ({
  ...findGoods(name)
    .slice(0, 1)
    .map((good) => lineOf({ good, quantity: 2 }))[0],
  ...more,
})
/**
 * Both this and the next line are rewards, but this one is free and carries a `config_id`, while
 * the other has a type, a campaign and a discount label. They serve the two change callbacks,
 * which report `configId` and `campaignId`.
 */
const gift = line('Chuối', { is_reward: true, final_price: 0, qty: 1, config_id: '7' })
const bought = line('Sữa tươi', {
  is_reward: true,
  reward_type: 3,
  campaign_id: 5,
  promotion_product_label: 'Giảm 50%',
})
/**
 * The second product leaves out `quantity` and `origin_price`, so the combo is also seen with
 * those fields absent.
 */
const combo = line('Trứng gà', {
  client_sourcing_info: {
    title: 'Combo gồm 2 sản phẩm',
    products: [
      { product_name: 'Trứng gà ta 10 quả', price: '32.000đ', origin_price: '35.000đ', quantity: 2 },
      { product_name: 'Hành lá', price: '5.000đ' },
    ],
  },
})
/**
 * The quantity of 5 lies above the first price's `buy_limit` of 3 and below the second's 9, so the
 * line reaches past the first price.
 */
const tiered = line('Gạo', {
  qty: 5,
  promotion_info: {
    promotion_label: 'Giá sốc',
    buy_limit_remain: 3,
    promotion_remain: 9,
    promotion_prices: [
      { price: 98000, buy_limit: 3 },
      { price: 120000, buy_limit: 9 },
    ],
  },
})

/**
 * Kept in raw form because it passes through the section's reader as `delivery_popup`. Its six
 * images give the popup more than a pair to arrange.
 */
const popup = {
  title: 'Đổi ngày nhận hàng',
  message: 'Các sản phẩm này đổi ngày cùng nhau.',
  images: ['egg', 'glass-of-milk', 'cooked-rice', 'carrot', 'banana', 'bread'].map((name) =>
    emoji(name, { background: '#f2f3f4' }),
  ),
  actions: [
    { style: 'secondary', label: 'Để sau', value: '' },
    { style: 'primary', label: 'Đổi ngày', value: 'change_lead_time' },
  ],
}

/**
 * Takes raw section fields as props, which is why they are written in snake case. `isShowTooltip`
 * is taken out first since it belongs to the component; the rest is read as the single entry of a
 * map under the key 20.
 */
const Sections = ({
  isShowTooltip = false,
  ...section
}: {
  isShowTooltip?: boolean
  [member: string]: unknown
}) => (
  <div className="-m-16">
    {deliveryProductsSections.read({ 20: section }).map((read) => (
      <SectionDeliveryProducts
        key={read.key}
        section={read}
        isShowEditQuantityTooltip={isShowTooltip}
        onDeliveryTimeSelected={tell}
        onDeliveryWarning={tell}
        onProductTap={(tapped) => void showDetail(tapped.id, false)}
        onChangePromotionProduct={({ campaignId }) => tell({ campaignId })}
        onChangeReward={(configId) => tell({ configId })}
      />
    ))}
  </div>
)

/**
 * Loads a product, shows its sheet and reports the quantity chosen there. The inner await is part
 * of the argument of `tell`, so the snack bar waits until the sheet has given its result.
 */
async function showDetail(id: string, isLastProduct: boolean) {
  const answer = await getProductDetail(id)
  // A failed answer ends here without opening a sheet.
  if (!answer.ok) return
  // Spread after the answer, so the sheet starts at 2, the same quantity `line` gives by default.
  const productDetail = { ...answer.value, quantityInCart: 2 }
  // A sheet closed without a choice reports 'như cũ'. Because `??` replaces only null and
  // undefined, a chosen quantity of 0 is still reported as 0.
  tell({ quantity: (await showProductDetailBottomSheet({ productDetail, isLastProduct })) ?? 'như cũ' })
}

const delivery_text = 'Nhận hàng <b>thứ hai, 05/01</b>'
/**
 * Two of the sections receive these times; the one titled as fixed is given none.
 */
const delivery_times = deliveryDays(0).times

/**
 * The three sections differ by the raw fields they pass: times with a tooltip, times with a popup
 * and a warning, and a fixed day with an error. In the sheet opened from the last group
 * `isLastProduct` is true, whereas a tap on a product within a section passes false.
 */
export default {
  'CarrierList, with its tooltip': <Carriers isShowD2DTooltip />,
  'CarrierList, one in error': <Carriers count={1} isError />,
  'A section with three lines': (
    <Sections
      delivery_text={delivery_text}
      delivery_times={delivery_times}
      products={[line('Trứng gà'), gift, bought]}
      isShowTooltip
    />
  ),
  'A section that the days are asked for': (
    <Sections
      delivery_text={delivery_text}
      delivery_times={delivery_times}
      delivery_popup={popup}
      error={{ type: 'warning', message: 'Hàng lạnh được giữ trong tủ mát tối đa 24 giờ.' }}
      products={[combo, tiered]}
    />
  ),
  'A section whose day is fixed': (
    <Sections
      delivery_text={delivery_text}
      message_warning="Sản phẩm chỉ giao ngày này."
      error={{ type: 'error', message: 'Điểm nhận hàng đã hết chỗ.' }}
      products={[line('Dưa hấu', { final_price: 0 })]}
    />
  ),
  'StationDeliveryTimeRow, of a package': (
    <StationDeliveryTimeRow text="4 lần nhận, từ <b>05/01</b>" isShowChange onTap={nothing} />
  ),
  Sheets: (
    <div className="flex flex-col items-start gap-8 text-info">
      <button type="button" onClick={() => showDetail(line('Sữa tươi').product_id ?? '', true)}>
        Sản phẩm cuối cùng của đơn
      </button>
      <button
        type="button"
        onClick={() => {
          // The host's answers are installed before the page opens, so its first host calls
          // already find them. Where both sets define the same name, the one from `phone` wins.
          fakeHost({ ...grocery, ...phone })
          void openPage('DeliveryMethodPage', { productsSelectedIds: [] })
        }}
      >
        Cách nhận hàng
      </button>
    </div>
  ),
}
