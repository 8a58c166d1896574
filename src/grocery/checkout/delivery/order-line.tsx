/*
 * Draws one line of the order and passes taps up; the only state held here is whether the tooltip
 * is still shown. The line is first sorted into a kind, which decides on the tap area, the badge,
 * the price text and the controls. The price area then has two layouts: a compact one for lines
 * with several prices, which are listed beneath it, and the ordinary one with the final price,
 * labels and change links.
 */
import { useEffect, useState } from 'react'
import { PriceLine } from '@/grocery/base/listing/price-line'
import { type CheckoutProduct, isShowMultiPriceUI } from '@/grocery/base/orders/checkout-product'
import { BadgeReward } from '@/grocery/base/ui/badge-reward'
import { ComboProducts } from '@/grocery/base/ui/combo-products'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { formatCurrencyD } from '@/platform/format/money'
import { after } from '@/platform/time/timer'

interface OrderProps {
  line: CheckoutProduct
  isShowEditQuantityTooltip: boolean
  onProductTap: (line: CheckoutProduct) => void
  onChangePromotionProduct: (line: CheckoutProduct) => void
  /**
   * Not called for a reward that has no configId: the tap on its link then does nothing.
   */
  onChangeReward: (configId: string) => void
}

/** A line of the order: a product, a gift, or a product from a campaign. */
export function OrderLine({ line, isShowEditQuantityTooltip, onProductTap, ...actions }: OrderProps) {
  const { productName, productImage, quantity, promotionInfo, clientSourcingInfo: combo } = line
  const kind = kindOf(line)
  // A normal line whose final price isn't zero gets an invisible button over its whole area. It
  // comes first in the DOM, so positioned elements after it, such as the change link and the
  // combo, lie above it and keep their own taps.
  return (
    <div className="relative">
      {kind === 'normal' && line.finalPrice !== 0 && (
        <button
          type="button"
          aria-label={productName}
          onClick={() => onProductTap(line)}
          className="absolute inset-0"
        />
      )}
      <div className="flex gap-12">
        <GroceryPicture
          url={productImage}
          alt=""
          width={80}
          height={80}
          fit="cover"
          className="shrink-0 rounded-4"
        />
        <div className="flex min-w-0 grow flex-col">
          {kind === 'reward' && (
            <span className="mb-4 flex">
              <BadgeReward />
            </span>
          )}
          <p className="line-clamp-2 leading-18 text-body">{productName}</p>
          <PriceArea line={line} kind={kind} isShowTooltip={isShowEditQuantityTooltip} {...actions} />
          {isShowMultiPriceUI(line) && promotionInfo && (
            <PriceLine prices={promotionInfo.prices} quantity={quantity} />
          )}
        </div>
      </div>
      {combo && combo.products.length > 0 && (
        <div className="relative mt-8">
          <ComboProducts {...combo} />
        </div>
      )}
    </div>
  )
}

type LineKind = 'normal' | 'reward' | 'promotion'

/**
 * Without isReward a line is normal whatever its rewardType. With it, type 0 gives 'reward', 3
 * gives 'promotion', and another type, say 1, falls back to 'normal'.
 */
const kindOf = ({ isReward, rewardType }: CheckoutProduct): LineKind =>
  isReward && rewardType === 0 ? 'reward' : isReward && rewardType === 3 ? 'promotion' : 'normal'

/**
 * These callbacks arrive through the rest props of OrderLine, so their names have to be the same
 * on both sides; Pick ties them together.
 */
interface PriceAreaProps extends Pick<OrderProps, 'onChangePromotionProduct' | 'onChangeReward'> {
  line: CheckoutProduct
  kind: LineKind
  isShowTooltip: boolean
}

