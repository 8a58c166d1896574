/*
 * Draws one card of a product list: picture, labels, name, prices, cart stepper and whatever
 * promotions and notices the record brings. Data flows downwards, from the `ProductEntity` through
 * the helpers of `product-display` into small components that draw nothing when their part is
 * missing. Taps flow back through `ProductActions`, which hands the list the product that was
 * touched. The pack label and the promotion cards are the exception: they open their targets
 * themselves. The card keeps no state, so a tap on the stepper shows only after the list has
 * passed a record with the new quantity.
 */
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { toTextColor } from '@/common/ui/kit/to-text-color'
import { Icon } from '@/common/ui/media/icon'
import { formatCurrencyD } from '@/platform/format/money'
import { getLinearGradientByCss } from '../core/get-linear-gradient-by-css'
import type { PackGroupLabelEntity, SavingMessageEntity } from '../goods/card-records'
import {
  displayedFinalPrice,
  finalPriceToDisplay,
  isShowMessage,
  isShowProgressBar,
  isShowSharedMission,
  messageContent,
} from '../goods/product-display'
import type { ProductEntity } from '../goods/product-entity'
import { goToUrl } from '../links/go-to-url'
import { GroceryPicture } from '../ui/grocery-picture'
import { LiteHtml } from '../ui/lite-html'
import { NoticeBar } from '../ui/notice-bar'
import { BadgeList } from './badge-list'
import { ListingProductImage } from './listing-product-image'
import { ListingStepper } from './listing-stepper'
import { MissionLabel } from './mission-label'
import { openPromotionCard } from './open-promotion-card'
import { PromotionCard } from './promotion-card'
import { RemainPromotionProgressBar } from './remain-promotion-progress-bar'

/** What the buyer does with a product; the same object for all cards and drawings of a list. */
export interface ProductActions {
  /**
   * Called once for a tap, whether it hits the name's button or the bare surface of the card.
   */
  onPressed: (product: ProductEntity, position: number) => void
  /**
   * Tells the direction only. The card doesn't work out the new quantity, so the receiver starts
   * from the product's `quantityInCart`.
   */
  onStep: (product: ProductEntity, position: number, isIncrease: boolean) => void
  /**
   * Gets no position, unlike the other actions.
   */
  onCrossSell: (product: ProductEntity) => void
  onShareMission: (product: ProductEntity, position: number) => void
}

interface ListingProductItemProps {
  /**
   * The card reads nested parts such as `packGroupInfo.label`, `labelView.list` and
   * `crossSell.paths` without a check, so the record has to be complete, with empty lists where
   * there is nothing to show.
   */
  product: ProductEntity
  /** In its list, from 0. */
  position: number
  actions: ProductActions
}

/**
 * A product in a list. It listens to nothing: the list gives it a new record when something has changed. Its sizes
 * follow the nearest `@container`.
 */
