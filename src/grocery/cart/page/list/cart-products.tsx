/*
 * Chooses between the list of cart rows, an error, an empty cart and nothing at all, by the state
 * of the cart bloc. Section titles travel in the same array as the products, so a row's type
 * decides what is drawn and positions count the titles too. The title for cold goods also leads to
 * the choice of another station.
 */
import type { ReactNode } from 'react'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { LongList } from '@/common/ui/scroll/long-list'
import type { CartProduct } from '@/grocery/base/cart/cart-product'
import { openPage } from '@/grocery/base/grocery-pages'
import { trackViewCartShopNow } from '@/grocery/base/tracking/cart-events'
import { NothingFound } from '@/grocery/base/ui/nothing-found'
import { useClose } from '@/platform/navigation/use-route'
import { useProvided } from '@/platform/state/provide'
import { useBloc } from '@/platform/state/use-bloc'
import { CartBloc } from '../cart-bloc'
import { CartItem } from './cart-item'
import { CartItemDisable } from './cart-item-disable'

/** The rows of the cart, or why there are none. */
export function CartProducts() {
  const { status, isLoading, products } = useBloc(useProvided(CartBloc))
  const close = useClose()
  // Tested before the products, so a failure hides even rows that are still in the state.
  if (status === 'failed')
    return (
      <NothingFound image="img_chi1" title="Không lấy được thông tin giỏ hàng" message="Thử lại bạn nhé" />
    )
  // Each key needs the rows above it. Of two rows with the same type and id, the first key ends in
  // "false" and the second in its hash, so the first row keeps its key, and with it its state,
  // when its hash changes.
  if (products.length > 0)
    return (
      <LongList items={products} keyOf={(row, place) => keyOf(row, products.slice(0, place))}>
        {(item, position) => <Row item={item} position={position} />}
      </LongList>
    )
  // A cart that is still being changed may close with its last product.
  if (status !== 'loaded' || isLoading) return null
  return (
    <NothingFound
      image="img_mascot_error"
      title="Giỏ hàng cảm thấy trống trải"
      message="Ai đó ơi, mua sắm để nhận khuyến mãi từ Grelby nha."
      buttonText="Mua sắm ngay"
      onPressed={() => {
        trackViewCartShopNow()
        close()
      }}
    />
  )
}

/** A hash may change with the quantity: it counts only where the same product stands above already. */
const keyOf = ({ itemType, id, hash, campaignId }: CartProduct, above: readonly CartProduct[]) =>
  [itemType, id, campaignId, above.some((row) => row.id === id && row.itemType === itemType) && hash].join(
    ' ',
  )

/**
 * Any type not named here, rewards among them, is drawn as a product that can be bought. A new
 * kind of title needs its own case, or it would become a CartItem.
 */
function Row(row: { item: CartProduct; position: number }) {
  switch (row.item.itemType) {
    case 'titleColdStorage':
      return <ColdStorageHeader />
    case 'titleNormal':
      return <SectionTitle>PHÙ HỢP ĐIỂM NHẬN HÀNG ĐANG CHỌN</SectionTitle>
    case 'titleDisable':
      return <SectionTitle>SẢN PHẨM NGỪNG BÁN</SectionTitle>
    case 'disable':
      return (
        <div className="border-b border-line">
          <CartItemDisable {...row} />
        </div>
      )
    default:
      return (
        <div className="border-b border-line">
          <CartItem {...row} />
        </div>
      )
  }
}

const SectionTitle = ({ children }: { children: ReactNode }) => (
  <h3 className="-mt-1 border-t-8 border-line px-16 pt-16 pb-4 text-12 font-medium text-muted">{children}</h3>
)

/** Goods that the present station can't keep cold, and the way to one that can. */
function ColdStorageHeader() {
  const cart = useProvided(CartBloc)
  const message = useBloc(cart, { select: (state) => state.unavailableProductsMessage })
  // The products are read from the bloc at the tap, while the header itself follows only the
  // message.
  const changeStation = async () => {
    // One product with isSupportFreezer is enough to ask for cabinetType 3 for the whole cart;
    // with none it is 1.
    const isFrozen = cart.state.products.some(({ isSupportFreezer }) => isSupportFreezer)
    const choice = await openPage('FilterStationListPage', { cabinetType: isFrozen ? 3 : 1 })
    // The page may close without a choice, hence the optional access; the message shows only after
    // a real change of station.
    if (choice?.isStationChanged)
      cart.snackBars.show({ type: 'success', message: 'Đổi điểm nhận hàng thành công.' })
  }
  return (
    <div className="px-16 pt-16 pb-4">
      <h3 className="mb-8 text-12 font-medium text-muted">ĐỔI ĐIỂM NHẬN HÀNG ĐỂ MUA</h3>
      <div className="flex items-start gap-12 rounded-8 bg-warning-tint p-12">
        <StatusIcon status="warning" />
        <p className="min-w-0 grow text-body">{message}</p>
        <button
          type="button"
          onClick={() => void changeStation()}
          className="relative h-32 w-42 shrink-0 rounded-4 bg-white font-bold text-body after:absolute after:-inset-8"
        >
          Đổi
        </button>
      </div>
    </div>
  )
}
