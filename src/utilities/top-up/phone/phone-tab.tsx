import { useRef } from 'react'
import type { Order } from '@/common/payment/order'
import { useBannerPage } from '@/common/ui/frame/banner-page'
import { showToast } from '@/common/ui/toast/show-toast'
import { hideKeyboard } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import type { TabProps } from '../../base/frame/services'
import { PriceCard } from '../../base/price-list/price-card'
import { PriceGrid } from '../../base/price-list/price-grid'
import { FlashSaleBlock } from '../flash-sale-block'
import { isOnSale, type Offer } from '../offers'
import { TelcoTab } from '../telco-tab'
import { trackChoice } from '../track-telco'
import { usePurchase } from '../use-purchase'
import { useVisit } from '../use-visit'
import { askToConvert, convertedNumber } from './old-numbers'
import { PackGroups } from './pack-groups'
import { PhoneCard } from './phone-card'
import { isOldNumber } from './phone-numbers'
import { isData, PhoneTopUp } from './phone-top-up'
import { PostpaidGuide, PostpaidNote, RunningPackNote } from './provider-notes'

/** Credit or a pack of data for a mobile number. */
export function PhoneTab({ category, link }: TabProps) {
  const topUp = useOwnBloc(() => new PhoneTopUp(category, link))
  const { wish, repeatedId } = useBloc(topUp)
  useBloc(topUp.catalogue)
  useBloc(topUp.sale)
  useVisit(topUp, link)
  const { provider, offers, offer, priceError } = topUp.choice

  const page = useBannerPage()
  const card = useRef<HTMLDivElement>(null)
  const prices = useRef<HTMLElement>(null)
  // They may only be drawn by what has just happened.
  const showPrices = () => requestAnimationFrame(() => page?.scrollToPart(prices.current, 50))
  const showCard = () => page?.scrollToPart(card.current, 50)
  useSignal(topUp.emptied, showCard)

  const purchase = usePurchase(topUp, () => convertOldNumber(topUp))
  const pay = () => {
    hideKeyboard()
    purchase()
    const { isComplete, offer: chosen } = topUp.choice
    if (!isComplete) showCard()
    else if (!chosen) showPrices()
  }
  const repeat = (order: Order) => {
    topUp.repeat(order)
    pay()
  }
  const choose = (chosen: Offer) => {
    topUp.chooseOffer(chosen)
    const { number: phone, name: receiverName } = topUp.state
    if (provider) trackChoice({ category, provider, offer: chosen, phone, receiverName })
  }

  return (
    <TelcoTab
      category={category}
      catalogue={topUp.catalogue}
      load={() => topUp.load()}
      repeatedId={repeatedId}
      onRepeat={repeat}
      onPay={pay}
    >
      <div ref={card}>
        <PhoneCard topUp={topUp} onComplete={showPrices}>
          {isData(category) ? <RunningPackNote provider={provider} /> : <PostpaidNote provider={provider} />}
        </PhoneCard>
      </div>
      {!isData(category) && (
        <>
          <PostpaidGuide provider={provider} />
          <div className="-mx-12 -mt-12 empty:hidden">
            <FlashSaleBlock
              bloc={topUp.sale}
              provider={provider?.name ?? ''}
              isDimmed={topUp.state.number !== ''}
              selected={offer && isOnSale(offer) ? offer.productId : undefined}
              onTap={(item) => {
                if (!topUp.chooseOnSale(item))
                  showToast('Sản phẩm không cùng nhà mạng với số điện thoại đã nhập', { status: 'warning' })
              }}
            />
          </div>
        </>
      )}
      {provider && offers && (
        <PriceCard
          ref={prices}
          title={isData(category) ? 'Chọn gói Data' : 'Chọn mệnh giá'}
          error={offer ? '' : priceError}
        >
          {isData(category) ? (
            <PackGroups
              key={`${provider.id} ${repeatedId}`}
              provider={provider}
              selected={offer}
              wanted={wish?.productId ?? offer?.productId}
              onSelect={choose}
            />
          ) : (
            <PriceGrid
              prices={offers}
              selected={offer}
              badgeOf={(price) => (isOnSale(price) ? 'Flashsale' : undefined)}
              onSelect={choose}
            />
          )}
        </PriceCard>
      )}
    </TelcoTab>
  )
}

/** Credit reaches an old number by its new one alone. Answers whether the buyer may go on. */
async function convertOldNumber(topUp: PhoneTopUp): Promise<boolean> {
  const { number } = topUp.state
  if (!isOldNumber(number) || !topUp.chosen) return true
  const converted = convertedNumber(number)
  const isAgreed =
    converted !== undefined &&
    (await askToConvert(number, {
      yes: 'Đồng ý',
      no: 'Không đồng ý',
      image: 'assets/payment/danhba.png',
    }))
  if (isAgreed && converted) topUp.convertNumber(converted)
  else if (isAgreed === false) topUp.refusePrefix(number.slice(0, 4))
  return isAgreed === true
}
