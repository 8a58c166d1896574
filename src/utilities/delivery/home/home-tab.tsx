/*
 * Decides by the state of the wallet what a delivery tab shows: the home for a linked one, a
 * spinner while the state is still empty, and an invitation otherwise. The home is drawn from one
 * `DeliveryHome`, which starts from the wish in the link; the address row, the past orders, the
 * product choice and the stepper all act on it and are drawn anew from its state. It loads when
 * the tab is first the current one, and a question about the address waits until the page is in
 * view.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { SuggestBanner } from '@/common/help/suggest-banner'
import { PreferentialList } from '@/common/redeem/preferential-list'
import { useTirselUser } from '@/common/session/use-tirsel-user'
import { useBackOrExit } from '@/common/ui/frame/back-button'
import { useBannerPage } from '@/common/ui/frame/banner-page'
import { Stepper } from '@/common/ui/input/stepper'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { Icon } from '@/common/ui/media/icon'
import { ImageEx } from '@/common/ui/media/image-ex'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { useIsActive } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import type { Category } from '../../base/catalogue/category'
import type { TabProps } from '../../base/frame/services'
import type { DeliveryAddress } from '../delivery-records'
import { type Sort, sortOf } from '../sort'
import { trackDeliveryHome } from '../track-deliveries'
import { BuyAgain } from './buy-again'
import { askForAddress, chooseAddress } from './choose-address'
import { DeliveryHome, mostOf, type NeededOfAddress } from './delivery-home'
import { wishIn } from './delivery-wish'
import { Invitation } from './invitation'
import { buyChosen, orderProduct } from './order-product'
import { ProductChoice } from './product-choice'
import { PromotionBanner } from './promotion-banner'
import { sampleProducts } from './sample-products'

/** Gas or water for buyers with a linked wallet. */
export function HomeTab({ category, link, isCurrent }: TabProps) {
  const { href } = link
  const { userStatus } = useTirselUser()
  const sort = sortOf(category.id)
  // Depends on the text of the link, as a new URL object with the same address would otherwise be
  // tracked again. It runs whatever the wallet's state, so invitations count as well.
  useEffect(() => void trackDeliveryHome(category, new URL(href)), [category, href])
  if (userStatus === 'Linked')
    return <Home sort={sort} category={category} link={link} isCurrent={isCurrent} />
  if (userStatus === 'Empty') return <Waiting />
  return <Invitation sort={sort} category={category} isSignedIn={userStatus === 'NotLinked'} />
}

const Waiting = () => (
  <div className="min-h-360 grow bg-white">
    <CentredSpinner />
  </div>
)

interface HomeProps {
  sort: Sort
  category: Category
  link: URL
  isCurrent: boolean
}

