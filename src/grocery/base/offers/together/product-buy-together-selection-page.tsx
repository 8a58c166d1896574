/*
 * Shows the extra products one campaign offers, lets the buyer tick one or decline, and sends that
 * to the server. The bloc holds both the offer and the choice: a tap goes to select, which puts
 * out a new offer, and the page is drawn from it again. The button calls confirm, whose outcome
 * comes back through the confirmed signal and not as state, because it is to be acted on once.
 */
import { type ReactNode, useEffect } from 'react'
import { WideButton } from '@/common/ui/kit/buttons'
import { HtmlView } from '@/common/ui/media/html-view'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import type { ArgumentsOf, ResultOf } from '@/grocery/base/grocery-pages'
import { formatCurrencyD } from '@/platform/format/money'
import { useClose } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import type { RewardCartProduct } from '../../goods/reward-cart-product'
import { GroceryPicture } from '../../ui/grocery-picture'
import { LoadingFailed } from '../../ui/nothing-found'
import { NoticeBar } from '../../ui/notice-bar'
import { showSnackBar } from '../../ui/show-snack-bar'
import { Choice } from '../choice'
import { ConditionCard } from '../condition-card'
import type { ErrorInfo } from '../gifts/promotion-campaign'
import { OfferSheet } from '../offer-sheet'
import type { ProductsBuyTogether } from './fetch-products-buy-together'
import { chosenOf, ProductBuyTogetherSelectionBloc } from './product-buy-together-selection-bloc'

/** Lets the buyer take one more product for less, where the cart is enough for that. */
export default function ProductBuyTogetherSelectionPage({
  campaignId,
}: ArgumentsOf<'ProductBuyTogetherSelectionPage'>) {
  const bloc = useOwnBloc(() => new ProductBuyTogetherSelectionBloc(campaignId))
  // load gives a promise, and void drops it: React takes whatever an effect returns for its
  // cleanup function.
  useEffect(() => void bloc.load(), [bloc])
  const close = useClose<ResultOf<'ProductBuyTogetherSelectionPage'>>()
  useSignal(bloc.confirmed, (outcome) => {
    // Only a success closes the sheet and hands the server's message to whoever opened it. After a
    // failure confirm has already put the same offer back with isLoading off, so the tick is still
    // there and the button can be tapped again.
    if (outcome !== 'failed') return close(outcome)
    showSnackBar({ type: 'error', message: 'Có lỗi xảy ra. Vui lòng thử lại.', bottomPadding: 64 })
  })

  const { isLoading, offer } = useBloc(bloc)
  const content = (): ReactNode => {
    if (!offer) {
      // While the first load runs this gives false, which React draws as nothing, so the spinner
      // stands alone.
      return !isLoading && <LoadingFailed image="img_chi1" onRetry={() => void bloc.load()} />
    }
    const { products, errorInfo, isEnabled, unreceived } = offer
    if (products.length === 0) {
      const { label } = errorInfo.action
      return (
        <>
          <ProductBuyTogetherErrorInfo {...errorInfo} />
          {label && <Footer label={label} onTap={() => close()} />}
        </>
      )
    }
    // Declining is a choice as well: with unreceived true and no product ticked, confirm sends an
    // empty list. With neither, the button just closes the sheet and the server is told nothing.
    const hasChosen = unreceived || !!chosenOf(offer)
    return (
      <>
        <ProductsBuyTogetherSelection offer={offer} onChosen={(product) => bloc.select(product)} />
        <Footer
          label={isEnabled ? 'Xác nhận' : 'Đã hiểu'}
          onTap={() => (isEnabled && hasChosen ? void bloc.confirm() : close())}
        />
      </>
    )
  }
  // The spinner is drawn along with the content, not instead of it: confirm keeps the offer in the
  // state, so the list stays there while the server is asked. Taps on it change nothing then,
  // since select returns the state as it is while isLoading is true.
  return (
    <OfferSheet title="Ưu đãi mua kèm">
      {content()}
      {isLoading && (
        <div className="absolute inset-0">
          <CentredSpinner />
        </div>
      )}
    </OfferSheet>
  )
}

