/*
 * Draws the shop page's header in the states it passes through: loaded, loading and failed, each
 * with or without information kept from before. Each example gets its own shop, has a partial
 * state merged into it and provides it to the header, so no state is shared between examples.
 */
import { Shop, type ShopState } from '@/events/shop/base/shop'
import { ShopDetails, ShopInfo } from '@/events/shop/base/shop-info'
import { ShopHeader } from '@/events/shop/page/shop-header'
import { Provide } from '@/platform/state/provide'
import { emoji } from '../../pictures'

const info = ShopInfo.make({
  merchantId: '1',
  name: 'Gốm Nhà Mơ',
  logo: emoji('teapot', { background: '#fef2f2' }),
  cover: emoji('rainbow', { background: '#9cc9f0', width: 750, height: 322 }),
  followers: 12_560,
  rating: 4.5,
  level: 5,
  onlineStatus: 'online',
})

/**
 * Members given here win over the sample shop, which fills in the rest.
 */
const told = (members: Partial<ShopInfo>): Partial<ShopState> => ({
  details: ShopDetails.make({ info: { ...info, ...members } }),
})

function header(state: Partial<ShopState>) {
  const shop = new Shop({ key: 'nha-mo', isMerchantId: false, tabType: '', ref: '', trackId: '' })
  // Merging over the blank state leaves unnamed fields at their initial values, so an empty object
  // shows the untouched shop.
  shop.update((blank) => ({ ...blank, ...state }))
  return (
    <Provide blocs={[shop]}>
      <ShopHeader />
    </Provide>
  )
}

export default {
  'A shop that the buyer follows': header({ ...told({}), isFollowing: true }),
  'A new shop with a long name': header(
    told({
      name: 'Nhà Mơ – đồ gốm và vải thủ công cho gia đình',
      logo: '',
      cover: '',
      followers: 0,
      rating: 0,
      onlineStatus: '',
    }),
  ),
  'While a known shop is being loaded': header({ keptInfo: info }),
  'While another is being loaded': header({}),
  'A known shop that couldn’t be loaded': header({ keptInfo: info, hasNoDetails: true }),
  'Another that couldn’t be loaded': header({ hasNoDetails: true }),
}
