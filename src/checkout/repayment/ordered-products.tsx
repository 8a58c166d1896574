/*
 * Lists the products of an order under the shops that sell them, with the order's number on top.
 * Long lists are cut while rendering and `shops` itself is never changed, so opening them needs no
 * further request.
 */
import { useState } from 'react'
import type { Product } from '@/checkout/base/checkout-model'
import { Avatar } from '@/common/ui/kit/avatar'
import { Icon } from '@/common/ui/media/icon'
import { ImageEx } from '@/common/ui/media/image-ex'
import type { Repayment } from './repayment-api'

/**
 * Takes the type of `shops` from the repayment answer, so a change to that record shows up here
 * when compiling.
 */
interface OrderedProductsProps extends Pick<Repayment, 'shops'> {
  orderNumber: string
}

/** What was ordered, by shop. Of long lists the first two products stand there until all are wanted. */
export function OrderedProducts({ orderNumber, shops }: OrderedProductsProps) {
  // One flag for the whole section: the button under one shop opens or folds the lists of all
  // shops. A shop with five products shows 2 of them, then all 5, because `slice(0, undefined)`
  // cuts nothing off. A shop with one or two products has no button, as there is nothing to hide.
  const [isWhole, setIsWhole] = useState(false)
  return (
    <section className="flex flex-col gap-16 bg-white p-16">
      <p>
        Mã đơn hàng: <b>{orderNumber}</b>
      </p>
      {shops.map(({ shop, products }) => (
        <div key={shop.id}>
          <h2 className="flex items-center gap-8 font-medium">
            <span className="shrink-0">
              <Avatar name={shop.name} imageUrl={shop.logo} isSmallAvatarSize />
            </span>
            {shop.name}
          </h2>
          <ul>
            {products.slice(0, isWhole ? undefined : 2).map((product) => (
              <li key={product.hash || product.id} className="mt-12 flex gap-12">
                <ProductRow {...product} />
              </li>
            ))}
          </ul>
          {products.length > 2 && (
            <button
              type="button"
              aria-expanded={isWhole}
              onClick={() => setIsWhole(!isWhole)}
              className="mx-auto mt-12 flex h-32 w-112 items-center justify-center gap-4 rounded-4 bg-line"
            >
              {isWhole ? 'Thu gọn' : 'Xem thêm'}
              <Icon name="chevronDown" className={`size-16 ${isWhole ? 'rotate-180' : ''}`} />
            </button>
          )}
        </div>
      ))}
    </section>
  )
}

/**
 * Each option is followed by a bar, and the quantity closes the line: the options "A" and "B" with
 * a quantity of 2 read "A | B | Số lượng: 2". Without options only the quantity is left.
 */
const ProductRow = ({ image, name, options, quantity }: Product) => (
  <>
    <ImageEx url={image} className="size-40 shrink-0 rounded-4" fit="cover" />
    <div className="min-w-0 grow">
      <h3 className="truncate">{name}</h3>
      <p className="text-12 text-muted">
        {options.map(({ value }) => `${value} | `)}Số lượng: {quantity}
      </p>
    </div>
  </>
)
