/*
 * Links for the `bilvo` route. Most grow from `home` and those of orders from `orders`, while the
 * game cards and the help article have whole addresses of their own. Query values fill in what the
 * buyer would otherwise choose, such as a supplier, a phone number or a price. Travel dates are
 * worked out when the module loads, so they don't grow stale between visits, but a page left open
 * overnight keeps the day it was loaded on.
 */
import { CalendarDay } from '@/platform/format/calendar-day'
import type { KnownLinks } from '../known-links'

/**
 * Also the `Home` link by itself, hence no slash at its end.
 */
const home = 'https://zorvo.example/tien-ich'
/**
 * Orders live on another host than the services. An order's id follows as a path segment, and
 * `categoryId` picks a tab of the list.
 */
const orders = 'https://profile.zorvo.example/don-hang-tien-ich'

/**
 * Counts from today: the trains leave on `dayIn(2)` and return on `dayIn(6)`, four days later. The
 * slashes of the date may stand in a query as they are.
 */
const dayIn = (days: number) => CalendarDay.today().plus(days).format('dd/MM/yyyy')

/**
 * Both links that are paid at once carry `ttn=true` beside a product. `sl` is the count for cards
 * and trains, while flights split it: `slnguoilon=2` and `slembe=1` make two and a baby. In the
 * bus link `diemdi` joins an id and a name with `_;_`; the name is percent-encoded by hand, since
 * nothing here encodes it.
 */
export default {
  route: 'bilvo',
  links: {
    Home: home,
    'Phone top-up': `${home}/nap-tien`,
    'Phone top-up for a number, at the price of a sale': `${home}/nap-tien?sdt=0987654321&gia=50000&source_block_id=flash-sale`,
    'Phone top-up that is paid at once': `${home}/nap-tien?ttn=true&ncc=viettel&sdt=0987654321&gia=100000&giagiam=97000&product=viettel-100`,
    'Packs of data': `${home}/nap-data`,
    'Three cards with codes': `${home}/the-cao?ncc=mobifone&gia=50000&sl=3`,
    'Cards for data': `${home}/the-du-lieu`,
    'Cards for games': 'https://the-game.zorvo.example/?ncc=garena&gia=100000',
    Bills: `${home}/thanh-toan-hoa-don`,
    'Bills that were paid before': `${home}/thanh-toan-hoa-don?lhd=home-bill`,
    'A loan, a part of which can be paid': `${home}/thanh-toan-vay-tieu-dung?ncc=homecash&mkh=VAY001`,
    'Packages of a prepaid television': `${home}/thanh-toan-hoa-don?lhd=cabletv-bill&ncc=kplus&mkh=TV001`,
    'A bill that is paid at once': `${home}/thanh-toan-hoa-don?lhd=electric-bill&ttn=true&mkh=PD0500012345&product=evn-hn&ncc=evnhn`,
    'An old link to water bills, with the home behind it': `${home}/hoa-don-nuoc?mkh=PD123&ref=pbu-thankyou-goiychoban`,
    'Train tickets': `${home}/ve-tau`,
    'Trains to Đà Nẵng and back, for three': `${home}/ve-tau?diemdi=HNO&diemden=DNA&ngaydi=${dayIn(2)}&ngayve=${dayIn(6)}&sl=3`,
    'Bus tickets': `${home}/ve-xe`,
    'Buses of one operator to Đà Lạt today': `${home}/ve-xe?diemdi=29_;_H%E1%BB%93%20Ch%C3%AD%20Minh&diemden=1290&ngaydi=${CalendarDay.today().format('dd/MM/yyyy')}&nhaxe=101`,
    Flights: `${home}/ve-may-bay`,
    'Flights to Đà Nẵng and back, for two and a baby': `${home}/ve-may-bay?diemdi=HAN&diemden=DAD&ngaydi=${dayIn(10)}&ngayve=${dayIn(14)}&slnguoilon=2&slembe=1`,
    'Flights abroad': `${home}/ve-may-bay-quoc-te`,
    'An order of flights, to which luggage can be added': `${orders}/OH20`,
    Courses: `${home}/khoa-hoc`,
    'A course': `${home}/khoa-hoc/tieng-anh-9000`,
    'Courses that were bought': `${home}/khoa-hoc?screen=course_my_courses`,
    'The sale for a thousand đồng': `${home}/sodo-1k`,
    'A product of that sale, by a friend’s link': `${home}/sodo-1k/san-pham-1?inviteCode=BAN12`,
    'Winners of that sale': `${home}/sodo-1k?screen=reward_list`,
    'Who has invited the most friends': `${home}/sodo-1k?screen=invite_friend_list`,
    Gas: `${home}/gas-online`,
    'Drinking water': `${home}/nuoc-uong`,
    Lottery: `${home}/mua-ho-vietlott`,
    'An order of lottery tickets': `${orders}/OH9`,
    'An order of gas that is on its way': `${orders}/OH21`,
    Flowers: `${home}/hoa-online`,
    'A game with eggs': `${home}/qua-trung-may-man`,
    Orders: orders,
    'Orders, at the tab of bills': `${orders}?categoryId=billing`,
    'An order of cards behind a code': `${orders}/OH1`,
    'An order of a paid bill': `${orders}/OH4`,
    'An order of flowers, from whose page the florist hands over another': `${orders}/OH8`,
    'Help centre': `${home}/hoi-dap?screen=faq_home`,
    'Requests for help': `${home}/hoi-dap?screen=faq_list`,
    'A service that is too new': `${home}/xyz`,
    'A help article': 'https://help.zorvo.example/vi/articles/115001-tuan-le-nap-tien',
  },
} satisfies KnownLinks
