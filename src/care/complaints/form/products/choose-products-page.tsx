/*
 * Lets the buyer tick products of an order and set how many of each are affected, then closes with
 * a map from product to quantity. Ticks and quantities are two separate states, joined only on
 * submitting, so a quantity outlasts unticking in the header. Products are compared as objects, so
 * `claimed` and `taken` must hold the very objects that stand in `products`.
 */
import { useState } from 'react'
import { CheckBox } from '@/common/ui/input/check-box'
import { WideButton } from '@/common/ui/kit/buttons'
import { FramedImage } from '@/common/ui/kit/framed-image'
import { useClose } from '@/platform/navigation/use-route'
import { CarePage } from '../../../base/ui/care-page'
import type { ClaimProduct } from '../../base/claim-group'
import type { DraftGroup } from './draft-groups'
import { ProductQuantity } from './product-quantity'

interface ChooseProductsPageProps {
  products: readonly ClaimProduct[]
  claimed: DraftGroup['claimed']
  /** They stand under another reason. */
  taken: ReadonlySet<ClaimProduct>
}

/** Chooses the products that a reason concerns, and how many of each. Answers nothing when the buyer turns back. */
export default function ChooseProductsPage({ products, claimed, taken }: ChooseProductsPageProps) {
  const close = useClose<DraftGroup['claimed']>()
  const [chosen, setChosen] = useState<ReadonlySet<ClaimProduct>>(() => new Set(claimed.keys()))
  // Each product gets a quantity, ticked or not: what was claimed before, else all that was
  // bought. With 3 bought, it starts at 2 if 2 were claimed and at 3 if none were; a claimed 0
  // stays 0.
  const [quantities, setQuantities] = useState(
    () => new Map(products.map((product) => [product, claimed.get(product) ?? product.quantity])),
  )
  // These three lists share no product and together hold them all. Only the free ones can be
  // changed and submitted.
  const free = products.filter((product) => product.isClaimable && !taken.has(product))
  const expired = products.filter(({ isClaimable }) => !isClaimable)
  const others = products.filter((product) => product.isClaimable && taken.has(product))

  const setQuantity = (product: ClaimProduct, quantity: number) =>
    setQuantities((all) => new Map(all).set(product, quantity))
  // A new set is built because React wouldn't render again for the same one. `concat` adds a
  // product as one element but spreads an array, so `[]` adds nothing.
  const choose = (product: ClaimProduct, isChosen: boolean) =>
    setChosen(
      (before) => new Set([...before].filter((other) => other !== product).concat(isChosen ? product : [])),
    )

  // A product under another reason looks ticked but can't be changed, and an expired one is locked
  // as well; neither gets a quantity field.
  const rowOf = (product: ClaimProduct, place: number) => {
    const isFree = free.includes(product)
    const quantity = quantities.get(product) ?? 0
    return (
      <li key={place} className={`grid items-center gap-8 border-b border-line px-16 py-12 ${columns}`}>
        <CheckBox
          isChecked={chosen.has(product) || (product.isClaimable && !isFree)}
          onChange={isFree ? (isChosen) => choose(product, isChosen) : undefined}
          label={product.name}
        />
        <span className={`flex items-center gap-8 ${isFree ? '' : 'opacity-50'}`}>
          <span className="size-32 shrink-0 overflow-hidden rounded-4">
            <FramedImage ratio="ZvdsImage11" sizeWidth={32} imageUrl={product.imageUrl} />
          </span>
          <span className="line-clamp-2">{product.name}</span>
        </span>
        <b className={`text-center ${isFree ? '' : 'opacity-50'}`}>{product.quantity}</b>
        {isFree && (
          <ProductQuantity
            product={product}
            value={quantity}
            onChange={(value) => setQuantity(product, value)}
            onRemove={() => {
              // Back to the full quantity, so that ticking the product again doesn't start from
              // what was left in its field.
              setQuantity(product, product.quantity)
              choose(product, false)
            }}
            isDisabled={!chosen.has(product)}
          />
        )}
      </li>
    )
  }
  const submit = () =>
    close(
      new Map(
        free.flatMap((product) => {
          // Ticked products with quantity 0 are dropped: 2 of one and 0 of another answer a map
          // with the first alone. If all are 0 the map is empty, which still differs from turning
          // back, where nothing is answered.
          const quantity = chosen.has(product) ? (quantities.get(product) ?? 0) : 0
          return quantity > 0 ? [[product, quantity] as const] : []
        }),
      ),
    )

  // The box in the header clears all ticks as soon as there is one, and ticks all free products
  // only when there is none. With 1 of 3 ticked, a tap leaves 0 and the next gives 3.
  return (
    <CarePage
      title="Chọn sản phẩm bị ảnh hưởng"
      name="cec_choose_affected_products_screen"
      look="white"
      footer={
        <>
          <p className="mb-12">
            Đã chọn: <b>{chosen.size} sản phẩm</b>
          </p>
          <WideButton label="Chọn" style={chosen.size > 0 ? 'Primary' : 'Disable'} onTap={submit} />
        </>
      }
    >
      <p className="bg-surface p-16">
        Nhập số lượng sản phẩm bị ảnh hưởng trong đơn hàng (nhỏ hơn hoặc bằng số lượng đã nhận).
      </p>
      <div
        className={`sticky top-0 z-1 grid items-center gap-8 border-y border-line bg-[#f9fafb] px-16 py-12 text-12 font-medium ${columns}`}
      >
        <CheckBox
          isChecked={chosen.size > 0 && chosen.size === free.length}
          isPartlyChecked={chosen.size > 0}
          onChange={free.length > 0 ? () => setChosen(new Set(chosen.size > 0 ? [] : free)) : undefined}
          label="Tất cả sản phẩm"
        />
        <span>SẢN PHẨM</span>
        <span className="text-center">ĐÃ MUA</span>
        <span className="text-center">KHIẾU NẠI</span>
      </div>
      <ul>{[...free, ...others].map(rowOf)}</ul>
      {expired.length > 0 && (
        <>
          <h2 className="px-16 pt-12 font-medium">Sản phẩm hết thời gian khiếu nại</h2>
          <ul>{expired.map(rowOf)}</ul>
        </>
      )}
    </CarePage>
  )
}

/**
 * Shared by the header and the rows, so that their columns line up.
 */
const columns = 'grid-cols-[20px_minmax(0,1fr)_52px_88px]'
