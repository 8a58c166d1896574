/*
 * Shows the shop card full, bare and loading, the notice for an empty result, and buttons that
 * open the storefront pages. Cards take their data as props, while pages need a host and a
 * signed-in buyer, which withPhone sets up before it opens them.
 */
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { fakeHost } from '@/platform/host/fake-host'
import { openPage } from '@/storefront/base/storefront-pages'
import { Notice } from '@/storefront/base/ui/notice'
import { ShopCard } from '@/storefront/home/shop-card'
import { ShopCardLoading } from '@/storefront/home/shop-card-loading'
import location from '../../host/location'
import storefront from '../../host/storefront'
import { buyer } from '../../host-state'
import { SpecimenButton } from '../../specimen-button'

/**
 * The pictures and addresses are empty, to show the card without them. The promotion is a given
 * number, not worked out here: 14 fits the first product, where 1,250,000 against 1,450,000 is
 * about 13.8 percent off. The position in the price list serves as product id, '0' and '1'.
 */
const shop = {
  id: '1',
  name: 'Cửa hàng thực phẩm sạch và đặc sản vùng cao Nhà Mình',
  logo: '',
  rating: '4.9',
  distance: '1.2 km',
  url: '',
  isRatingShown: true,
  hasFreeDelivery: true,
  icons: [],
  vouchers: ['10', '25'].map((value) => ({ isPercent: true, value })),
  products: [1_250_000, 9000].map((finalPrice, place) => ({
    id: `${place}`,
    name: 'Sâm Ngọc Linh',
    image: '',
    price: 1_450_000,
    finalPrice,
    promotionPercent: 14,
    url: '',
  })),
}

const withPhone = (open: () => unknown, isRefused = false) => {
  // Spreading false adds nothing, so checkPermission is replaced only when isRefused is true; the
  // other geolocator answers stay.
  const phone = { ...location['/geolocator'], ...(isRefused && { checkPermission: 1 }) }
  // The changed geolocator comes last, since the spread of location carries the same key and would
  // otherwise win.
  fakeHost({ ...location, ...storefront, '/geolocator': phone })
  session.user.update(UserInfo.read(buyer))
  // Opening is passed in as a function so that it happens after the host and the user are in
  // place.
  open()
}

export default {
  Shops: (
    <div className="-mx-16 bg-surface py-16">
      <ShopCard shop={shop} />
      <ShopCard
        shop={{ ...shop, isRatingShown: false, hasFreeDelivery: false, vouchers: [], products: [] }}
      />
      <ShopCardLoading />
    </div>
  ),
  'Nothing near': (
    <Notice
      title="Không tìm thấy cửa hàng nào gần bạn"
      text="Thử tìm với địa chỉ khác bạn nhé."
      buttonLabel="Tìm với địa chỉ khác"
    />
  ),
  Pages: (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={() => withPhone(() => openPage('detectLocation', { category: '' }))}>
        Near the phone
      </SpecimenButton>
      <SpecimenButton onTap={() => withPhone(() => openPage('detectLocation', { category: '' }), true)}>
        Location refused
      </SpecimenButton>
      <SpecimenButton onTap={() => withPhone(() => openPage('search'))}>Search</SpecimenButton>
    </div>
  ),
}
