/*
 * Shows the buyer's profile page and the parts it is built from. The buttons go through open,
 * which prepares the shared phone, choices, preferences and host state before it asks for the
 * page. The header, tabs, rows and tiles are drawn in place instead: their sample data is read
 * once, when the module loads, and no button changes it.
 */
import { buyerPreferences } from '@/common/session/buyer'
import { openPage } from '@/grocery/base/grocery-pages'
import { ProfileConfig, ProfileItemEntity } from '@/grocery/profile/page/profile-config'
import { ProfileHeader } from '@/grocery/profile/page/profile-header'
import { ProfileItem } from '@/grocery/profile/page/profile-item'
import { ProfileItemC2C } from '@/grocery/profile/page/profile-item-c2c'
import { ProfileOrderTabs } from '@/grocery/profile/page/profile-order-tabs'
import type { JsonObject } from '@/platform/json/json-object'
import { preferences } from '@/platform/storage/preferences'
import { profile } from '../../answers/grocery/profile'
import { choose } from '../../choices'
import { connectPhone } from '../../connect-phone'
import { hostState } from '../../host-state'
import { emoji, icon } from '../../pictures'
import { SpecimenButton } from '../../specimen-button'

/** As a buyer opens it who has seen it before, or not. */
function open({
  guide,
  faults = {},
}: {
  guide?: string
  faults?: Partial<Parameters<typeof choose>[0]>
} = {}) {
  connectPhone()
  // faults is spread last so that it wins over the defaults. All three are stated on each call, so
  // a network or failure chosen by an earlier button does not carry over.
  choose({ network: 'good', failing: '', failsOnce: false, ...faults })
  // A network named in faults, here slow or offline, also drops these two stored entries, so the
  // page cannot find them left over from an earlier visit.
  if (faults.network) for (const key of ['user_profile', 'order_list_tab']) buyerPreferences.remove(key)
  // Written on each open, so the last button's choice is replaced: false for 'utility', true for
  // 'notification' and for no guide at all.
  preferences.set('key_show_guidance_utility_c2c', guide !== 'utility')
  hostState.update((state) => ({ ...state, explainsNotifications: guide === 'notification' }))
  return openPage('ogProfile')
}

const config = ProfileConfig.read(profile())
const buyer = { userName: 'Nguyễn Thị Mai', avatar: emoji('woman'), shouldUpdateDob: false }

/**
 * members comes after the sample name and icon, so a specimen may replace either. The keys are
 * those of the raw JSON, such as sub_name, because read turns them into the entity.
 */
const row = (members: JsonObject) => (
  <ProfileItem
    item={ProfileItemEntity.read({ name: 'Gói hội viên', icon: icon('crown-simple'), ...members })}
    onTap={() => {}}
  />
)

const badge = { text: 'Ưu đãi', text_color: '#FFFFFF', background_color: '#EE2624', icon_url: emoji('fire') }
/**
 * Flattens the items of the menu's groups into one list and takes the first utility. Without one
 * this is undefined, and the guards below then draw no tiles.
 */
const utilities = config.menu.flatMap(({ items }) => items).find(({ type }) => type === 'utility')

/**
 * The four-tile specimen copies the item and slices its subItems, which leaves the list shared
 * with the five-tile one whole. The header's empty avatar stands after the spread of buyer, as it
 * has to override that one.
 */
export default {
  ProfilePage: (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={() => open()}>Tài khoản</SpecimenButton>
      <SpecimenButton onTap={() => open({ guide: 'utility' })}>Giới thiệu tiện ích</SpecimenButton>
      <SpecimenButton onTap={() => open({ guide: 'notification' })}>Giới thiệu thông báo</SpecimenButton>
      <SpecimenButton onTap={() => open({ faults: { network: 'slow' } })}>Đang tải</SpecimenButton>
      <SpecimenButton onTap={() => open({ faults: { network: 'offline' } })}>Không tải được</SpecimenButton>
    </div>
  ),
  'ProfileHeader, loaded': <ProfileHeader config={config} {...buyer} />,
  'ProfileHeader, before the rank is known': <ProfileHeader {...buyer} avatar="" />,
  'ProfileOrderTabs, loading': <ProfileOrderTabs tabs={undefined} onRetry={() => {}} />,
  'ProfileOrderTabs, failed': <ProfileOrderTabs tabs="failed" onRetry={() => {}} />,
  'ProfileItem, with a badge': row({ badge, sub_name: 'Tiết kiệm <b>120.000đ</b>' }),
  'ProfileItem, out of use': row({ badge, sub_name: 'Ẩn', message: 'Đang bảo trì đến <b>20:00</b>.' }),
  'ProfileItemC2C, five tiles': utilities && <ProfileItemC2C item={utilities} />,
  'ProfileItemC2C, four tiles': utilities && (
    <ProfileItemC2C item={{ ...utilities, subItems: utilities.subItems.slice(0, 4) }} />
  ),
}
