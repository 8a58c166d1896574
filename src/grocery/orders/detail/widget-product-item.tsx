/*
 * Draws one product of an order with its picture, labels, name, price and quantity, and under it
 * the parts of a combo if there are any. The component keeps no state: what is shown follows from
 * the product alone. An incident message changes the whole line, as it adds a notice, fades the
 * product and marks the combo's parts as disabled. A tap goes to the product's link through a
 * button without text, named after the product for screen readers.
 */
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { WidgetBadgeReward } from '@/grocery/cart/page/rewards/widget-badge-reward'
import { goToUrl } from '@/grocery/core/links/go-to-url'
import { OGExpandableList } from '@/grocery/shared/kit/og-expandable-list'
import { OGImage } from '@/grocery/shared/kit/og-image'
import { WidgetBadge } from '@/grocery/shared/kit/widget-badge'
import { isGift, type OrderProductEntity, quantityText } from '../product/order-product-entity'

/** A line of the order; a tap opens the product. What something is wrong with is faded, but not what it is. */
export function WidgetProductItem({ product }: { product: OrderProductEntity }) {
  // An empty productListPrice leaves out the struck-through price, while promotionLabel keeps its
  // place even when empty; the quantity stays at the right edge through its ml-auto.
  const { productName, productPrice, productListPrice, labels, promotionLabel } = product
  // An empty incident means that nothing is wrong, and the combo's parts are disabled by that same
  // test. A part with quantity 2 shows "x2"; with 0 it shows no quantity.
  const { messageProductIncident: incident, clientSourcingInfo: combo } = product
  // Put on the picture, labels, name and prices one by one, not on the block around them, because
  // opacity on a parent would fade the notice and the gift badge too.
  const faded = incident ? 'opacity-36' : ''
  // The row of labels is relative and comes after the absolute button, so it lies above it and can
  // be scrolled sideways.
  return (
    <div>
      <div data-testid="product_item_label" className="relative flex gap-12">
        <button
          type="button"
          aria-label={productName}
          onClick={() => void goToUrl(product.productDetailLink)}
          className="absolute inset-0"
        />
        <OGImage
          url={product.productImage}
          alt=""
          width={80}
          height={80}
          fit="cover"
          className={`shrink-0 rounded-4 ${faded}`}
        />
        <div className="flex min-w-0 grow flex-col items-start gap-4">
          {incident && (
            <p className="flex max-w-full items-center gap-4 rounded-4 bg-brand-tint px-8 py-4 text-12 font-medium text-brand">
              <ZVResourceImage image="icon24_refresh_cw_alert" width={12} height={12} className="shrink-0" />
              <span className="truncate">{incident}</span>
            </p>
          )}
          {isGift(product) && <WidgetBadgeReward />}
          {labels.length > 0 && (
            <div className={`relative flex max-w-full gap-8 overflow-x-auto [scrollbar-width:none] ${faded}`}>
              {labels.map((label) => (
                <WidgetBadge key={label.text} {...label} className="shrink-0" />
              ))}
            </div>
          )}
          <p className={`max-w-full truncate text-body ${faded}`}>{productName}</p>
          <p className={`flex w-full items-baseline gap-8 ${faded}`}>
            <strong className="text-16">{productPrice}</strong>
            <span className="min-w-0 truncate text-12 text-muted">{promotionLabel}</span>
            <strong className="ml-auto shrink-0">{quantityText(product)}</strong>
          </p>
          {productListPrice && (
            <s className={`max-w-full truncate text-12 text-muted ${faded}`}>{productListPrice}</s>
          )}
        </div>
      </div>
      {combo.products.length > 0 && (
        <div className="mt-4">
          <OGExpandableList
            isExpanded={false}
            arrow={{ side: 'left', offset: 32 }}
            title={combo.title}
            iconUrl={combo.titleIcon}
            items={combo.products.map(
              ({ productName: name, price, originPrice, quantity, labels: badges }) => ({
                name,
                price,
                originalPrice: originPrice,
                quantityText: quantity ? `x${quantity}` : '',
                badges,
                isDisabled: incident !== '',
              }),
            )}
          />
        </div>
      )}
    </div>
  )
}
