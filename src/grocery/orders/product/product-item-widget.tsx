/*
 * Draws a product line with its picture, name, prices and quantity, and below it the products of
 * its combo, if there are any. An incident text changes the line in three ways: a notice appears
 * above the name, the picture and the texts fade, and the combo starts out from `isExpanded` being
 * true. All of it comes from the product passed in, and the component keeps no state.
 */
import { WidgetBadgeReward } from '@/grocery/cart/page/rewards/widget-badge-reward'
import { OGExpandableList } from '@/grocery/shared/kit/og-expandable-list'
import { OGImage } from '@/grocery/shared/kit/og-image'
import { isGift, type OrderProductEntity, quantityText } from './order-product-entity'

/** A line of an order in the list of orders. What something is wrong with looks faded. */
export function ProductItemWidget({ product }: { product: OrderProductEntity }) {
  const { productName, productImage, productPrice, productListPrice } = product
  // An empty incident text means that nothing is wrong. The icon shows only inside the notice, so
  // without a text it has no effect.
  const { messageProductIncident: incident, iconIncident, clientSourcingInfo: combo } = product
  // Goes on the picture and on the block of texts, but not on the notice between them, which has
  // to stay readable. The faded parts take no taps either.
  const fading = incident ? 'pointer-events-none opacity-30' : ''
  // The combo stands outside the faded parts and keeps its full colour. Its items leave out the
  // quantity when it is 0, while 2 reads "x2".
  return (
    <div data-testid="product_item_label">
      <div className="flex gap-12">
        <OGImage
          url={productImage}
          alt=""
          width={80}
          height={80}
          fit="cover"
          className={`shrink-0 rounded-8 ${fading}`}
        />
        <div className="min-w-0 grow">
          {incident && (
            <p className="mb-4 flex w-fit max-w-full items-center gap-4 rounded-4 bg-[#fef2f2] px-8 py-4 text-12 font-medium text-brand">
              {iconIncident && <OGImage url={iconIncident} width={12} height={12} className="shrink-0" />}
              <span className="truncate">{incident}</span>
            </p>
          )}
          <div className={fading}>
            {isGift(product) && <WidgetBadgeReward />}
            <p className="truncate leading-20 text-body">{productName}</p>
            <p className="mt-4 flex items-baseline justify-between gap-8">
              <span className="text-16 font-bold">{productPrice}</span>
              <span className="text-muted">{quantityText(product)}</span>
            </p>
            {productListPrice && (
              <s className="block truncate text-12 leading-16 text-muted">{productListPrice}</s>
            )}
          </div>
        </div>
      </div>
      {combo.products.length > 0 && (
        <div className="relative mt-4">
          <OGExpandableList
            isExpanded={incident !== ''}
            arrow={{ side: 'left', offset: 32 }}
            title={combo.title}
            iconUrl={combo.titleIcon}
            items={combo.products.map(({ productName: name, quantity, labels, ...prices }) => ({
              name,
              price: prices.price,
              originalPrice: prices.originPrice,
              quantityText: quantity ? `x${quantity}` : '',
              badges: labels,
              isDisabled: false,
            }))}
          />
        </div>
      )}
    </div>
  )
}
