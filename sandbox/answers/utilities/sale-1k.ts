/*
 * Serves a sale of goods at 1,000 each: the products on sale and to come, past winners, the
 * ranking of invitations and the buyer's own campaigns. The last three share one pager, which
 * makes up sale days and asks its caller for the rows of each day. Those rows borrow name, slug
 * and picture from the products on sale. goods is called by payment.ts when an order is placed and
 * adds the sale's details to it.
 */
import { HttpResponse, http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { emoji } from '../../pictures'

const good = (data: unknown) => HttpResponse.json({ error: { status: 1 }, data })

/**
 * The original price grows with the id, so product 1 shows 1,500,000 and product 3 shows
 * 1,520,000. Fields in more win over the defaults, which is how a product becomes not buyable or
 * nearly out of time.
 */
const product = (id: number, name: string, picture: string, more: JsonObject = {}): JsonObject => ({
  id,
  name,
  slug: `san-pham-${id}`,
  imageUrl: emoji(picture, { width: 300, background: '#FFF3E0' }),
  originalPrice: 1_490_000 + id * 10_000,
  priceOut: 1000,
  category: { id: 5, name: 'Điện tử' },
  content: '<p>Mỗi lần mua là một <b>phiếu vận may</b>.</p>',
  campaignStatus: 2,
  buyable: true,
  remainTime: 5400,
  showInviteBlock: true,
  inviteId: '880012',
  inviteZendeskLink: 'https://help.zorvo.example/vi/articles/115012-moi-ban',
  invitedTicket: 3,
  ...more,
})

/**
 * The position in this array matters: facts picks products by index 0 and 1, so a new first entry
 * changes the rows of winners and campaigns.
 */
const selling = [
  product(1, 'Tai nghe không dây có hộp sạc', 'headphone'),
  product(2, 'Đồng hồ thông minh', 'watch', { buyable: false, message: 'Bạn đã mua sản phẩm này hôm nay.' }),
  product(3, 'Loa bỏ túi, sắp hết giờ', 'speaker-high-volume', { remainTime: 20 }),
]
const coming = [
  product(4, 'Nồi chiên không dầu', 'cooking', {
    campaignStatus: 1,
    buyable: false,
    time_start: '10:00 - 02/01',
  }),
]

/**
 * The id joins day and place as text and serves as the paging cursor: day 30, place 0 gives '300',
 * and day 1, place 1 gives '11'.
 */
const facts = (day: number, place: number) => ({
  id: `${day}${place}`,
  name: selling[place]?.name,
  slug: selling[place]?.slug,
  imageUrl: selling[place]?.imageUrl,
  priceOut: 1000,
  originalPrice: 1_490_000,
})
/** Two days a page, and two pages. */
const days = (after: string | null, items: (day: number) => readonly JsonObject[]) =>
  after === '11'
    ? []
    : (after === 'null' || after === null ? [30, 29] : [28, 1]).map((day) => ({
        date_sell: `${day}/12/2026`,
        items: items(day),
      }))
const phone = (place: number) => `09${10 + place}***${100 + place}`
/**
 * The cursor is the id of the last row the caller has. A missing one, or the text 'null', gives
 * days 30 and 29, whose last row is '291'; that leads to days 28 and 1, ending in '11', and '11'
 * gives the empty list that stops the paging. Changing the days or the number of rows per day
 * means changing that '11' too.
 */
const after = (url: string) => new URL(url).searchParams.get('campaignId')

/**
 * The number of winners in a day's first row is the day modulo 9, so days 30, 29, 28 and 1 have 3,
 * 2, 1 and 1.
 */
export default [
  http.get('*/product/v2/page/game-1k', () =>
    good({
      selling_product: { time_remain: 5400, products: selling },
      comming_product: { time_start: '10:00 - 02/01', products: coming },
      instructionDirectLink: 'https://help.zorvo.example/vi/articles/115012-moi-ban',
      instruction: ['ticket', 'mobile-phone', 'wrapped-gift'].map((picture) => ({
        image_url: emoji(picture, { width: 340, height: 280, background: '#FDE7E9' }),
      })),
    }),
  ),
  http.get('*/event-1k/v4/products/:slug', ({ params }) =>
    good([...selling, ...coming].find(({ slug }) => slug === params.slug) ?? null),
  ),
  http.get('*/event-1k/v4/categories', () => good([{ id: 5, name: 'Điện tử & phụ kiện' }])),
  http.get('*/courses/v4/invitation/validate', ({ request }) =>
    new URL(request.url).searchParams.get('code') === 'BAN12'
      ? good(null)
      : HttpResponse.json({ error: { status: 0, message: 'Mã giới thiệu không đúng.' } }),
  ),
  http.get('*/product/v2/page/game-1k/list_of_winners', ({ request }) =>
    good({
      list: days(after(request.url), (day) => [
        {
          ...facts(day, 0),
          reward_list: Array.from({ length: day % 9 }, (_, place) => ({ phone: phone(place) })),
        },
        { ...facts(day, 1), reward_list: [{ phone: phone(day) }] },
      ]),
    }),
  ),
  http.get('*/courses/v4/invitation/ranking', ({ request }) =>
    good({
      invitations: days(after(request.url), (day) => [
        {
          ...facts(day, 0),
          top_users: Array.from({ length: 5 }, (_, place) => ({
            phone: phone(place),
            count: 40 - place * 7,
          })),
        },
        facts(day, 1),
      ]),
    }),
  ),
  http.get('*/courses/v4/invitation/my-campaigns', ({ request }) =>
    good({
      invitations: days(after(request.url), (day) => [
        { ...facts(day, 0), invited: 2, total: 3, buyable: day === 30 },
        { ...facts(day, 1), invited: 0, total: 1 },
      ]),
    }),
  ),
]

/** What a paid order tells of the sale; nothing for others. */
export function goods(url: string, { itemId }: JsonObject): JsonObject {
  // The URL alone decides whether the order belongs to the sale, since every service is asked
  // about every order.
  if (!url.includes('/event-1k/v4/orders/')) return {}
  // The product is matched by strict equality with a numeric id, so an itemId sent as text leaves
  // metadata undefined.
  return {
    category: 'sodo-1k',
    categoryName: 'Săn deal 1K',
    message: 'Bạn có thêm <b>một phiếu vận may</b>.',
    showInviteBlock: true,
    inviteId: '880012',
    invitedTicket: 4,
    metadata: selling.find(({ id }) => id === itemId),
  }
}
