import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import { ImageEx } from '@/common/ui/media/image-ex'
import { formatCurrencyD } from '@/platform/format/money'
import type { BrandProduct } from '../brand-api'

interface ProductPartProps {
  product: BrandProduct
  /** The brand's. */
  color: string
}

/** The picture, with what the product is reduced by. */
export const ProductPicture = ({ product: { image, discount }, color }: ProductPartProps) => (
  <span className="relative block aspect-square">
    <ImageEx
      url={image}
      fit="fill"
      fadeIn={450}
      className="size-full rounded-t-8"
      loadingPlaceHolder={<Shape className="size-full" />}
    />
    {discount > 0 && (
      <span
        className="absolute -top-4 -right-4 flex h-30 w-45 items-center justify-center rounded-4 text-11 text-white [clip-path:polygon(0_0,100%_0,100%_100%,50%_82%,0_100%)]"
        style={{ background: color }}
      >
        {discount}%
      </span>
    )}
  </span>
)

/** The old price stands there only when the product is cheaper now. */
export const ProductPrices = ({ product: { price, finalPrice }, color }: ProductPartProps) => (
  <>
    <s className="block h-14 text-12 text-faint leading-14">
      {price !== finalPrice && formatCurrencyD(price)}
    </s>
    <b className="block text-16" style={{ color }}>
      {formatCurrencyD(finalPrice)}
    </b>
  </>
)

export const Shape = ({ className }: { className: string }) => (
  <ShimmerContainer className={className} highlightColor="#eee" />
)