export function ListingProductItem({ product, position, actions }: ListingProductItemProps) {
  // `crossSell` and `packGroupInfo.label` compete for one place below the price. A single entry in
  // `crossSell.paths` is enough for the cross-sell button to win; with none, the pack label gets
  // its turn, and that needs both a label and a deeplink to appear. The saving message of the same
  // `packGroupInfo` stands above the name and isn't affected by this choice.
  const { labelView, packGroupInfo, crossSell, promotionCards, labelOrderCount } = product
  // Kept as a number only to be compared with `product.price`; the text on the card comes from
  // `displayedFinalPrice`. With a price of 50000 and 40000 here, the 50000 is struck through
  // beside the final price. When both are 50000, nothing is struck through.
  const price = finalPriceToDisplay(product)
  // Shared by the name's button, which keyboards and screen readers can reach, and by the click on
  // the whole card, so that both report the same product and position.
  const open = () => actions.onPressed(product, position)
  // The column beside the picture is a flex column, and `mt-auto` pushes the mission label and the
  // stepper to its bottom when the text above is short. The negative margin of that row cancels
  // the column's right padding, because `ListingStepper` brings its own. The mission's message
  // gives way once a unit is in the cart, which leaves more room for the wider stepper.
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: the button with the name does the same
    <article
      data-testid="product_item_label"
      aria-label={product.name}
      onClick={({ target }) => {
        // Clicks on the inner controls bubble up to here. Without this check a tap on the plus
        // would also open the product, and a tap on the name would open it twice, once by its own
        // button and once by the card. `closest` also catches a tap on something inside a control,
        // such as the icon in a button. An `output` is left out as well, so a tap on one opens
        // nothing.
        if (target instanceof Element && !target.closest('button, a, output')) open()
      }}
      style={{ background: product.backgroundColor && hexToColor(product.backgroundColor) }}
    >
      <div className="flex">
        <ListingProductImage product={product} />
        <div className="flex min-w-0 grow flex-col pt-12 pr-12 pb-4">
          <SavingMessage {...packGroupInfo.savingMessage} />
          {labelView.list.map((labels, row) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a row has nothing else that tells it apart
            <BadgeList key={row} labels={labels} className="mb-4 gap-4" />
          ))}
          <h3 className="text-body @min-[375px]:text-16 @min-[375px]:leading-22 @min-[375px]:font-medium @min-[375px]:text-ink">
            <button type="button" onClick={open} className="text-left">
              <span data-testid="product_name_label" className="line-clamp-2">
                {product.name}
              </span>
            </button>
          </h3>
          {product.progressBar && isShowProgressBar(product) && (
            <RemainPromotionProgressBar bar={product.progressBar} />
          )}
          <p className="mt-4">
            <ins
              data-testid="product_price_label"
              className="text-16 font-bold text-[#1c8717] no-underline @min-[375px]:text-20 @min-[375px]:tracking-[0.15px]"
            >
              {displayedFinalPrice(product)}
            </ins>
            {product.price !== price && (
              <del
                data-testid="product_final_price_label"
                className="ml-4 text-11 tracking-[0.4px] text-faint"
              >
                {formatCurrencyD(product.price)}
              </del>
            )}
          </p>
          {crossSell.paths.length > 0 ? (
            <CrossSell {...crossSell} onTap={() => actions.onCrossSell(product)} />
          ) : (
            <PackGroupLabel {...packGroupInfo.label} />
          )}
          <div className="mt-auto -mr-12 flex items-center justify-end">
            {isShowSharedMission(product) && (
              <div className="flex min-w-0 grow">
                <MissionLabel
                  mission={product.sharedMission}
                  isShowMessage={product.quantityInCart < 1}
                  onTap={() => actions.onShareMission(product, position)}
                />
              </div>
            )}
            <ListingStepper
              quantity={product.quantityInCart}
              isDisabled={product.disableAddCart}
              onStep={(isIncrease) => actions.onStep(product, position, isIncrease)}
            />
          </div>
          {labelOrderCount && <LiteHtml html={labelOrderCount} className="mb-8 truncate text-12" />}
        </div>
      </div>
      {promotionCards.length > 0 && (
        <div className="pt-4 pb-12">
          <PromotionCard cards={promotionCards} onTap={(card) => void openPromotionCard(card)} />
        </div>
      )}
      {isShowMessage(product) && (
        <div className="px-12 pt-4 pb-8">
          <NoticeBar type="info" message={messageContent(product)} hasShadow={false} />
        </div>
      )}
      <hr className="mx-12 border-line" />
    </article>
  )
}

/** What a larger pack saves. */
const SavingMessage = ({ message, icon, value, color }: SavingMessageEntity) =>
  message &&
  icon && (
    <p className="mb-4 flex max-w-full items-center gap-4 text-12" style={{ color: toTextColor(color) }}>
      <GroceryPicture
        url={icon}
        placeholder={null}
        isFade={false}
        width={16}
        height={16}
        className="shrink-0"
      />
      <span className="truncate">
        {message} {value && <b>{value}</b>}
      </span>
    </p>
  )

/**
 * Does no check of its own: the card draws it only if there are paths to ask for. The tap goes
 * back to the list by `onTap`, whereas `PackGroupLabel` follows its link itself. The arrow is the
 * downward one turned to point right.
 */
const CrossSell = ({
  text,
  background,
  borderColor,
  onTap,
}: ProductEntity['crossSell'] & { onTap: () => void }) => (
  <button
    type="button"
    onClick={onTap}
    className="mt-8 mb-4 flex h-24 max-w-full self-start items-center gap-2 rounded-4 border px-4"
    style={{ background: getLinearGradientByCss(background), borderColor: hexToColor(borderColor) }}
  >
    <LiteHtml html={text} className="min-w-0 truncate text-12" />
    <Icon name="chevronDown" className="size-16 -rotate-90 text-muted" />
  </button>
)

/** Leads to the product's other packs. */
const PackGroupLabel = ({ label, deeplink, backgroundColor, foregroundColor }: PackGroupLabelEntity) =>
  label &&
  deeplink && (
    <button
      type="button"
      onClick={() => void goToUrl(deeplink)}
      className="mt-8 flex max-w-full self-start items-center gap-2 rounded-4 p-4 text-12 font-bold"
      style={{ background: hexToColor(backgroundColor), color: toTextColor(foregroundColor) }}
    >
      <span className="truncate">{label}</span>
      <Icon name="chevronDown" className="size-16 -rotate-90" />
    </button>
  )
