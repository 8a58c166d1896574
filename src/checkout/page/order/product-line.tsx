/*
 * Draws one product of the order with its picture, options, price and quantity, and below it an
 * offer for each of its insurances. Flags on the product set the look of both the line and the
 * picture. The product's hash goes along to the offer, which needs it to find the product again
 * when it is toggled.
 */
import type { Insurance, Product } from '@/checkout/base/checkout-model'
import { ImageEx } from '@/common/ui/media/image-ex'
import { formatAmountText } from '@/platform/format/money'
import { InsuranceOffer } from './insurance-offer'

interface ProductLineProps {
  product: Product
  /** What the product's insurances are. */
  catalogue: readonly Insurance[]
}

export function ProductLine({ product, catalogue }: ProductLineProps) {
  // An invalid product is greyed out but stays in the list. One with a comboParentId gets a tinted
  // row and a badge on its picture. The old price is struck through below when it differs: a price
  // of 100000 and a finalPrice of 90000 show both, equal ones just the finalPrice.
  const { isValid, price, finalPrice, comboParentId, insurances } = product
  return (
    <div className={`px-16 py-12 ${comboParentId ? 'bg-surface/50' : ''}`}>
      <div className="flex gap-12">
        <Picture {...product} />
        <div className={`flex min-w-0 grow flex-col ${isValid ? '' : 'text-faint'}`}>
          <p className="truncate">{product.name}</p>
          <Options options={product.options} />
          <p className="mt-auto flex justify-between gap-8 pt-4">
            <b>{formatAmountText(finalPrice)}</b>
            <span>
              Số lượng: <b>{product.quantity}</b>
            </span>
          </p>
          {finalPrice !== price && <s className="text-12 text-muted">{formatAmountText(price)}</s>}
        </div>
      </div>
      {insurances.map((insurance) => (
        <InsuranceOffer
          key={`${insurance.type} ${insurance.code}`}
          hash={product.hash}
          insurance={insurance}
          about={catalogue.find(({ code }) => code === insurance.code)}
        />
      ))}
    </div>
  )
}

/**
 * Later layers paint over earlier ones, so the shade has to come before the label; after it, the
 * shade would dim the text. The label doesn't depend on isValid and can also stand on an unshaded
 * picture.
 */
const Picture = ({ smallImage, isValid, statusLabel, comboParentId }: Product) => (
  <div className="relative size-80 shrink-0 overflow-hidden rounded-4">
    <ImageEx
      url={smallImage.url}
      fit="cover"
      className="size-full"
      loadingPlaceHolder={<span className="block size-full bg-info-tint" />}
    />
    {!isValid && <span className="absolute inset-16 bg-black/50" />}
    {statusLabel && (
      <span className="absolute inset-0 flex items-center justify-center p-4 text-center text-11 text-white">
        {statusLabel}
      </span>
    )}
    {comboParentId && (
      <span className="absolute right-4 bottom-4 rounded-2 bg-white px-4 text-10 text-body">Mua kèm</span>
    )}
  </div>
)

/**
 * The bars between options are drawn by the styles before each item but the first, so three
 * options get two bars. The name is the key and should occur once per product.
 */
const Options = ({ options }: Pick<Product, 'options'>) => (
  <ul className="flex flex-wrap text-12 text-muted *:not-first:before:mx-4 *:not-first:before:text-line-strong *:not-first:before:content-['|']">
    {options.map(({ name, value }) => (
      <li key={name}>
        {name} {value}
      </li>
    ))}
  </ul>
)
