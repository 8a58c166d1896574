import { linkTo } from '../frame/addresses'
import { Category } from './category'

/**
 * All bills as one service, to which the bills' own page and their payments belong. It has no tab. `kind` is the
 * category of the bill that was chosen in it.
 */
export function homeBill(categories: readonly Category[], kind?: string): Category {
  const chosen = categories.find(({ id }) => kind && id === kind)
  const bill = chosen ?? categories.find(({ rootGroupId }) => rootGroupId === 'billing-service')
  return Category.make({
    id: 'home-bill',
    name: 'Thanh toán hóa đơn',
    shortName: 'Hoá đơn',
    rootGroupId: 'billing-service',
    link: linkTo('tien-ich/thanh-toan-hoa-don'),
    href: 'tien-ich/thanh-toan-hoa-don',
    bannerId: (chosen ? chosen.bannerId : bill?.rootBannerId) ?? 13,
    isDisplay: true,
    checkoutVersion: bill?.checkoutVersion,
    subId: chosen?.id,
  })
}
