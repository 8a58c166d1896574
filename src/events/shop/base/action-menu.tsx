/*
 * Offers a shop's actions in a menu and passes the chosen one to the app. Entries come from the
 * shop's details, or from a fixed list as long as these are absent or name nothing besides the
 * cart. Either kind goes through the same choice by type and link.
 */
import { Domain } from '@/common/services/domain'
import { actionDeepLinkZorvo, actionShareZorvo } from '@/platform/host/native-methods'
import { baseAddress } from '@/platform/settings/environment'
import { useBloc } from '@/platform/state/use-bloc'
import { cartAddress } from '../../base/shop-app-bar'
import { MenuButton } from './menu-button'
import { isCart, type Shop } from './shop'
import { ActionEntry } from './shop-info'
import { DotsSign } from './signs'

/** The menu behind the three dots: the shop's own, or ours. It has the colour of the texts around it. */
export function ActionMenu({ shop }: { shop: Shop }) {
  // The cart is left out here because CartButton looks up that same entry for itself.
  const own = useBloc(shop, { select: ({ details }) => details?.actions?.filter((entry) => !isCart(entry)) })
  const entries = own?.length ? own : usualEntries()
  // Sharing without a link shares the shop's own address; any other entry without a link does
  // nothing.
  const choose = ({ type, link }: ActionEntry) => {
    if (type === 'share') void actionShareZorvo(link || shop.url)
    else if (link) void actionDeepLinkZorvo(link)
  }
  return (
    <MenuButton
      label="Thêm"
      entries={entries.map((entry) => ({ ...entry, onChoose: () => choose(entry) }))}
      className="h-56 w-40"
    >
      <DotsSign />
    </MenuButton>
  )
}

/**
 * Paths are joined on without a slash, so the addresses in front must end with one. The empty link
 * of 'share' is meant: it makes the choice fall back to the shop's address.
 */
const usualEntries = () => {
  const web = Domain.WEB_URL()
  const entries = [
    ['home', 'Trang chủ', web],
    ['cart', 'Giỏ hàng', cartAddress()],
    ['wish_list', 'Sản phẩm yêu thích', `${web}thong-tin-tai-khoan/san-pham-quan-tam/`],
    ['my_voucher', 'Mã giảm giá của tôi', `${Domain.PROFILE_URL()}ma-giam-gia/?tab=shop`],
    ['support', 'Trợ giúp', `${helpCentre()}hc/vi`],
    ['share', 'Chia sẻ', ''],
  ] as const
  return entries.map(([type, title, link]) => ActionEntry.make({ type, title, link }))
}

const helpCentre = baseAddress('addresses.help', 'https://help.{env}zorvo.example/')
