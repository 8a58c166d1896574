/*
 * Links for the `online_grocery` route, all grown from `home`. A screen is one path segment, and
 * what it shows goes into the query; only the product has its number in the path.
 */
import type { KnownLinks } from '../known-links'

/**
 * Has no slash at its end, because it is the `Home` link as it stands and the others bring their
 * own.
 */
const home = 'https://zorvo.example/grelby'

/**
 * `An order` and `Rate an order` share one order number, so a change to one belongs in the other
 * too. The partner's reward has the path of the referrals and differs by its query alone.
 */
export default {
  route: 'online_grocery',
  links: {
    Home: home,
    Cart: `${home}/gio-hang`,
    'A product': `${home}/san-pham/10111`,
    Search: `${home}/tim-kiem`,
    'Products of a category': `${home}/danh-sach-san-pham?icon_id=2`,
    'A collection': `${home}/bo-suu-tap?collection_id=top_sell`,
    Dishes: `${home}/danh-sach-mon-an`,
    'Flash sale': `${home}/flash-sale`,
    'Promotional offers': `${home}/uu-dai`,
    'Economy packs': `${home}/danh-sach-goi-hoi-vien`,
    Orders: `${home}/danh-sach-don-hang`,
    'An order': `${home}/thong-tin-don-hang?order_number=240700124`,
    'Rate an order': `${home}/danh-gia-don-hang?order_number=240700124`,
    Wallet: `${home}/vi-grelby`,
    'Loyalty network': `${home}/uu-dai-thanh-vien`,
    'Glimro history': `${home}/lich-su-giao-dich-glimro`,
    'Invite friends': `${home}/gioi-thieu-ban`,
    'Partner’s referrals': `${home}/doi-tac-gioi-thieu`,
    'A partner’s reward': `${home}/doi-tac-gioi-thieu?type=commissions&commission_detail_id=reward-1`,
    'My ratings': `${home}/danh-gia-cua-toi`,
    'Daily check-in': `${home}/diem-danh-nhan-tien`,
    'Lucky wheel': `${home}/vong-xoay-may-man`,
    'Lucky money': `${home}/chi-tiet-li-xi`,
    'Notification settings': `${home}/mo-thong-bao`,
  },
} satisfies KnownLinks
