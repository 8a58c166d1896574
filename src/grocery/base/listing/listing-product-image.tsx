import { imgProduct, promotionPercentToDisplay } from '../goods/product-display'
import type { ProductEntity } from '../goods/product-entity'
import { BadgeLabel } from '../ui/badge-label'
import { GroceryPicture } from '../ui/grocery-picture'

/** The picture of a product in a list, with what the server lays over it. */
export function ListingProductImage({ product }: { product: ProductEntity }) {
  const { badgeBottom, bottomBanner, topLeftBadge, cartType } = product
  const percent = promotionPercentToDisplay(product)
  return (
    <div
      data-testid="product_image_label"
      className="relative my-12 mr-8 ml-12 shrink-0 self-start @min-[415px]:mr-12"
    >
      {/* Hundreds stand in a list: a plain ground is enough until they have loaded, and none of them fades in. */}
      <GroceryPicture
        url={imgProduct(product)}
        placeholder={null}
        isFade={false}
        fit="cover"
        className={`size-120 rounded-8 bg-surface data-loaded:bg-transparent @min-[375px]:size-145 @min-[415px]:size-160 ${cartType === 'temp_sold_out' ? 'opacity-40' : ''}`}
      />
      {bottomBanner ? (
        <GroceryPicture
          url={bottomBanner}
          placeholder={null}
          className="absolute bottom-0 left-0 w-full rounded-b-8"
        />
      ) : (
        badgeBottom.text && (
          <span className="absolute inset-x-0 bottom-0 flex justify-center px-6">
            <BadgeLabel {...badgeBottom} backgroundColor={badgeBottom.bgColor} />
          </span>
        )
      )}
      {percent !== 0 && (
        <span className="absolute top-8 right-8 flex h-20 min-w-32 items-center justify-center rounded-10 bg-linear-135 from-brand-line to-[#d52220] px-4 text-12 font-bold text-white">
          -{percent}%
        </span>
      )}
      {topLeftBadge && (
        <GroceryPicture url={topLeftBadge} placeholder={null} className="absolute top-0 -left-8 h-32" />
      )}
    </div>
  )
}
