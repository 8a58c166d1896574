import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react'
import { openAddressPage } from '@/address/base/address-pages'
import { getBannerLink } from '@/common/help/get-banner-link'
import { SuggestBanner } from '@/common/help/suggest-banner'
import { SuggestBannerModel } from '@/common/help/suggest-banner-model'
import { PreferentialList } from '@/common/redeem/preferential-list'
import { checkAndDo } from '@/common/session/check-and-do'
import { useTirselUser } from '@/common/session/use-tirsel-user'
import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'
import { useBackOrExit } from '@/common/ui/frame/back-button'
import { Stepper } from '@/common/ui/input/stepper'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { Icon } from '@/common/ui/media/icon'
import { ImageEx } from '@/common/ui/media/image-ex'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { router } from '@/platform/navigation/router'
import { useIsActive } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import type { Category } from '../../base/catalogue/category'
import { linkTo } from '../../base/frame/addresses'
import { confirm } from '../../base/frame/checkout'
import type { TabProps } from '../../base/frame/services'
import { askPermissionLocationGas } from '../../base/location/location-request'
import { openPage } from '../../base/utility-pages'
import { unknownPlace } from '../address/unknown-place'
import { fetchProduct } from '../delivery-api'
import { DeliveryAddress, type DeliveryConfig, type Gift, type Product } from '../delivery-records'
import { deliveryCheckout } from '../order/delivery-checkout'
import { deliveryOrder } from '../order/delivery-order'
import { chooseGift } from '../order/gift-sheet'
import { type Sort, sortOf } from '../sort'
import { trackChoice, trackHome, trackNewAddress, trackOrder } from '../track-deliveries'
import { BuyAgain } from './buy-again'
import { DeliveryHome, mostOf } from './delivery-home'
import { ProductCard } from './product-card'
import { sampleProducts } from './sample-products'

/** Gas or water for buyers with a linked wallet. */
export function HomeTab({ category, link: { href }, isCurrent }: TabProps) {
  const { userStatus } = useTirselUser()
  const sort = sortOf(category.id)
  useEffect(() => trackHome(category, new URL(href)), [category, href])
  if (userStatus === 'Linked') return <Home sort={sort} category={category} isCurrent={isCurrent} />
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
  isCurrent: boolean
}

