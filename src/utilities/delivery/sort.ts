/** What differs between the deliveries of gas and of water. */
export interface Sort {
  category: 'gas' | 'water-online'
  /** The word after "tien-ich". */
  path: string
  /** Where addresses and regions are asked for. */
  addresses: string
  /** Where products and earlier orders are. */
  products: string
  orders: string
  /** "Đặt nước online" */
  title: string
  /** "Đặt nước liền" */
  invitation: string
  bannerAction: string
  /** Of gas, the service alone decides how many come with an order. */
  hasQuantity: boolean
  /** Whether what is bought again may bring a gift, too. */
  hasGiftsAgain: boolean
  /** Whether an order is confirmed with its goods above the receiver. */
  beginsWithGoods: boolean
  viewEvent: string
}

const gas: Sort = {
  category: 'gas',
  path: 'gas-online',
  addresses: 'gas/v1/address',
  products: 'gas/v1/gas',
  orders: 'gas/v2/gas',
  title: 'Đặt gas online',
  invitation: 'Đặt gas liền',
  bannerAction: 'Đặt Gas ngay',
  hasQuantity: false,
  hasGiftsAgain: true,
  beginsWithGoods: true,
  viewEvent: 'digital_gas_productview',
}

const water: Sort = {
  category: 'water-online',
  path: 'nuoc-uong',
  addresses: 'utilities/v1/address',
  products: 'utilities/v1/water-online',
  orders: 'utilities/v2/water-online',
  title: 'Đặt nước online',
  invitation: 'Đặt nước liền',
  bannerAction: 'Đặt nước ngay',
  hasQuantity: true,
  hasGiftsAgain: false,
  beginsWithGoods: false,
  viewEvent: 'digital_water_productview',
}

export const sortOf = (category: string | undefined): Sort => (category === water.category ? water : gas)
