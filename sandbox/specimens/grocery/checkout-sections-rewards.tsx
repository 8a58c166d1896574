/*
 * Shows the rewards of a checkout with made-up offers and prints what the bloc announces when
 * something is added. The sample answer is built from campaign and gift, read once into info, and
 * loaded into a bloc that Rewards owns. CheckoutReward finds that bloc through Provide, while the
 * button hands the same bloc to the product selection, so both work on one state.
 */
import { useState } from 'react'
import { CheckoutRewardInfo } from '@/grocery/base/orders/reward-records'
import { CheckoutReward } from '@/grocery/checkout/rewards/checkout-reward'
import { CheckoutRewardBloc } from '@/grocery/checkout/rewards/checkout-reward-bloc'
import { showPromotionProductSelection } from '@/grocery/checkout/rewards/show-promotion-product-selection'
import { Provide } from '@/platform/state/provide'
import { useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { findGoods } from '../../answers/grocery/goods'
import { emoji } from '../../pictures'

/**
 * Each product costs half its price, rounded to a whole number: '25001' gives 12500.5 and so
 * 12501. The id is repeated on each product, and only the first has a stock message. What is in
 * more is spread last, so campaign 6 can replace is_enabled with false.
 */
const campaign = (id: number, search: string, more: object = {}) => ({
  type: '3',
  campaign_id: id,
  is_enabled: true,
  icon: emoji('wrapped-gift'),
  promotion_label: '<b>Mua kèm giá tốt</b>',
  short_description: 'Mua thêm 1 sản phẩm với giá <strong>giảm 50%</strong>',
  message_suggest: 'Chọn 1 sản phẩm <b>giảm 50%</b> cho đơn này',
  campaign_label: 'Điều kiện chương trình',
  campaign_description: '<ul><li>Mỗi đơn một sản phẩm</li><li>Đơn từ 100.000đ</li></ul>',
  products: findGoods(search).map(({ product_id, product_name, image, price }, index) => ({
    product_id,
    product_name,
    image,
    price,
    final_price: Math.round(Number(price) / 2),
    campaign_id: id,
    promotion_label: '-50%',
    message_stock: index === 0 ? 'Chỉ còn 3' : '',
  })),
  ...more,
})

/**
 * No is_enabled is set here, so the gift with the warning goes without one unless more brings it.
 */
const gift = (more: object) => ({
  type: '1',
  icon: emoji('wrapped-gift'),
  promotion_label: 'Quà tặng',
  short_description: 'Tặng 1 hộp sữa cho đơn từ <strong>300.000đ</strong>',
  campaign_label: 'Điều kiện',
  campaign_description: 'Đơn có ít nhất 2 sản phẩm từ sữa.',
  products: [{ image: emoji('glass-of-milk', { background: '#e7effe' }) }],
  ...more,
})

const info = CheckoutRewardInfo.read({
  title: 'Ưu đãi của đơn hàng',
  see_more: 'Xem tất cả',
  list_message_suggest: [
    { message: 'Thêm <b>20.000đ</b> để miễn phí giao hàng', icon: emoji('delivery-truck') },
  ],
  rewards: [
    campaign(5, 'hộp'),
    campaign(6, 'Trứng', { is_enabled: false, warning: 'Đơn hàng chưa đủ 500.000đ' }),
    gift({ is_enabled: true }),
    gift({ warning: 'Thêm 45.000đ để nhận quà', message_suggest: 'Thêm <b>45.000đ</b> để nhận 1 hộp sữa' }),
  ],
})

function Rewards() {
  // The offers are loaded before the bloc is handed out, so CheckoutReward never renders with a
  // bloc that hasn't been given them.
  const rewards = useOwnBloc(() => {
    const bloc = new CheckoutRewardBloc()
    bloc.load(info, [])
    return bloc
  })
  const [sent, setSent] = useState<unknown>()
  // Until the signal first fires, sent is undefined; JSON.stringify then gives undefined and only
  // the label buy_a_give_b shows.
  useSignal(rewards.added, setSent)
  // The 5 in the button is the id of the first campaign in info, so the two must change together.
  return (
    <Provide blocs={[rewards]}>
      <div className="-mx-16">
        <CheckoutReward />
      </div>
      <button type="button" onClick={() => showPromotionProductSelection(rewards, 5)} className="text-info">
        Đổi sản phẩm mua kèm
      </button>
      <code className="block text-12">buy_a_give_b: {JSON.stringify(sent)}</code>
    </Provide>
  )
}

export default { 'CheckoutReward, and what is confirmed': <Rewards /> }
