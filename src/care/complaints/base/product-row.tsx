import { FramedImage } from '@/common/ui/kit/framed-image'
import { formatCurrencyD } from '@/platform/format/money'
import { useBloc } from '@/platform/state/use-bloc'
import type { ClaimProduct } from './claim-group'
import { orderMemory, pictureOf } from './order-memory'

interface ProductRowProps {
  product: ClaimProduct
  /** Takes the place of its price. */
  amount?: number
  hasDescription: boolean
}

/** A product that was bought. Where its claim has no picture, its order may have brought one. */
export function ProductRow({ product, amount = product.price, hasDescription }: ProductRowProps) {
  const { name, imageUrl, externalId, description, quantity } = product
  const picture = useBloc(orderMemory, { select: (memory) => pictureOf(externalId, memory) })
  return (
    <div className="flex gap-12">
      <span className="size-60 shrink-0 overflow-hidden rounded-4 border border-line">
        <FramedImage ratio="ZvdsImage11" sizeWidth={58} imageUrl={imageUrl || picture} />
      </span>
      <div className="min-w-0 grow">
        <p className="truncate">{name}</p>
        {hasDescription && description && <p className="truncate text-11 text-muted">{description}</p>}
        <p className="mt-4 flex items-baseline justify-between gap-8">
          <b className="text-16 text-brand">{formatCurrencyD(amount)}</b>
          <span className="text-12">x{quantity}</span>
        </p>
      </div>
    </div>
  )
}
