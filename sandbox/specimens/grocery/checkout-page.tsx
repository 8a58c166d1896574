/*
 * Lets the checkout be walked through from a prepared cart, with the log of requests and host
 * calls beneath the buttons. `open` signs in, fills the cart with two products and opens either
 * the ordinary or the package checkout. Beside this journey stand the server's refusals, shown
 * from made-up `ErrorEntity` records, and a few small sections drawn directly. The network button
 * acts on the shared choices, so it also affects a checkout that is already open.
 */
import { payByZaloPay } from '@/common/payment/pay-by-zalo-pay'
import { ErrorEntity } from '@/grocery/base/dialogs/error-entity'
import { showEndPromotionDialog } from '@/grocery/base/dialogs/show-end-promotion-dialog'
import { openPage } from '@/grocery/base/grocery-pages'
import { SavedOrder } from '@/grocery/base/orders/saved-order'
import type { CheckoutArguments } from '@/grocery/checkout/page/checkout-arguments'
import { HeaderInfo, SupportFreeShipD2D } from '@/grocery/checkout/page/checkout-sections'
import { showCheckoutError } from '@/grocery/checkout/page/errors/show-checkout-error'
import { VoucherCardMinimal } from '@/grocery/checkout/page/payment/voucher-card-minimal'
import { rootNavigator } from '@/platform/navigation/navigator'
import { useBloc } from '@/platform/state/use-bloc'
import { findGoods, quantitiesInCart } from '../../answers/grocery/goods'
import { type Choices, choices, choose } from '../../choices'
import { LogView } from '../../log-view'
import { emoji } from '../../pictures'
import { signIn } from './shared-payment-bar'

/**
 * Shared by both voucher cards, so the only difference between them is `isError`.
 */
const voucher = {
  voucherText: 'Giảm 20.000đ',
  voucherTextColor: '#EE2624',
  onTap: () => {},
  onTapIcon: () => {},
}

/**
 * An error without products but with two actions. The raw `error_action` list becomes
 * `errorAction` on the record.
 */
const soldOut = ErrorEntity.read({
  title: 'Sản phẩm vừa hết hàng',
  message: '<b>Gạo thơm</b> vừa được người khác mua hết.',
  image: emoji('shopping-cart', { width: 640, height: 360, background: '#FEF2F2' }),
  error_action: [
    { label: 'Về giỏ hàng', action: 'back-to-cart' },
    { label: 'Cập nhật đơn', action: 'change-product-to-reload-checkout' },
  ],
})

/**
 * An error that lists products, one with a name long enough to wrap. The 'Không có nút' button
 * shows a copy whose `errorAction` is emptied, so this shared record keeps its single action.
 */
const closed = ErrorEntity.read({
  title: 'Điểm nhận tạm đóng cửa',
  message: 'Điểm nhận hàng nghỉ đột xuất. Những món này cần ngăn mát ở điểm khác.',
  image: emoji('convenience-store', { width: 320, background: '#FEF6F1' }),
  products: [
    {
      name: 'Thăn bò Úc cắt lát dùng cho món bò lúc lắc và bít tết, khay 300 g',
      image: emoji('cut-of-meat'),
    },
    { name: 'Sữa chua', image: emoji('glass-of-milk') },
  ],
  error_action: [{ label: 'Đã hiểu', action: 'reload-when-back-to-cart', is_primary_btn: true }],
})

/**
 * Errors are opened on tap because they are dialogs and sheets, not parts that can stand in the
 * page. The ZaloPay button passes an order made only of defaults, with the amount given
 * separately.
 */
export default {
  'Checkout: every request and host call stands in the log': <Journey />,
  'What the server has against an order': (
    <div className="flex flex-wrap gap-8">
      <Button onClick={() => void showEndPromotionDialog(soldOut)}>Hộp thoại</Button>
      <Button onClick={() => void showCheckoutError(closed)}>Bảng lỗi</Button>
      <Button onClick={() => void showCheckoutError({ ...closed, errorAction: [] })}>Không có nút</Button>
      <Button onClick={() => void payByZaloPay(SavedOrder.make(), 264_000)}>ZaloPay</Button>
    </div>
  ),
  'Notes of the server': (
    <div className="-m-16">
      <SupportFreeShipD2D hint="Nhận tại điểm, <b>miễn phí giao hàng</b>." />
      <HeaderInfo
        title="Tết này giao hàng đến 28"
        message="Đơn sau đó được giao từ <b>mùng 6</b>."
        iconUrl={emoji('firecracker')}
        backgroundColor="#FEF2F2"
      />
    </div>
  ),
  'VoucherCardMinimal: applied, refused': (
    <div className="flex w-160 flex-col gap-12">
      <VoucherCardMinimal {...voucher} isError={false} />
      <VoucherCardMinimal {...voucher} isError />
    </div>
  ),
}

/** A buyer with two products on the way to the result. */
function Journey() {
  // Subscribing to the choices redraws the button's label after each change, including one made by
  // another specimen.
  const { network } = useBloc(choices)
  // One button cycles through the networks: good, slow, offline and good again. The `Record` type
  // demands an entry for each network, so adding one to `Choices` fails to compile until it has a
  // place here.
  const next: Record<Choices['network'], Choices['network']> = {
    good: 'slow',
    slow: 'offline',
    offline: 'good',
  }
  return (
    <div className="flex flex-col gap-12">
      <div className="flex flex-wrap gap-8">
        <Button onClick={() => open('ogCheckout')}>Mở trang thanh toán</Button>
        <Button onClick={() => open('ogPackageCheckout', { packageId: 'pack-1' })}>Gói tiết kiệm</Button>
        <Button onClick={() => choose({ network: next[network] })}>{`Mạng: ${network}`}</Button>
      </div>
      <div className="-mx-16 flex h-480 justify-center overflow-hidden *:w-full!">
        <LogView />
      </div>
    </div>
  )
}

/**
 * Puts the buyer and the cart in place before the page opens, since the page gets only product
 * hashes and not the goods themselves.
 */
function open(page: 'ogCheckout' | 'ogPackageCheckout', args: CheckoutArguments = {}): void {
  signIn()
  // Without this, products from an earlier cart specimen would remain next to the two chosen here.
  quantitiesInCart.clear()
  // One pass does two things: it puts each good in the cart and collects its hash. A name without
  // a match returns an empty list, which `flatMap` drops, so no undefined hash reaches the page.
  const productHashes = ['Gạo thơm', 'Thăn bò'].flatMap((name) => {
    const [good] = findGoods(name)
    if (!good) return []
    // The cart counts by `product_id`, while the page asks by `product_hash`; both must come from
    // the same good.
    quantitiesInCart.set(good.product_id, 1)
    return [String(good.product_hash)]
  })
  // No page satisfies the condition, so the checkout opens without the pages of an earlier try
  // beneath it.
  rootNavigator.popUntil(() => false)
  // `args` is spread last and may override the defaults. The package button adds `packageId:
  // 'pack-1'` and still sends the hashes and the station code.
  void openPage(page, { productHashes, reqStationCode: 'HN0042', ref: 'og_cart', ...args })
}

/**
 * `children` is limited to a string, which is why the network label is built as one template and
 * not as text with an expression beside it.
 */
interface ButtonProps {
  onClick: () => void
  children: string
}

function Button({ onClick, children }: ButtonProps) {
  return (
    <button type="button" className="h-36 rounded-4 border border-line-strong px-12" onClick={onClick}>
      {children}
    </button>
  )
}
