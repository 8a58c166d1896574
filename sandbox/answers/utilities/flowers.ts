/*
 * Answers the flower shop's configuration request with fixed JSON, and supplies flower order data
 * for a fresh purchase and for an order already under way. The links are nested: the payment step
 * is the cart's `next`, and the cart is the `next` of each shop page. Both kinds of order spread
 * the same `flowers` object, so supplier, delivery date and support phones agree between them.
 */
import { HttpResponse, http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { emoji } from '../../pictures'

/** Leads from the florist's cart: an order for somebody whose name and house would break a careless reader. */
const paymentStep = `https://gio-hang.example/order/paymentGateway?${new URLSearchParams({
  amount: '450000',
  discount: '50000',
  bill_code: 'BB-1024',
  product_code: 'rose-12',
  product_name: 'Bó 12 hoa hồng đỏ',
  receiver_name: 'Lan & Minh',
  receiver_phone: '0912345678',
  receiver_add: '12 #5 Kim Mã',
  receiver_add_district: 'Ba Đình',
  receiver_add_province: 'Hà Nội',
  deliver_time: '2027-02-14',
})}`

/** The cart lies on a host of its own. */
const cart = `https://gio-hang.example/cart?${new URLSearchParams({ next: paymentStep })}`

/**
 * Each level of nesting escapes the one inside it again. "Lan & Minh" is `Lan+%26+Minh` in the
 * payment step and `Lan%2B%2526%2BMinh` in the cart link, and is escaped once more here. A reader
 * has to decode once per level; decoding twice at one level would split the name at its ampersand.
 * The path itself goes in unescaped.
 */
const shopPage = (path: string) => `https://hoa.example/${path}?${new URLSearchParams({ next: cart })}`

/**
 * Code, shown name and picture name, in that order. `as const` keeps the entries as tuples of
 * literals, so the picture reaches `emoji` as one of five known names and not as any string.
 */
const kinds = [
  ['birthday', 'Sinh nhật', 'birthday-cake'],
  ['love', 'Tình yêu', 'red-heart'],
  ['opening', 'Khai trương', 'party-popper'],
  ['basket', 'Giỏ quà', 'wrapped-gift'],
  ['bouquet', 'Bó hoa', 'bouquet'],
] as const

export default [
  http.get('*/utilities/v1/flower-online/configs', () =>
    HttpResponse.json({
      error: { status: 1 },
      data: {
        cbId: 'CB12',
        supplier: 'Beloved & Beyond',
        banner: { appBanner: emoji('bouquet', { width: 750, height: 375, background: '#FFE3E8' }) },
        subCategories: kinds.map(([code, name, picture]) => ({
          code,
          name,
          icon: emoji(picture, { width: 96 }),
          link: shopPage(code),
        })),
      },
    }),
  ),
]

/**
 * Spreading copies only the top level, so `supportDetail` stays one object shared by all orders
 * built from this.
 */
const flowers = {
  supplier: 'Beloved & Beyond',
  etaDeliveryTime: '14/02/2027',
  supportDetail: { zorvoPhone: '19006034', partnerPhone: '02873001010' },
}

/** What a paid order tells of its flowers; nothing for others. */
export function goods(url: string, body: JsonObject): JsonObject {
  // An empty object adds no fields when it is spread into an order.
  if (!url.includes('/utilities/v1/flower-online/')) return {}
  // A field missing from the body stays undefined here and drops out when the result is turned
  // into JSON.
  const { receiverName, receiverPhoneNumber, receiverAddress, productName, discount } = body
  // `updatedAt` is taken anew at each call, while that of `flowerOrder` is fixed when the module
  // loads. The order in the link, BB-1024, is the `bill_code` of the payment step, so the two
  // change together.
  return {
    category: 'flower-online',
    categoryName: 'Đặt hoa tươi',
    paymentId: '700001024',
    provider: flowers.supplier,
    metadata: {
      ...{ ...flowers, receiverName, receiverPhoneNumber, receiverAddress, productName },
      bookingStatus: 'WAITING_TO_CONFIRM',
      bookingStatusText: 'Chờ xác nhận',
      updatedAt: new Date().toISOString(),
      link: shopPage('orders/BB-1024'),
      payment: { discount },
    },
  }
}

/** An order that is on its way. */
export const flowerOrder: JsonObject = {
  provider: flowers.supplier,
  productName: 'Giỏ hoa hướng dương',
  amount: '380.000đ',
  serviceId: 'F1',
  metadata: {
    ...flowers,
    receiverName: 'Trần Mai',
    receiverPhoneNumber: '0987654321',
    receiverAddress: '214 Kim Mã, Ba Đình, Hà Nội',
    productName: 'Giỏ hoa hướng dương',
    note: 'Cửa hàng sẽ gọi trước khi giao 30 phút.',
    bookingStatus: 'ON_DELIVERY',
    bookingStatusText: 'Đang giao hàng',
    updatedAt: new Date().toISOString(),
    link: shopPage('orders/BB-0988'),
    payment: { discount: 20_000 },
  },
}
