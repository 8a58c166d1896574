import { useRef } from 'react'
import { showZenDeskScreen } from '@/common/help/zen-desk-screen'
import type { Order } from '@/common/payment/order'
import { useBannerPage } from '@/common/ui/frame/banner-page'
import { Stepper } from '@/common/ui/input/stepper'
import { BaseCard } from '@/common/ui/kit/base-card'
import { ImageEx } from '@/common/ui/media/image-ex'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import type { TabProps } from '../../base/frame/services'
import { PriceCard } from '../../base/price-list/price-card'
import { PriceGrid } from '../../base/price-list/price-grid'
import type { Provider } from '../../base/price-list/price-list'
import { FlashSaleBlock } from '../flash-sale-block'
import { mostCards } from '../link-wishes'
import { isOnSale } from '../offers'
import { TelcoTab } from '../telco-tab'
import { trackChoice } from '../track-telco'
import { usePurchase } from '../use-purchase'
import { useVisit } from '../use-visit'
import { CardPurchase } from './card-purchase'

/** Cards with a code, for credit or for data. */
export function CardTab({ category, link }: TabProps) {
  const purchase = useOwnBloc(() => new CardPurchase(category, link))
  const { helpLink, missing, repeatedId } = useBloc(purchase)
  const { providers, warning } = useBloc(purchase.catalogue)
  useBloc(purchase.sale)
  useVisit(purchase, link)
  const { provider, offers, offer, quantity, priceError } = purchase.choice

  const page = useBannerPage()
  const operators = useRef<HTMLDivElement>(null)
  const prices = useRef<HTMLElement>(null)
  // They may only be drawn by what has just happened.
  const showPrices = () => requestAnimationFrame(() => page?.scrollToPart(prices.current, 50))
  const payChosen = usePurchase(purchase)
  const pay = () => {
    payChosen()
    const { provider: present, offer: chosen } = purchase.choice
    if (!present) page?.scrollToPart(operators.current, 50)
    else if (!chosen) showPrices()
  }
  const repeat = (order: Order) => {
    purchase.repeat(order)
    pay()
  }
  const track = () => {
    if (purchase.chosen) trackChoice(purchase.chosen)
  }

  return (
    <TelcoTab
      category={category}
      catalogue={purchase.catalogue}
      load={() => purchase.load()}
      repeatedId={repeatedId}
      onRepeat={repeat}
      onPay={pay}
    >
      <div ref={operators}>
        <BaseCard className="p-12 text-14 text-utility-ink">
          <div className="mb-12 flex justify-between">
            <h2 className="font-bold">Chọn nhà mạng</h2>
            {helpLink && (
              <button
                type="button"
                onClick={() => void showZenDeskScreen(helpLink)}
                className="-m-8 p-8 text-info"
              >
                Hướng dẫn ›
              </button>
            )}
          </div>
          {missing === 'provider' && (
            <p role="alert" className="-mt-4 mb-8 text-12 text-primary">
              Bạn chưa chọn nhà mạng
            </p>
          )}
          <ul className="grid grid-cols-5 gap-8">
            {providers.map((one) => (
              <li key={one.id}>
                <ProviderTile
                  provider={one}
                  isSelected={one === provider}
                  onTap={() => {
                    purchase.chooseProvider(one)
                    showPrices()
                  }}
                />
              </li>
            ))}
          </ul>
        </BaseCard>
      </div>
      <div className="-mx-12 -mt-12 empty:hidden">
        <FlashSaleBlock
          bloc={purchase.sale}
          provider={provider?.name ?? ''}
          selected={offer && isOnSale(offer) ? offer.productId : undefined}
          onTap={(item) => {
            purchase.chooseOnSale(item)
            track()
          }}
        />
      </div>
      {provider && (
        <PriceCard ref={prices} error={offer ? '' : priceError}>
          <PriceGrid
            prices={offers}
            selected={offer}
            badgeOf={(price) => (isOnSale(price) ? 'Flashsale' : undefined)}
            hasDescription={category.id === 'data-card'}
            onSelect={(chosen) => {
              purchase.chooseOffer(chosen)
              track()
            }}
          />
        </PriceCard>
      )}
      {offer && (
        <BaseCard className="p-12 text-14 text-utility-ink">
          <div className="flex items-center justify-between gap-12">
            <div>
              <h2 className="font-bold">Số lượng thẻ</h2>
              {warning && <p className="text-12 text-primary">{warning}</p>}
            </div>
            <Stepper
              value={quantity}
              min={1}
              max={isOnSale(offer) ? 1 : mostCards}
              onStep={(isMore) => {
                purchase.changeQuantity(isMore ? 1 : -1)
                track()
              }}
            />
          </div>
          {isOnSale(offer) && (
            <p className="mt-8 text-12 text-primary">Bạn chỉ được mua 1 sản phẩm Flash Sale</p>
          )}
        </BaseCard>
      )}
    </TelcoTab>
  )
}

interface ProviderTileProps {
  provider: Provider
  isSelected: boolean
  onTap: () => void
}

const ProviderTile = ({
  provider: { name, logoUrl, promoRate, promoString },
  isSelected,
  onTap,
}: ProviderTileProps) => (
  <button
    type="button"
    aria-label={name}
    aria-pressed={isSelected}
    onClick={onTap}
    className="relative grid aspect-square min-h-0 w-full grid-rows-1 rounded-4 border border-line-strong bg-white p-6 aria-pressed:border-brand"
  >
    <ImageEx url={logoUrl} className="size-full" />
    {promoRate > 0 && (
      <span className="absolute -top-4 -right-2 rounded-4 bg-brand px-4 text-10 text-white leading-16">
        {promoString}
      </span>
    )}
  </button>
)