function Home({ sort, category, isCurrent }: HomeProps) {
  const home = useOwnBloc(() => new DeliveryHome(sort))
  const state = useBloc(home)
  const leave = useBackOrExit()
  // A tab beside the one on show would ask for an address out of nowhere.
  const isOpened = useRef(false)
  useEffect(() => {
    if (!isCurrent || isOpened.current) return
    isOpened.current = true
    void home.load()
  }, [home, isCurrent])

  const { config, address, products, chosen, quantity, status } = state
  const writeAddress = async (address?: DeliveryAddress) => {
    const result = await openPage('deliveryAddressForm', { sort, ...(address && { address }) })
    if (!result) return
    if ('deletedId' in result) return home.startOver()
    void home.deliverTo(result.saved)
    void home.refresh()
  }
  const askForAddress = async (what: 'address' | 'place') => {
    const isPlace = what === 'place'
    const isRefused = await showBilvoDialog({
      ...(isPlace
        ? unknownPlace
        : { title: config?.texts?.popupTitle ?? '', content: config?.texts?.popupContent ?? '' }),
      leftButtonBuilder: { buttonText: 'Đóng' },
      rightButtonBuilder: { buttonText: isPlace ? 'Xem vị trí' : 'Tiếp tục' },
    })
    if (isRefused) return leave()
    // Who went back stays here; the address's own row leads on.
    if (isRefused === undefined) return
    if (isPlace) return writeAddress(home.state.address)
    await askPermissionLocationGas((isGranted) => (isGranted ? void writeAddress() : leave()))
  }
  // The buyer is asked where they see why: not on another tab or page that they have gone to meanwhile.
  const [needed, setNeeded] = useState<'address' | 'place'>()
  useSignal(home.addressNeeded, setNeeded)
  const isOnShow = useIsActive() && isCurrent
  const ask = useEffectEvent(askForAddress)
  useEffect(() => {
    if (!needed || !isOnShow) return
    setNeeded(undefined)
    if (!home.state.products) void ask(needed)
  }, [home, needed, isOnShow])

  const changeAddress = useOneAtATime(async () => {
    if (!address) return writeAddress()
    const answer = await openAddressPage('ListAddress', {})
    if (!answer) return
    const { customerAddress, lat, long } = answer
    const other = DeliveryAddress.read({
      ...customerAddress,
      ...{ city_id: customerAddress.cityId, district_id: customerAddress.districtId },
      ...{ ward_id: customerAddress.wardId, address_id: customerAddress.addressId },
      ...{ first_name: customerAddress.firstName, last_name: customerAddress.lastName },
      ...{ full_address: customerAddress.fullAddress, phone: customerAddress.telephone },
      ...{ latitude: lat || undefined, longitude: long || undefined, type: customerAddress.addressTypeId },
    })
    trackNewAddress(sort, other)
    // Another address may be chosen before its products are there.
    void home.deliverTo(other)
  })

  const order = async (
    product: Product,
    address: DeliveryAddress,
    quantity: number,
    { hasGifts = product.hasGifts } = {},
  ) => {
    let gift: Gift | undefined
    if (hasGifts) {
      const { latitude = 0, longitude = 0 } = address
      gift = await chooseGift({
        product,
        quantity: sort.hasQuantity ? quantity : 1,
        note: config?.texts?.giftNote ?? '',
        load: () => fetchProduct(sort, product.sku, { latitude, longitude }),
      })
      if (!gift) return
    } else if (!product.hasGifts && product.discount > 0) gift = product.discountDetail
    const made = deliveryOrder({ sort, category, config, product, address, quantity, gift })
    trackOrder(made)
    await confirm(deliveryCheckout(made))
    void home.refresh()
  }
  const buy = useOneAtATime(async () => {
    const product = home.toOrder()
    if (!product || !address) return
    let isLinked = false
    await checkAndDo(() => {
      isLinked = true
    }, category.id)
    if (isLinked) await order(product, address, quantity)
  })

  if (!config && status !== 'ready') {
    if (status === 'loading') return <Waiting />
    return (
      <div className="flex min-h-360 grow flex-col justify-center bg-white">
        <ErrorLoadingPage onRetry={() => void home.load()} />
      </div>
    )
  }
  const isBuyable = config?.buyable !== false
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
            onOrder={(product, address, quantity) =>
              order(product, address, quantity, { hasGifts: product.hasGifts && sort.hasGiftsAgain })
            }
          />
        )}
        <AddressRow address={address} onTap={() => void changeAddress()} />
        <PromotionBanner sort={sort} banner={config?.texts?.banner} />
        {!isBuyable ? (
          <Empty
            picture={config?.texts?.notBuyablePicture}
            label={
              config?.texts?.notBuyableLabel ??
              'Mỗi khách hàng chỉ được đặt một bình gas một ngày.\nQuý khách vui lòng trở lại vào ngày mai'
            }
          />
        ) : status === 'loading' ? (
          <div className="h-300 bg-white">
            <CentredSpinner />
          </div>
        ) : status === 'failed' ? (
          <div className="h-300 bg-white">
            <ErrorLoadingPage onRetry={() => void home.load()} />
          </div>
        ) : shown.length === 0 ? (
          <Empty
            picture={config?.texts?.emptyPicture}
            label={config?.texts?.emptyLabel ?? 'Khu vực của bạn hiện chưa được hỗ trợ'}
          />
        ) : (
          <section inert={!products} className="flex flex-col gap-8 bg-white p-16">
            <h2 className="font-bold text-16">Chọn sản phẩm</h2>
            {state.lacksChoice && (
              <p role="alert" className="text-brand">
                Vui lòng chọn sản phẩm
              </p>
            )}
            {shown.map((product) => (
              <ProductCard
                key={product.sku}
                product={product}
                isChosen={chosen?.sku === product.sku}
                onTap={() => {
                  home.choose(product)
                  trackChoice(sort, product, config?.texts?.supplier ?? '', address)
                }}
              />
            ))}
          </section>
        )}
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
          <BottomButton label="Mua ngay" onTap={products && (() => void buy())} />
        </div>
      )}
    </>
  )
}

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

type Banner = NonNullable<DeliveryConfig['texts']>['banner']

function PromotionBanner({ sort, banner }: { sort: Sort; banner: Banner }) {
  if (!banner?.picture) return null
  const open = () => {
    const link = getBannerLink(
      SuggestBannerModel.make({
        link: banner.link ?? '',
        deeplink: linkTo(`tien-ich/${sort.path}`),
        actionText: sort.bannerAction,
      }),
    )
    if (link) void router.show(link)
  }
  return (
    <button type="button" onClick={open} className="mb-8 block w-full">
      <ImageEx url={banner.picture} alt={sort.bannerAction} className="w-full" />
    </button>
  )
}

const Empty = ({ picture, label }: { picture: string | undefined; label: string }) => (
  <div className="pb-16 text-center">
    <ImageEx url={picture || 'assets/gas/gas_empty_background.png'} className="w-full" />
    <p className="whitespace-pre-line px-16 font-bold">{label}</p>
  </div>
)

interface InvitationProps {
  sort: Sort
  category: Category
  isSignedIn: boolean
}

const Invitation = ({ sort, category, isSignedIn }: InvitationProps): ReactNode => (
  <>
    <div className="grow bg-white p-16 text-14 text-utility-ink">
      <ImageEx url="assets/gas/bg_login_verify.png" className="mb-16 aspect-2/1 w-full" />
      <h2 className="mb-12 font-bold text-20">
        {isSignedIn ? 'Liên kết ngay' : 'Đăng nhập ngay'} - {sort.invitation}
      </h2>
      <p className="mb-8">Để đặt {sort.category === 'gas' ? 'gas' : 'nước'} trên Zorvo bạn chỉ cần:</p>
      <ul className="flex list-disc flex-col gap-8 pl-20 font-bold">
        <li>Đăng nhập tài khoản Zorvo</li>
        <li>Xác thực số điện thoại</li>
        <li>Liên kết ví Tirsel</li>
        <li>Điền vị trí giao hàng</li>
      </ul>
    </div>
    <div className="sticky bottom-0 z-1">
      <BottomButton
        label={isSignedIn ? 'Xác thực' : 'Đăng nhập'}
        onTap={() => void checkAndDo(undefined, category.id)}
      />
    </div>
  </>
)