function PriceArea({ line, kind, isShowTooltip, onChangePromotionProduct, onChangeReward }: PriceAreaProps) {
  const { price, finalPrice, quantity, isProductNewBuyer, promotionInfo, promotionProductLabel } = line
  const { configId } = line
  const promotionLabel = promotionInfo?.promotionLabel
  // The old price is struck through only where it differs and the product isn't marked for new
  // buyers. A price of 50000 with a final price of 45000 strikes out 50000; equal prices give
  // false, which React draws as nothing.
  const fullPrice = finalPrice !== price && !isProductNewBuyer && (
    <s className="text-11 text-faint">{formatCurrencyD(price)}</s>
  )

  // This layout leaves out the final price and the change links. OrderLine lists the prices below
  // it, under the same condition, when there is a promotionInfo.
  if (isShowMultiPriceUI(line))
    return (
      <div className="mt-8 flex items-center justify-between gap-8">
        <p className="flex min-w-0 items-baseline gap-4">
          {fullPrice}
          <span className="truncate text-11 text-faint">{promotionLabel}</span>
        </p>
        <Quantity quantity={quantity} isShowTooltip={isShowTooltip} />
      </div>
    )
  // A reward is announced as free whatever its finalPrice says. It gets both the change link and
  // the quantity, a promotion gets the link in place of the quantity, and a normal line the
  // quantity alone.
  return (
    <div className="mt-8">
      <div className="flex min-h-28 items-center justify-between gap-8">
        <p className="flex min-w-0 flex-wrap items-baseline gap-x-8 text-11 text-muted">
          <b className="text-14 text-ink">{kind === 'reward' ? 'Miễn phí' : formatCurrencyD(finalPrice)}</b>
          {kind === 'promotion' && <span>{promotionProductLabel}</span>}
          {promotionLabel && <span>{promotionLabel}</span>}
        </p>
        <div className="flex shrink-0 items-center gap-16">
          {kind === 'reward' && <ChangeLink onTap={() => configId && onChangeReward(configId)} />}
          {kind === 'promotion' ? (
            <ChangeLink onTap={() => onChangePromotionProduct(line)} />
          ) : (
            <Quantity quantity={quantity} isDark={kind === 'reward'} isShowTooltip={isShowTooltip} />
          )}
        </div>
      </div>
      {fullPrice && <p className="mt-2">{fullPrice}</p>}
    </div>
  )
}

/**
 * Being positioned lifts the link above the line's tap area, and the negative margin cancels the
 * padding, so the touch target grows without moving the text.
 */
const ChangeLink = ({ onTap }: { onTap: () => void }) => (
  <button type="button" onClick={onTap} className="relative -m-8 p-8 text-info">
    Thay đổi
  </button>
)

interface QuantityProps {
  quantity: number
  isDark?: boolean
  isShowTooltip: boolean
}

/**
 * Taps pass through the number to the line's tap area, so on a normal line with a price they end
 * in onProductTap. The tooltip turns pointer events on again for itself, as a tap has to close it.
 */
function Quantity({ quantity, isDark = false, isShowTooltip }: QuantityProps) {
  return (
    <span className="pointer-events-none relative shrink-0">
      <span
        data-testid="product_quantity_label"
        className={`flex h-28 min-w-28 items-center justify-center rounded-full border px-4 font-bold ${isDark ? 'border-ink' : 'border-[#6fa0fe]'}`}
      >
        {quantity}
      </span>
      {isShowTooltip && <EditQuantityTooltip />}
    </span>
  )
}

/** It goes by itself after five seconds. */
function EditQuantityTooltip() {
  // Kept per mount: a line that is mounted again with isShowTooltip still true shows the tooltip
  // again.
  const [isShown, setIsShown] = useState(true)
  // The function that after returns serves as the effect's cleanup, so a line removed earlier
  // cancels its timer.
  useEffect(() => after(5000, () => setIsShown(false)), [])
  if (!isShown) return null
  return (
    <button
      type="button"
      onClick={() => setIsShown(false)}
      className="pointer-events-auto absolute right-0 bottom-full z-10 mb-12 h-40 w-256 rounded-8 bg-ink-soft text-white after:absolute after:top-full after:right-6 after:border-x-8 after:border-t-8 after:border-x-transparent after:border-t-ink-soft"
    >
      Bấm vào đây để sửa số lượng bạn nhé
    </button>
  )
}
