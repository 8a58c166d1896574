/*
 * Draws one gift as a card: a choice with picture, count and struck-out price, then the server's
 * link and, for a gift that can't be taken, the reason. It keeps no state: a tap goes out through
 * `onTap`, and the new choice comes back as props. Link and warning stand outside the choice, so
 * tapping them doesn't take the gift.
 */
import { Icon } from '@/common/ui/media/icon'
import { formatCurrencyD } from '@/platform/format/money'
import { goToUrl } from '../../links/go-to-url'
import { GroceryPicture } from '../../ui/grocery-picture'
import { Choice } from '../choice'
import { ProductWarning } from './product-warning'
import type { PromotionProduct } from './promotion-campaign'

interface ItemProductProps {
  product: PromotionProduct
  /**
   * Decided by the caller, since `product.isSelected` alone doesn't tell whether the gift is
   * enabled or was refused.
   */
  isChosen: boolean
  type: 'single' | 'multi'
  onTap: () => void
  onCameBack: () => void
}

/** A gift. One that the cart isn't enough for says what is missing. */
export function ItemProduct({ product, isChosen, type, onTap, onCameBack }: ItemProductProps) {
  const { isEnabled, image, productName, price, quantity, action, condition, shortCondition } = product
  // One empty text is enough to drop the warning. The value is then that empty string, of which
  // React draws nothing.
  const isExplained = !isEnabled && condition.title && condition.content && shortCondition
  // `onCameBack` may load the gifts again, so it has to wait until `goToUrl` is done. If that
  // rejects, it isn't called.
  const follow = async (link: string) => {
    await goToUrl(link)
    onCameBack()
  }
  return (
    <div className={`rounded-8 border p-12 ${isChosen ? 'border-brand' : 'border-line'}`}>
      <Choice type={type} isChosen={isChosen} isEnabled={isEnabled} onTap={onTap}>
        <span className="relative shrink-0">
          <GroceryPicture
            url={image}
            width={62}
            height={62}
            fit="cover"
            className={`rounded-4 ${isEnabled ? '' : 'opacity-30'}`}
          />
          {quantity > 0 && (
            <span
              data-testid="product_quantity_label"
              className="absolute -top-4 -right-4 h-20 min-w-20 rounded-full bg-ink px-4 text-center text-11 leading-20 font-bold text-white"
            >
              x{quantity}
            </span>
          )}
        </span>
        <span className="min-w-0 grow">
          <span className="line-clamp-2 text-body">{productName}</span>
          <span className="mt-4 flex items-baseline gap-8">
            <b>Miễn phí</b>
            {price > 0 && <s className="text-12 text-faint">{formatCurrencyD(price)}</s>}
          </span>
        </span>
      </Choice>
      {action?.text && action.deeplink && (
        <button
          type="button"
          onClick={() => void follow(action.deeplink)}
          className="relative mt-8 ml-36 flex max-w-[calc(100%-36px)] items-center gap-4 text-info after:absolute after:-inset-8"
        >
          <span className="truncate">{action.text}</span>
          <Icon name="chevronDown" className="size-16 -rotate-90" />
        </button>
      )}
      {isExplained && <ProductWarning condition={condition} shortCondition={shortCondition} />}
    </div>
  )
}