interface ProductsBuyTogetherSelectionProps {
  offer: ProductsBuyTogether
  onChosen: (product: RewardCartProduct | undefined) => void
}

/**
 * Keeps no choice of its own. select sets isSelected and unreceived together, so ticking a product
 * clears the row for declining and the other way round. An offer that isn't enabled lists its
 * products faded, without that row.
 */
function ProductsBuyTogetherSelection({ offer, onChosen }: ProductsBuyTogetherSelectionProps) {
  const { condition, promotionTitle, promotionAvailableMsg, isEnabled, products, unreceived } = offer
  return (
    <div className="flex min-h-0 grow flex-col gap-16 overflow-y-auto overscroll-contain p-16">
      <ConditionCard condition={condition} className="border border-line bg-white p-8" />
      {isEnabled ? (
        <div>
          <h3 className="text-16 font-medium">{promotionTitle}</h3>
          <HtmlView html={promotionAvailableMsg} className="mt-4 text-body" />
        </div>
      ) : (
        <NoticeBar type="warning" title={promotionTitle} message={promotionAvailableMsg} />
      )}
      <fieldset className="flex min-w-0 flex-col divide-y divide-line">
        {products.map((product) => (
          <div key={product.id} className="py-12">
            <Choice
              type="single"
              isChosen={product.isSelected}
              isEnabled={isEnabled}
              onTap={() => onChosen(product)}
            >
              <ProductBuyTogetherItem product={product} isEnabled={isEnabled} />
            </Choice>
          </div>
        ))}
        {isEnabled && (
          <div className="py-12">
            <Choice type="single" isChosen={unreceived} onTap={() => onChosen(undefined)}>
              Tôi không muốn mua thêm
            </Choice>
          </div>
        )}
      </fieldset>
    </div>
  )
}

interface ProductBuyTogetherItemProps {
  product: RewardCartProduct
  isEnabled: boolean
}

/**
 * The struck-out price appears only if it is higher than what the buyer pays: 50.000 against
 * 39.000 shows both, 39.000 against 39.000 just one.
 */
const ProductBuyTogetherItem = ({ product, isEnabled }: ProductBuyTogetherItemProps) => (
  <span className={`flex min-w-0 grow items-center gap-12 ${isEnabled ? '' : 'opacity-50'}`}>
    <GroceryPicture url={product.image} width={64} height={64} fit="cover" className="shrink-0 rounded-4" />
    <span className="min-w-0 grow">
      <span className="line-clamp-2 text-body">{product.productName}</span>
      <span className="mt-4 flex items-baseline gap-8">
        <b className="text-16">{formatCurrencyD(product.subsidyPrice)}</b>
        {product.price > product.subsidyPrice && (
          <s className="text-12 text-faint">{formatCurrencyD(product.price)}</s>
        )}
      </span>
      {product.labelOrderCount && (
        <span className="block truncate text-12 text-muted">{product.labelOrderCount}</span>
      )}
    </span>
  </span>
)

/**
 * Without an image url img_chi1 is drawn, the picture that also stands for a failed load.
 */
const ProductBuyTogetherErrorInfo = ({ image, title, description }: ErrorInfo) => (
  <div role="alert" className="flex grow flex-col items-center justify-center px-16 text-center">
    {image ? (
      <GroceryPicture url={image} width={200} height={200} />
    ) : (
      <ZVResourceImage image="img_chi1" width={200} height={200} />
    )}
    <h3 className="mt-24 text-16 font-medium">{title}</h3>
    <HtmlView html={description} className="mt-8 text-muted" />
  </div>
)

const Footer = ({ label, onTap }: { label: string; onTap: () => void }) => (
  <div className="shrink-0 border-t border-line px-16 py-8">
    <WideButton label={label} onTap={onTap} />
  </div>
)
