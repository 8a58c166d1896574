import { obtainPathAfterTarget } from '@/platform/navigation/address'
import type { Service } from '../base/frame/services'
import { trackGoodsPurchase } from '../base/paying/track-goods-purchase'
import { PageView } from '../base/utility-pages'
import { SaleHome } from './home/sale-home'
import { BoughtProduct } from './product/bought-product'

export default {
  Tab: SaleHome,
  async open({ href, searchParams }, category) {
    const screen = searchParams.get('screen')
    if (screen === 'reward_list') return { page: <PageView page="saleWinners" args={{}} /> }
    if (screen === 'invite_friend_list') return { page: <PageView page="saleInviters" args={{}} /> }
    const slug = obtainPathAfterTarget(href, 'sodo-1k')
    if (!slug || !category) return undefined
    const args = { slug, category, inviteCode: searchParams.get('inviteCode') ?? '' }
    return { page: <PageView page="saleProduct" args={args} /> }
  },
  ResultInfo: BoughtProduct,
  onStatus: (order) => trackGoodsPurchase(order),
  placeAgain: false,
} satisfies Service
