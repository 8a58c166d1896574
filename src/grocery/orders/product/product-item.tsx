/*
 * Draws a product line in one of two forms, chosen by `isOnCard`. On its own, the line has an
 * invisible button across it that opens the product, and it shows labels and the promotion. On an
 * order's card these are left out, so that taps are left to the card. An incident fades the
 * product's details in both forms, while its notice keeps full strength.
 */
import { Badge } from '@/common/ui/kit/badge'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { BadgeReward } from '@/grocery/base/ui/badge-reward'
import { ComboProducts } from '@/grocery/base/ui/combo-products'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { isGift, type OrderProduct, quantityText } from './order-product'

/**
 * The form also decides the notice's icon: on a card it is the product's own, if it has one, and
 * elsewhere a fixed one.
 */
interface ProductItemProps {
  product: OrderProduct
  /** Stands on an order's card, which leads to the order: the line says less and opens nothing. */
  isOnCard?: boolean
}

/** A line of an order; a tap opens the product. What something is wrong with is faded, but not what it is. */
export function ProductItem({ product, isOnCard = false }: ProductItemProps) {
  const { productName, productPrice, productListPrice, iconIncident } = product
  // An incident acts on the combo by form: on a card it is expanded, elsewhere it is disabled.
  const { messageProductIncident: incident, clientSourcingInfo: combo } = product
  // Emptied on a card, which drops the whole strip. Elsewhere the strip is positioned and comes
  // after the button, so it lies above it and can be scrolled sideways.
  const labels = isOnCard ? [] : product.labels
  // A faded part would lie above the button and take its taps.
  const faded = incident ? 'pointer-events-none opacity-36' : ''
  // The row is `relative` only when it holds the button, whose `inset-0` then fills the row and no
  // more. The combo stands outside the row and out of the button's reach. Its wrapper hides when
  // empty, so a line without a combo gets no extra margin.
  return (
    <div>
      <div data-testid="product_item_label" className={`flex gap-12 ${isOnCard ? '' : 'relative'}`}>
        {!isOnCard && (
          <button
            type="button"
            aria-label={productName}
            onClick={() => void goToUrl(product.productDetailLink)}
            className="absolute inset-0"
          />
        )}
        <GroceryPicture
          url={product.productImage}
          alt=""
          width={80}
          height={80}
          fit="cover"
          className={`shrink-0 rounded-4 ${faded}`}
        />
        <div className="flex min-w-0 grow flex-col items-start gap-4">
          {incident && (
            <p className="flex max-w-full items-center gap-4 rounded-4 bg-[#fef2f2] px-8 py-4 text-12 font-medium text-brand">
              {!isOnCard && (
                <ZVResourceImage
                  image="icon24_refresh_cw_alert"
                  width={12}
                  height={12}
                  className="shrink-0"
                />
              )}
              {isOnCard && iconIncident && (
                <GroceryPicture url={iconIncident} width={12} height={12} className="shrink-0" />
              )}
              <span className="truncate">{incident}</span>
            </p>
          )}
          {isGift(product) && <BadgeReward />}
          {labels.length > 0 && (
            <div className={`relative flex max-w-full gap-8 overflow-x-auto [scrollbar-width:none] ${faded}`}>
              {labels.map((label) => (
                <Badge key={label.text} {...label} className="shrink-0" />
              ))}
            </div>
          )}
          <p className={`max-w-full truncate text-body ${faded}`}>{productName}</p>
          <p className={`flex w-full items-baseline gap-8 ${faded}`}>
            <strong className="text-16">{productPrice}</strong>
            {!isOnCard && (
              <span className="min-w-0 truncate text-12 text-muted">{product.promotionLabel}</span>
            )}
            <strong className="ml-auto shrink-0">{quantityText(product)}</strong>
          </p>
          {productListPrice && (
            <s className={`max-w-full truncate text-12 text-muted ${faded}`}>{productListPrice}</s>
          )}
        </div>
      </div>
      <div className="relative mt-4 empty:hidden">
        <ComboProducts
          {...combo}
          arrow={32}
          isExpanded={isOnCard && incident !== ''}
          isDisabled={!isOnCard && incident !== ''}
        />
      </div>
    </div>
  )
}