function Home({ sort, category, link, isCurrent }: HomeProps) {
  // A link with diachi=42, sp=X and sl=3 starts with address 42 wanted, X chosen and a quantity of
  // 3. Once the products are loaded, X may turn out not to be sold there and the quantity may be
  // cut.
  const home = useOwnBloc(() => new DeliveryHome(sort, wishIn(link)))
  const { config, address, products, chosen, quantity, status } = useBloc(home)
  // A tab beside the one on show would ask for an address out of nowhere.
  const isOpened = useRef(false)
  // Loads once, when the tab first becomes current. The ref remembers this without another render,
  // so switching tabs back and forth doesn't load again.
  useEffect(() => {
    if (!isCurrent || isOpened.current) return
    isOpened.current = true
    void home.load()
  }, [home, isCurrent])
  // Both conditions are needed: the page may be covered by another one, or this tab may stand
  // beside the one on show.
  useAddressQuestion(home, useIsActive() && isCurrent)

  const page = useBannerPage()
  const choices = useRef<HTMLElement>(null)
  const changeAddress = useOneAtATime(() => chooseAddress(home))
  const buy = useOneAtATime(async () => {
    // Without a choice `toOrder` also sets `lacksChoice`, so scrolling to the products takes the
    // buyer to where one is needed.
    const product = home.toOrder()
    if (product) await buyChosen(home, category, product)
    else page?.scrollToPart(choices.current, 50)
  })

  // Spinner and error take the whole tab only until there is a configuration. If products fail to
  // load later, the rest stays, and the buyer can still change the address.
  if (!config && status !== 'ready') {
    if (status === 'loading') return <Waiting />
    return (
      <div className="flex min-h-360 grow flex-col justify-center bg-white">
        <ErrorLoadingPage onRetry={() => void home.load()} />
      </div>
    )
  }
  // Only an explicit false stops the buying; a configuration that says nothing allows it.
  const isBuyable = config?.buyable !== false
  // Samples stand in when the home is ready but has no products, which is when an address or its
  // place is missing. An empty list from the server stays empty, and while another address loads
  // the earlier products remain.
  const shown = products ?? (status === 'ready' ? sampleProducts(sort) : [])
  return (
    <>
      <div className="grow text-14 text-utility-ink">
        {isBuyable && (
          <BuyAgain
            sort={sort}
            config={config}
            onAddress={(address) => void home.deliverTo(address)}
            onAddressesChanged={() => void home.refresh()}
            onOrder={(product, address, quantity) => {
              // Gifts are offered for a repeated order only if the product has some and the sort
              // allows them again.
              const hasGifts = product.hasGifts && sort.hasGiftsAgain
              return orderProduct(home, category, { product, address, quantity, hasGifts })
            }}
          />
        )}
        <AddressRow address={address} onTap={changeAddress} />
        <PromotionBanner sort={sort} banner={config?.texts?.banner} />
        <ProductChoice home={home} shown={shown} ref={choices} />
        <PreferentialList category={sort.category} hasGraySpacing className="bg-white pb-8" />
        <SuggestBanner category="sodo-1k" position="category" />
      </div>
      {isBuyable && shown.length > 0 && status === 'ready' && (
        <div className="sticky bottom-0 z-1">
          {sort.hasQuantity && chosen && (
            <div className="flex items-center justify-between border-line border-t bg-white px-16 py-8 text-14">
              Chọn số lượng bình
              <Stepper
                value={quantity}
                min={1}
                max={mostOf(chosen)}
                onStep={(isIncrease) => home.step(isIncrease)}
              />
            </div>
          )}
          <BottomButton label="Mua ngay" onTap={products && buy} />
        </div>
      )}
    </>
  )
}

/** Asks for a missing address where the buyer sees why: not on another tab or page that they have gone to meanwhile. */
function useAddressQuestion(home: DeliveryHome, isOnShow: boolean): void {
  const leave = useBackOrExit()
  // The signal comes once, perhaps while the tab is out of sight, so what it asked for is kept
  // here until the buyer is back.
  const [needed, setNeeded] = useState<NeededOfAddress>()
  useSignal(home.addressNeeded, setNeeded)
  // As an effect event it sees the current `home` and `leave`, without a change of `leave` running
  // the effect again.
  const ask = useEffectEvent((needed: NeededOfAddress) => void askForAddress(home, needed, leave))
  useEffect(() => {
    if (!needed || !isOnShow) return
    // Cleared before asking, so that coming back to the page doesn't repeat the question, and so
    // that the same need can be noticed when it arises again.
    setNeeded(undefined)
    // The home drops its products whenever it needs something. If there are some now, a later
    // delivery has succeeded and the question is out of date.
    if (!home.state.products) ask(needed)
  }, [home, needed, isOnShow])
}

/**
 * Stays tappable without an address, so a buyer who closed the question can still get to the
 * address form from here.
 */
const AddressRow = ({ address, onTap }: { address: DeliveryAddress | undefined; onTap: () => void }) => (
  <button type="button" onClick={onTap} className="mb-8 block w-full bg-white p-16 text-left">
    <span className="flex justify-between font-bold">
      Giao đến
      <Icon name="chevronDown" className="size-20 -rotate-90 text-muted" />
    </span>
    {address?.fullAddress && (
      <span className="mt-8 flex items-center gap-8">
        <ImageEx url="assets/gas/gas_map_location.png" width={16} height={16} />
        <span className="truncate">{address.fullAddress}</span>
      </span>
    )}
  </button>
)
