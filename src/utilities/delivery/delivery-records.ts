import { list, maybe, or } from '@/platform/json/fields'
import { parseReal } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'

/** Where the buyer wants gas or water, as these services keep it. */
export const DeliveryAddress = record({
  city: maybe.text(),
  cityId: maybe.int('city_id'),
  countryId: maybe.text('country_id'),
  district: maybe.text(),
  districtId: maybe.int('district_id'),
  ward: maybe.text(),
  wardId: maybe.int('ward_id'),
  fullAddress: or(maybe.text('full_address'), ''),
  street: maybe.text(),
  /** Absent until it has been saved. */
  addressId: maybe.int('address_id'),
  email: maybe.text(),
  firstName: or(maybe.text('first_name'), ''),
  lastName: or(maybe.text('last_name'), ''),
  phone: or(maybe.text(), ''),
  /** 1 is a home, 2 a company. */
  type: maybe.int(),
  isActive: or(maybe.int('is_active'), 0),
  isDefault: or(maybe.bool('is_default'), false),
  latitude: maybe.real(),
  longitude: maybe.real(),
  customerId: maybe.int('customer_id'),
  qeltId: maybe.text('qelt_id'),
  createdAt: maybe.int('created_at'),
  updatedAt: maybe.int('updated_at'),
})
export type DeliveryAddress = Of<typeof DeliveryAddress>

export const receiverOf = ({ firstName, lastName }: DeliveryAddress): string =>
  `${firstName} ${lastName}`.trim()

const GiftProduct = record({
  sku: maybe.text(),
  name: maybe.text('materials_name'),
  image: maybe.text('material_image'),
  quantity: maybe.text('qty'),
  groupId: maybe.text('group_id'),
})

/** What comes with a product: others for free, or a lower price. */
export const Gift = record({
  code: maybe.text(),
  icon: maybe.text(),
  /** In đồng, as the service writes it. */
  price: maybe.text(),
  priceLabel: or(maybe.text('priceLbl'), ''),
  title: or(maybe.text(), ''),
  products: maybe.list(GiftProduct),
})
export type Gift = Of<typeof Gift>

/** What a gift is worth in money: only those that lower the price are. */
export const worthOf = (gift: Gift | undefined): number => parseReal(gift?.price ?? '') ?? 0

export const Product = record({
  sku: or(maybe.text(), ''),
  name: or(maybe.text('materials_name'), ''),
  image: maybe.text('material_image'),
  /** In đồng, as the service writes it. */
  priceText: maybe.text('price'),
  stock: maybe.int('qty'),
  brand: or(maybe.text(), ''),
  /** What the product costs less by itself, or with an offer that lowers its price. */
  discount: or(maybe.real(), 0),
  hasGifts: or(maybe.bool('gift'), false),
  gifts: list(Gift),
  discountDetail: maybe.one(Gift),
})
export type Product = Of<typeof Product>

export const priceOf = ({ priceText }: Product): number => parseReal(priceText ?? '') ?? 0

const Banner = record({ picture: maybe.text('appBanner'), link: maybe.text('deepLink') })

/** What the service tells this buyer, with their addresses. */
export const DeliveryConfig = record({
  /** What codes know the service's goods by. */
  codeProduct: maybe.text('cbId'),
  buyable: or(maybe.bool(), false),
  addresses: list(DeliveryAddress, 'addressList'),
  texts: maybe.one(
    record({
      emptyPicture: maybe.text('emptyBg'),
      emptyLabel: maybe.text(),
      notBuyablePicture: maybe.text('notBuyableBg'),
      notBuyableLabel: maybe.text(),
      banner: maybe.one(Banner),
      popupTitle: maybe.text(),
      popupContent: maybe.text(),
      /** How many cylinders an order of gas brings. */
      quantity: or(maybe.int('defaultQty'), 1),
      arrival: maybe.text('etaDeliveryTime'),
      giftNote: maybe.text(),
      supplier: maybe.text(),
    }),
    'config',
  ),
})
export type DeliveryConfig = Of<typeof DeliveryConfig>

/** An order that was made before. */
export const PastOrder = record({
  addressId: maybe.int(),
  firstName: or(maybe.text('contactFirstName'), ''),
  lastName: or(maybe.text('contactLastName'), ''),
  address: or(maybe.text('contactAddress'), ''),
  phone: or(maybe.text('contactPhoneNumber'), ''),
  supplier: or(maybe.text(), ''),
  arrival: maybe.text('etaDeliveryTime'),
  /** "INIT", "DELIVERING", "COMPLETED", "CANCEL" */
  status: or(maybe.text('bookingStatus'), ''),
  statusText: or(maybe.text('bookingStatusText'), ''),
  updatedAt: maybe.date(),
  gift: maybe.text(),
  note: maybe.text(),
  quantity: maybe.int(),
  payment: maybe.one(record({ discount: or(maybe.real(), 0) })),
  products: list(
    record({
      name: or(maybe.text('productName'), ''),
      sku: or(maybe.text(), ''),
      quantity: maybe.int(),
      priceText: maybe.text('price'),
    }),
  ),
  support: maybe.one(record({ partnerPhone: maybe.text(), zorvoPhone: maybe.text() }), 'supportDetail'),
})
export type PastOrder = Of<typeof PastOrder>
