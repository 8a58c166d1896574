/*
 * Draws one reward as a row in one of three forms: declined, buy-together or gift. The declined
 * form is settled first because it needs no product; the other two share a white frame and the
 * product that shownProduct picks. The button only calls onChange, so what opens is up to the
 * caller.
 */
import { isBuyTogether, type RewardEntity } from '@/grocery/base/cart/reward-entity'
import type { RewardCartProduct } from '@/grocery/base/goods/reward-cart-product'
import { GiftIcon } from '@/grocery/base/ui/gift-icon'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { LiteHtml } from '@/grocery/base/ui/lite-html'
import { formatCurrencyD } from '@/platform/format/money'

interface RewardCardProps {
  reward: RewardEntity
  onChange: () => void
}

/** One reward: what it gives, or what it takes to get it, and the button to choose. */
export function RewardCard(props: RewardCardProps) {
  const { reward } = props
  // A buy-together reward that is unreceived doesn't count as declined; it goes on to its own
  // content below.
  if (reward.unreceived && !isBuyTogether(reward)) return <DeclinedCard {...props} />
  const product = shownProduct(reward)
  // Covers both a reward without products and a product with an empty image.
  if (!product?.image) return null
  return (
    <div className="flex h-56 items-center gap-8 rounded-8 bg-white p-8 shadow-[0_1px_4px_rgb(15_30_41/12%)]">
      {isBuyTogether(reward) ? (
        <TogetherContent {...props} product={product} />
      ) : (
        <GiftContent {...props} product={product} />
      )}
    </div>
  )
}

/** What the buyer takes; the first product as long as nothing is chosen. */
export const shownProduct = ({ products }: RewardEntity): RewardCartProduct | undefined =>
  products.find(({ isSelected }) => isSelected) ?? products[0]

type ContentProps = RewardCardProps & { product: RewardCartProduct }

/**
 * The button stays when the reward isn't enabled, but its label then offers a look instead of a
 * change.
 */
const GiftContent = ({ reward, product, onChange }: ContentProps) => (
  <>
    <Picture url={product.image} isEnabled={reward.isEnabled} />
    <LiteHtml html={reward.receivedProductTitle} className="line-clamp-2 min-w-0 grow" />
    <Button label={reward.isEnabled ? 'Đổi quà' : 'Xem'} onTap={onChange} />
  </>
)

function TogetherContent({ reward, product, onChange }: ContentProps) {
  const { isEnabled, products, recommendMessage } = reward
  // Having a product doesn't mean that one was chosen, as shownProduct falls back to the first;
  // isSelected tells the two apart.
  const isChosen = isEnabled && product.isSelected
  return (
    <>
      {isChosen ? (
        <Picture url={product.image} isEnabled />
      ) : (
        <span className="flex shrink-0 gap-4">
          {products.slice(0, 2).map(({ id, image }) => (
            <Picture key={id} url={image} isEnabled={isEnabled} width={32} />
          ))}
        </span>
      )}
      {isChosen ? (
        <div className="min-w-0 grow">
          <p className="truncate">{product.productNameShort}</p>
          <p className="truncate">
            <ins className="text-16 font-bold no-underline">{formatCurrencyD(product.subsidyPrice)}</ins>{' '}
            <del className="text-11 text-muted">{formatCurrencyD(product.price)}</del>
          </p>
        </div>
      ) : (
        <LiteHtml
          html={shortened(recommendMessage)}
          className={`line-clamp-2 min-w-0 grow ${isEnabled ? '' : 'text-faint'}`}
        />
      )}
      {isEnabled && <Button label={isChosen ? 'Thay đổi' : 'Chọn'} onTap={onChange} />}
    </>
  )
}

/** The first 52 characters that can be read; the markup stays whole. */
function shortened(html: string): string {
  // Splits into tags, entities and single characters, so that a cut can't fall inside a tag or an
  // entity. An empty text has no match, hence the empty list.
  const signs = html.match(/<[^>]*>|&#?\w+;|./gs) ?? []
  let read = 0
  // Tags aren't counted, and an entity counts as one. With a bold tag before 60 letters, the 53rd
  // letter stands at index 53, so the slice keeps the tag and 52 letters. Exactly 52 letters give
  // -1, and the text comes back as it was.
  const end = signs.findIndex((sign) => !sign.startsWith('<') && ++read > 52)
  return end < 0 ? html : `${signs.slice(0, end).join('')}..`
}

/**
 * When the reward isn't enabled, the row is dimmed and loses its button.
 */
const DeclinedCard = ({ reward: { isEnabled }, onChange }: RewardCardProps) => (
  <div className={`flex h-56 items-center gap-8 rounded-8 bg-white p-8 ${isEnabled ? '' : 'opacity-40'}`}>
    <GiftIcon className="size-16 text-line-strong" />
    <p className="min-w-0 grow text-12 font-bold text-faint">Tôi không muốn nhận quà. </p>
    {isEnabled && <Button label="Đổi quà" onTap={onChange} />}
  </div>
)

const Picture = ({ url, isEnabled, width = 40 }: { url: string; isEnabled: boolean; width?: number }) => (
  <GroceryPicture
    url={url}
    width={width}
    height={width}
    className={`shrink-0 rounded-4 ${isEnabled ? '' : 'opacity-40'}`}
  />
)

/**
 * The after layer reaches beyond the border and widens the area that takes a tap; relative ties it
 * to the button.
 */
const Button = ({ label, onTap }: { label: string; onTap: () => void }) => (
  <button
    type="button"
    onClick={onTap}
    className="relative h-32 min-w-56 shrink-0 rounded-4 border border-line-strong bg-white px-8 text-12 font-bold text-body after:absolute after:-inset-8 active:bg-surface"
  >
    {label}
  </button>
)
