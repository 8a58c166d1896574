/*
 * Links for the `event` route, all on one host. Several pages appear more than once, plain and
 * with an addition that changes how they open: a fragment names a block, and query values carry a
 * slot, a page or a group. The names are keys of one object, so each has to be unique.
 */
import type { KnownLinks } from '../known-links'

/**
 * Ends in a slash, unlike the bases in the other link files, so the paths added to it start
 * without one.
 */
const web = 'https://zorvo.example/'

/**
 * `fromItem` takes several items with commas between them. A shop goes by its name in the path, or
 * by a number together with `source=merchant_id`.
 */
export default {
  route: 'event',
  links: {
    'The events that are on': `${web}su-kien`,
    'The sales of a group': `${web}deal-soc/cuoi-tuan`,
    'An event page': `${web}su-kien/sieu-sale`,
    'An event page at one of its blocks': `${web}su-kien/sieu-sale#deals`,
    'An event with sales, vouchers and all that moves': `${web}su-kien/san-deal`,
    'An event that delivers to pickup stations': `${web}su-kien/di-cho-tai-quay`,
    'An event that is over': `${web}su-kien/da-ket-thuc`,
    'The flash sale': `${web}flash-sale`,
    'The flash sale at a coming slot, with two deals at its top': `${web}flash-sale?slotId=6&fromItem=61020,61030`,
    'The deals of the day': `${web}su-kien/deal-soc-moi-ngay`,
    'The wheel of the sales': `${web}su-kien/vong-quay`,
    'The wheel of the sales, at its products': `${web}su-kien/vong-quay?page=1`,
    'The wheel with missions, which starts by itself': `${web}su-kien/vong-quay-so-do`,
    'The wheel with missions, once the buyer wants it': `${web}su-kien/vong-quay-so-do?play=0`,
    'Missions for the wheel, with letters to collect': `${web}su-kien/vong-quay-so-do-nhiem-vu`,
    'A product for groups, with those that can be joined': `${web}nhom-mua?promotion_id=7`,
    'A group and its members': `${web}nhom-mua/chi-tiet?group_id=nhom-1`,
    'A group that ends in some seconds': `${web}nhom-mua/chi-tiet?group_id=sap-het-gio`,
    'A shop': `${web}shop/lumo`,
    'A shop at its products': `${web}shop/lumo/san-pham`,
    'A small shop, by its merchant id': `${web}shop/777?source=merchant_id`,
    'All brands': `${web}thuong-hieu`,
    'The brands of a category': `${web}thuong-hieu/danh-muc/3`,
    'A brand': `${web}thuong-hieu/lumo`,
  },
} satisfies KnownLinks
