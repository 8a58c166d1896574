/*
 * Works out the rewards for the lines of a cart: one for a product that has an offer or a gift
 * card, and one for the whole cart. gift and buyTogether both start from the common fields of
 * reward and add products made by extra. Between calls only told is kept, which decides whether
 * the buyer hears of something new.
 */
import { formatCurrencyD } from '@/platform/format/money'
import type { JsonObject } from '@/platform/json/json-object'
import { readInt, readList, readMap, readText } from '@/platform/json/readers'
import { goodOf, rewardOf } from './goods'

/**
 * What the goods of a request bring: gifts for two units, a second product at half its price from 100.000đ on, and
 * another one for the whole cart.
 */
export function rewardsFor(asked: JsonObject) {
  const lines = readList(asked.products).map(readMap)
  // A line brings one reward at most: offers_info goes before a gift card, and of several cards
  // the first counts. An unknown product brings none.
  const ofProducts = lines.flatMap((line) => {
    const { offers_info, promotion_cards }: JsonObject = goodOf(line.product_id) ?? {}
    if (offers_info !== undefined) {
      const campaign = { id: readInt(readMap(offers_info).campaign_id), from: 100_000, extras: ofOneProduct }
      return [buyTogether(campaign, amountOf(line), asked)]
    }
    const card = readList(promotion_cards).map(readMap)[0]
    return card ? [gift(card, line, asked)] : []
  })
  const amount = lines.reduce((sum, line) => sum + amountOf(line), 0)
  // The sum of the whole cart is checked apart from the single lines, so one product can count
  // towards both rewards. An empty cart gets no rewards at all, not even a disabled one.
  const rewards = lines.length > 0 ? [...ofProducts, buyTogether(ofWholeCart, amount, asked)] : []
  const won = rewards.filter(({ is_enabled }) => is_enabled).map(({ config_id }) => config_id)
  // Has to be asked before told is replaced. As told holds just the latest rewards, one that is
  // lost and won again is news again, while the same cart sent twice brings the message once.
  const isNews = won.some((id) => !told.has(id))
  told = new Set(won)
  return {
    rewards,
    message_pop: isNews ? 'Bạn vừa nhận được ưu đãi mới trong giỏ hàng' : '',
    message_unreceive: '',
    configs: rewards.map(({ config_id }) => ({ config_id })),
  }
}

const ofOneProduct = ['Bánh quy bơ hộp 300g', 'Sữa tươi hộp 1 lít']

const ofWholeCart: Campaign = {
  id: 5000,
  from: 300_000,
  extras: ['Sô cô la đen thanh 100g', 'Trứng cút hộp 30 quả'],
}

const amountOf = (line: JsonObject) => readInt(line.price) * readInt(line.quantity)

/** The rewards that the buyer has heard of. */
let told = new Set<string>()

function gift(card: JsonObject, line: JsonObject, { list_selected, list_unreceived }: JsonObject) {
  // Stays within 4000 to 4999, below the 5000 of the whole cart: product 9123 gets 4123.
  const campaign_id = 4000 + (readInt(line.product_id) % 1000)
  const isDeclined = readList(list_unreceived).map(readInt).includes(campaign_id)
  // A gift is taken unless it was declined, and being in list_selected outweighs being in
  // list_unreceived.
  const isChosen = readList(list_selected).map(readInt).includes(campaign_id) || !isDeclined
  const is_enabled = readInt(line.quantity) >= 2
  return {
    ...reward(1, campaign_id, is_enabled, readText(card.short_description)),
    unreceived: false,
    products: [
      {
        ...extra(campaign_id, 'Chanh vàng túi 200g'),
        subsidy_price: 0,
        is_enabled,
        is_selected: is_enabled && isChosen,
      },
    ],
  }
}

interface Campaign {
  id: number
  /** What the products have to cost. */
  from: number
  /** The names of products. */
  extras: readonly string[]
}

function buyTogether(campaign: Campaign, amount: number, { promotion_product_selected }: JsonObject) {
  const { id: campaign_id, from, extras } = campaign
  const condition = `Mua từ ${formatCurrencyD(from)}, chọn thêm 1 món giảm 50%`
  const choice = readList(promotion_product_selected)
    .map(readMap)
    .find((one) => readInt(one.campaign_id) === campaign_id)
  const chosen = readText(readList(choice?.product_id_selected)[0])
  // Reaching the amount exactly is enough. With 280_000 in the cart, the reward from 300_000 stays
  // disabled and its text asks for 20_000 more.
  const is_enabled = amount >= from
  const products = extras.map((name) => extra(campaign_id, name))
  // reward sets an empty recommend_html, so the fields below have to come after it. unreceived is
  // true only if the request names this campaign but picks no product, which differs from not
  // naming it. Unlike in gift, is_selected doesn't depend on is_enabled.
  return {
    ...reward(3, campaign_id, is_enabled, condition),
    recommend_html: is_enabled
      ? 'Chọn <b>1 món giảm 50%</b>'
      : `Mua thêm <b>${formatCurrencyD(from - amount)}</b> để chọn 1 món giảm 50%`,
    campaign_description: `<ul><li>${condition}.</li><li>Áp dụng một lần cho mỗi đơn hàng.</li><li>Xem <a href="/grelby/tin-tuc/khuyen-mai">các chương trình khác</a>.</li></ul>`,
    unreceived: choice !== undefined && chosen === '',
    products: products.map((product) => ({
      ...product,
      is_enabled,
      is_selected: product.product_id === chosen,
    })),
  }
}

const reward = (type: number, campaign_id: number, is_enabled: boolean, text: string) => ({
  type,
  campaign_id,
  config_id: `config-${campaign_id}`,
  is_enabled,
  title: type === 3 ? 'Ưu đãi mua kèm' : 'Quà tặng',
  message_html: is_enabled ? `Đã đủ điều kiện: <b>${text}</b>` : text,
  promotion_title: text,
  promotion_available_msg: is_enabled ? 'Chọn ưu đãi của bạn' : 'Mua thêm để nhận ưu đãi',
  recommend_html: '',
  condition: { title: 'Điều kiện', content: `${text}. Áp dụng một lần cho mỗi đơn hàng.` },
  is_multiple_choice: false,
  enable_msg: 'Nhận ưu đãi',
  received_product_title: 'Tặng <b>1 túi chanh vàng</b> 200g',
})

/**
 * The subsidy price is half by default, and gift sets it to 0 afterwards. The short name is the
 * first three words: 'Bánh quy bơ hộp 300g' gives 'Bánh quy bơ'.
 */
function extra(campaign_id: number, product_name: string) {
  const { product_id, image, final_price } = rewardOf(campaign_id, product_name)
  const price = Number(final_price)
  return {
    campaign_id,
    product_id,
    product_name,
    product_name_short: product_name.split(' ').slice(0, 3).join(' '),
    image,
    price,
    subsidy_price: price / 2,
    quantity: 1,
    remaining_quantity: 20,
    label_order_count: 'Đã bán 1.200',
  }
}
