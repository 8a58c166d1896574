/*
 * Answers for two delivery shops, gas and bottled water, which share handlers and differ by the
 * path of the request. The path picks the sort of goods, and the latitude in the request body
 * decides which of them are on sale. Both shops use one address book, which the post, put and
 * delete handlers replace and the configs handler reads, so a change made through one shop shows
 * in the other. The exported order and the goods function describe orders for the history and for
 * a finished payment, both built on pastOrder.
 */
import { HttpResponse, http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { readMap, readReal } from '@/platform/json/readers'
import { emoji } from '../../pictures'

const good = (data: unknown) => HttpResponse.json({ error: { status: 1 }, data })

const home: JsonObject = {
  address_id: 41,
  first_name: 'Trần',
  last_name: 'Mai',
  phone: '0901234567',
  city: 'Hà Nội',
  city_id: 1,
  district: 'Ba Đình',
  district_id: 101,
  ward: 'Cống Vị',
  ward_id: 10101,
  street: '54 Liễu Giai',
  full_address: '54 Liễu Giai, Cống Vị, Ba Đình, Hà Nội',
  type: 1,
  is_active: 1,
  is_default: true,
  latitude: 21.0359,
  longitude: 105.8143,
}
/**
 * Handlers assign a new array on each change and leave the old one as it was. Changes last until
 * the module loads again.
 */
let addresses: JsonObject[] = [
  home,
  {
    ...home,
    address_id: 42,
    street: '8 Lê Lợi',
    full_address: '8 Lê Lợi, Phường 1, Quận 1, Hồ Chí Minh',
    type: 2,
    is_default: false,
    latitude: 10.77,
    longitude: 106.7,
  },
]

/**
 * Takes the price as text in đồng. The label divides by 1000 and writes the zeros back as text:
 * '20000' becomes 20.000Đ. This works for whole thousands; '20500' would read 20.5.000Đ. The price
 * '0' is shown as free.
 */
const gift = (code: string, title: string, price: string, products: readonly string[] = []) => ({
  code,
  title,
  price,
  priceLbl: price === '0' ? 'Miễn phí' : `${Number(price) / 1000}.000Đ`,
  icon: emoji('wrapped-gift', { width: 80 }),
  products: products.map((name, place) => ({
    sku: `${code}-${place}`,
    materials_name: name,
    material_image: emoji('bottle-with-popping-cork', { width: 80 }),
    qty: '1',
    group_id: 'g1',
  })),
})
const gifts = [
  gift('DISCOUNT', 'Giảm ngay 20.000đ', '20000'),
  gift('FREE', 'Tặng bình nước', '0', ['Bình nước 500 ml']),
]

/**
 * The extra fields are spread last, so they win over the defaults: the 20-litre Vihawa bottle has
 * a quantity of '7' in place of '40'. Prices, quantities and discounts are kept as text.
 */
const item = (sku: string, name: string, price: string, more: JsonObject = {}): JsonObject => ({
  sku,
  materials_name: name,
  price,
  qty: '40',
  brand: 'Gas24h',
  discount: '0',
  gift: false,
  ...more,
})
const bottle = emoji('sake', { width: 150 })
const flame = emoji('fire', { width: 150 })

const goodsOf: Readonly<Record<string, readonly JsonObject[]>> = {
  gas: [
    item('GAS120017', 'Gas Origin xám van ngang 12Kg', '453000', {
      material_image: flame,
      discount: '20000',
      gift: true,
      gifts,
    }),
    item('GAS120029', 'Gas Petrolimex xám van ngang 12Kg', '473000', {
      material_image: flame,
      discount: '20000',
    }),
    item('GAS120063', 'Gas Yes Gas xanh van ngang 12Kg', '453000', { material_image: flame }),
  ],
  water: [
    item('NUOCB0001', 'Bình vòi Vihawa - Nước tinh khiết 20L', '48000', { material_image: bottle, qty: '7' }),
    item('NUOCT0001', 'Thùng nước khoáng Vĩnh Hảo 350 ml', '88000', {
      material_image: bottle,
      discount: '20000',
      gift: true,
      gifts,
    }),
    item('NUOCB0002', 'Bình vòi Vĩnh Hảo - Nước khoáng 20L', '63000', { material_image: bottle }),
  ],
}
/**
 * Whatever lacks /gas/ in its address counts as water, so a third sort would need its own test
 * here.
 */
const sortAt = (url: string) => (url.includes('/gas/') ? 'gas' : 'water')

/** In the south there is less to have. */
const soldAt = (url: string, { latitude }: JsonObject) =>
  (goodsOf[sortAt(url)] ?? []).slice(readReal(latitude) < 15 ? 1 : 0)

/**
 * Describes an order of three units of the first product of a sort. The time of update is taken at
 * each call, so a history request carries the current time, while deliveryOrder keeps the time of
 * loading.
 */
const pastOrder = (sort: string): JsonObject => {
  const [product] = goodsOf[sort] ?? []
  return {
    addressId: 41,
    contactFirstName: 'Trần',
    contactLastName: 'Mai',
    contactPhoneNumber: '0901234567',
    contactAddress: home.full_address,
    supplier: 'Gas24h',
    quantity: 3,
    products: [
      { productName: product?.materials_name, sku: product?.sku, quantity: 3, price: product?.price },
    ],
    etaDeliveryTime: 'Trong 2 giờ',
    bookingStatus: 'DELIVERING',
    bookingStatusText: 'Đang giao hàng',
    updatedAt: new Date().toISOString(),
    supportDetail: { partnerPhone: '19000099', zorvoPhone: '19006034' },
  }
}

/** As the history tells it. */
export const deliveryOrder: JsonObject = {
  productName: 'Gas Origin xám van ngang 12Kg',
  provider: 'Gas24h',
  amount: '433.000đ',
  metadata: { ...pastOrder('gas'), payment: { discount: 20_000 }, note: 'Gọi trước khi đến' },
}

/**
 * Gives the gas and the water address of one endpoint. The lists below map over the pair, so one
 * resolver serves both shops.
 */
const both = (path: string) => [`*/gas/v1/gas/${path}`, `*/utilities/v1/water-online/${path}`]
/**
 * The path brings its own slash here, so that an empty string yields the bare address endpoint
 * used for adding and changing.
 */
const areas = (path: string) => [`*/gas/v1/address${path}`, `*/utilities/v1/address${path}`]

/**
 * Each group maps to two handlers, which are spread into one flat list. Region and district ids
 * arrive from the path as text and are compared as such; any region other than '1' gets the three
 * districts from 201 on, and any district other than '101' the three wards from 20101 on.
 */
export default [
  ...both('configs').map((path) =>
    http.get(path, () =>
      good({
        cbId: 'delivery-1',
        buyable: true,
        addressList: addresses,
        config: {
          popupTitle: 'Bạn muốn giao hàng đến đâu?',
          popupContent: 'Thêm địa chỉ để xem sản phẩm giao tới chỗ bạn.',
          defaultQty: 1,
          etaDeliveryTime: 'Trong 2 giờ',
          giftNote: 'Mỗi đơn hàng được chọn một quà tặng.',
          supplier: 'Gas24h',
          banner: {
            appBanner: emoji('delivery-truck', { width: 750, height: 200, background: '#FFE9D6' }),
            deepLink: 'https://help.zorvo.example/vi/articles/115011-giao-hang',
          },
        },
      }),
    ),
  ),
  ...both('products').map((path) =>
    http.post(path, async ({ request }) =>
      good({ items: soldAt(request.url, readMap(await request.json())) }),
    ),
  ),
  ...both('get_product').map((path) =>
    http.post(path, async ({ request }) => {
      const body = readMap(await request.json())
      // Searches what is sold at the given latitude, not the full table. At latitude 10.77 the
      // first item is cut off, so GAS120017 gives null there though the table has it.
      return good(soldAt(request.url, body).find(({ sku }) => sku === body.sku) ?? null)
    }),
  ),
  ...both('history_orders').map((path) =>
    http.get(path, ({ request }) => {
      const order = pastOrder(sortAt(request.url))
      // Whose address has been deleted since.
      return good([
        order,
        { ...order, addressId: 7, contactAddress: '1 Nhà Thờ, Hàng Trống, Hoàn Kiếm, Hà Nội' },
      ])
    }),
  ),
  ...areas('/region').map((path) =>
    http.get(path, () =>
      good([
        { region_id: 1, region_name: 'Hà Nội' },
        { region_id: 2, region_name: 'Hồ Chí Minh' },
      ]),
    ),
  ),
  ...areas('/district/:id').map((path) =>
    http.get(path, ({ params }) =>
      good(
        params.id === '1'
          ? [{ district_id: 101, district_name: 'Ba Đình' }]
          : ['Quận 10', 'Quận 1', 'Thành phố Thủ Đức'].map((district_name, place) => ({
              district_id: 201 + place,
              district_name,
            })),
      ),
    ),
  ),
  ...areas('/ward/:id').map((path) =>
    http.get(path, ({ params }) =>
      good(
        params.id === '101'
          ? [{ ward_id: 10101, ward_name: 'Cống Vị' }]
          : ['Phường 10', 'Phường 1', 'Phường 5'].map((ward_name, place) => ({
              ward_id: 20101 + place,
              ward_name,
            })),
      ),
    ),
  ),
  ...areas('').flatMap((path) => [
    http.post(path, async ({ request }) => {
      // The new id comes after the spread and so replaces one sent by the client. With the two
      // starting addresses, the first one added gets 52.
      const address = { ...readMap(await request.json()), address_id: 50 + addresses.length }
      addresses = [...addresses, address]
      return good(address)
    }),
    http.put(path, async ({ request }) => {
      const address = readMap(await request.json())
      // The stored record is replaced as a whole, not merged, so the client has to send all
      // fields. An unknown id changes nothing, yet the body is still sent back.
      addresses = addresses.map((old) => (old.address_id === address.address_id ? address : old))
      return good(address)
    }),
  ]),
  ...areas('/:id').map((path) =>
    http.delete(path, ({ params }) => {
      // The id in the path is text and the stored one a number; without the conversion nothing
      // would ever match.
      addresses = addresses.filter(({ address_id }) => String(address_id) !== params.id)
      return good(null)
    }),
  ),
]

/** What a paid order tells of its delivery; nothing for others. */
export function goods(url: string, body: JsonObject): JsonObject {
  const isGas = url.includes('/gas/v2/gas/')
  if (!isGas && !url.includes('/utilities/v2/water-online/')) return {}
  // Looks in the full table, without regard to latitude, since the order has already been placed.
  const product = goodsOf[isGas ? 'gas' : 'water']?.find(({ sku }) => sku === body.sku)
  // Fields after the spread replace those of the sample order: address, quantity and products come
  // from the buyer's request, and the status goes from DELIVERING to INIT.
  return {
    category: isGas ? 'gas' : 'water-online',
    categoryName: isGas ? 'Gọi gas' : 'Gọi nước uống',
    paymentId: '700002048',
    metadata: {
      ...pastOrder(isGas ? 'gas' : 'water'),
      contactAddress: body.contactAddress,
      addressId: body.addressId,
      quantity: Number(body.quantity),
      products: [{ productName: product?.materials_name, sku: body.sku, quantity: Number(body.quantity) }],
      bookingStatus: 'INIT',
    },
  }
}
