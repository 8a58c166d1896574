import type { HttpFailure } from '@/platform/http/client'
import { fail, ok, type Result } from '@/platform/result/result'
import { type GroceryRefusal, reasonOf } from '../core/grocery-client'
import { gender, genderTitle } from '../core/grocery-shared'
import type { UpdatedQuantityProduct } from '../goods/updated-quantity-product'
import { MOST_UNITS } from '../goods/validate-update-quantity'
import { cartNotices } from './cart-notices'
import { type ChangedQuantity, syncQuantity } from './cart-topics'
import { fetchCart } from './fetch-cart'
import {
  type AddMultiProductData,
  isUnderWay,
  isUnheard,
  sendQuantities,
  sendQuantity,
  sendWaitingQuantity,
  unsentQuantities,
} from './quantity-requests'
import {
  savedCart,
  updateProductSelectedQuantity,
  updateProductSelectedQuantityTemporary,
  updateQuantityForSavedProduct,
} from './saved-cart'
import { showSnackBarRewards } from './saved-rewards'
import type { UpdatedLine } from './updated-line'

interface Options {
  /** The parameters of the link that led to the page. */
  urlParams?: string
  /** Tells the buyer which rewards the new quantity brings. */
  isShowRewardsSnackBar?: boolean
  /** Sends it without waiting for further taps. */
  isAtOnce?: boolean
}

type CartFailure = HttpFailure | GroceryRefusal | { kind: 'localInput'; message: string }

/**
 * Puts so many units of a product into the cart. The saved cart and all open pages follow at once, the server after the
 * buyer's last tap. A quantity that it refuses is taken back, one that doesn't reach it is sent later; the buyer is told.
 *
 * Completes with the server's answer, or with nothing when the buyer has changed the quantity again meanwhile.
 */
export async function updateQuantity(
  product: UpdatedQuantityProduct,
  { urlParams = '', isShowRewardsSnackBar = true, isAtOnce = false }: Options = {},
): Promise<Result<UpdatedLine, CartFailure> | undefined> {
  if (product.quantityInCart > MOST_UNITS) {
    const message = overQuantityMessage(MOST_UNITS)
    cartNotices.send({ type: 'info', message })
    return fail({ kind: 'localInput', message })
  }
  updateProductSelectedQuantityTemporary(product)
  syncQuantity.send(product)
  const sending = sendQuantity(product, urlParams)
  if (isAtOnce) sendWaitingQuantity()

  const answer = await sending
  if (!answer) return undefined
  if (!answer.ok) {
    if (isUnheard(answer.failure)) cartNotices.send({ type: 'warning', message: sentLater })
    else void takeBack([product], answer.failure)
    return answer
  }
  const update = { ...answer.value, isPreOrder: product.isPreOrder }
  follow(product, update)
  if (isShowRewardsSnackBar) void showSnackBarRewards()
  return ok(update)
}

/** The server may be reached again: it hears of what it couldn't be told, and the cart is what it has. */
export async function sendUnsentQuantities(): Promise<void> {
  const late = unsentQuantities()
  if (late.length > 0) await refetch(late)
}

/** Changes several lines of the cart with one request, and ticks those that keep units. */
export async function updateQuantities(
  items: readonly AddMultiProductData[],
  { isShowRewardsSnackBar = true }: Pick<Options, 'isShowRewardsSnackBar'> = {},
) {
  const answer = await sendQuantities(items)
  if (!answer.ok) {
    void takeBack(items, answer.failure)
    return answer
  }
  for (const update of answer.value.items) {
    const { id, hash, quantity, totalAmount = 0, productType, isPreOrder = false, cartType } = update
    if (isUnderWay(id)) continue
    const isItemFridge = productType === 1
    const entry = { hash, quantity, totalPrice: totalAmount, productType, isPreOrder, isItemFridge, cartType }
    updateProductSelectedQuantity(id, entry)
  }
  if (isShowRewardsSnackBar) void showSnackBarRewards()
  return answer
}

/** Takes over what the server says of the line: its price, and perhaps fewer units than the buyer wanted. */
function follow(product: UpdatedQuantityProduct, update: UpdatedLine): void {
  const { id, hash, quantity, totalAmount, productType, cartType } = update
  if (id === '') return
  const entry = savedCart.state.selected.get(id)
  // Without one the buyer has unticked the product since.
  if (entry)
    updateProductSelectedQuantity(id, {
      ...entry,
      hash: hash || entry.hash,
      quantity,
      totalPrice: totalAmount ?? entry.totalPrice,
      productType,
      cartType: cartType || entry.cartType,
    })
  if (quantity === product.quantityInCart) return
  updateQuantityForSavedProduct({ ...product, quantityInCart: quantity })
  tellQuantity(product)
}

/** The cart is what the server has, not what the buyer tapped. */
async function takeBack(lines: readonly Line[], failure: HttpFailure | GroceryRefusal): Promise<void> {
  // Another buyer is here now.
  if (failure.kind === 'cancelled') return
  cartNotices.send({ type: 'error', message: reasonOf(failure) || notUpdated })
  await refetch(lines)
}

async function refetch(lines: readonly Line[]): Promise<void> {
  const cart = await fetchCart()
  if (cart.ok) for (const line of lines) tellQuantity(line)
}

type Line = Pick<ChangedQuantity, 'id' | 'hash'>

function tellQuantity({ id, hash }: Line): void {
  const line = savedCart.state.products.get(id)
  syncQuantity.send({ id, hash: line?.hash || hash, quantityInCart: line?.quantityInCart ?? 0 })
}

const notUpdated = 'Cập nhật số lượng sản phẩm không thành công. Vui lòng thử lại.'

/** Who were asked to try again would tap once too often. */
const sentLater = 'Mất kết nối mạng. Giỏ hàng sẽ được cập nhật khi có mạng trở lại.'

/** How the buyer hears that there is a limit for everybody. */
function overQuantityMessage(most: number): string {
  const title = genderTitle() === 'anh/chị' ? 'Bạn' : gender()
  return `${title} được mua tối đa ${most} sản phẩm hôm nay do sắp hết hàng.`
}
