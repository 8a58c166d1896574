import type { KnownLinks } from '../known-links'

const web = 'https://zorvo.example/'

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
    'Missions for the wheel, with letters to collect': `${web}su-kien/vong-quay-so-do-nhiem-vu`,
  },
} satisfies KnownLinks
