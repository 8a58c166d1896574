/*
 * Opens the station pages under different answers from the phone's geolocator, and draws the
 * station cards, badges and empty states directly. Page buttons go through open, which sets the
 * session, installs the host and then opens the page, in that order. Sheet buttons only install
 * the host again and leave the session as it was. The four phone cases are listed once and used
 * for both the signed-in buyer and the guest.
 */
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { GroceryStation } from '@/grocery/base/core/grocery-station'
import { openPage } from '@/grocery/base/grocery-pages'
import { NewStationResultItem } from '@/grocery/station/cards/new-station-result-item'
import { StationBadge } from '@/grocery/station/cards/station-badge'
import {
  DetectLocationFail,
  EmptyStation,
  EmptyStationInRegion,
  RequestPermission,
} from '@/grocery/station/search/empty-stations'
import { fakeHost } from '@/platform/host/fake-host'
import { preferences } from '@/platform/storage/preferences'
import grocery from '../../host/grocery'
import phone from '../../host/station'
import { emoji } from '../../pictures'

const geolocator = '/geolocator'
/**
 * Each entry holds only the geolocator answers that differ from the usual ones; {} changes
 * nothing. 'Từ chối' replaces both permission answers, so asking again gives the same result as
 * checking.
 */
const phones = {
  'Được phép': {},
  'Từ chối': { checkPermission: 0, requestPermission: 0 },
  'Tắt vị trí': { isLocationServiceEnabled: false },
  'Lỗi định vị': {
    // A function in place of a plain value, so that the error is thrown when the position is asked
    // for and not when this table is built.
    getCurrentPosition: () => {
      throw new Error('No position')
    },
  },
}

/**
 * Merges at two levels: the outer spread joins the hosts, the inner one changes single geolocator
 * answers. With { isLocationServiceEnabled: false } the other geolocator answers stay; passing it
 * at the outer level would replace them all.
 */
function connect(answers: object = {}) {
  fakeHost({ ...grocery, ...phone, [geolocator]: { ...phone[geolocator], ...answers } })
}

/**
 * The session and the host are set before the page opens, so that the page finds them from its
 * first read. A guest is an undefined user, which also clears the buyer left by an earlier tap.
 */
const open = (user: boolean, answers: object) => {
  session.user.update(user ? UserInfo.make({ accessToken: 'token', gender: '2' }) : undefined)
  connect(answers)
  void openPage('detectLocation', { isChangeStationFlow: true })
}

/**
 * Functions rather than calls, so nothing opens until a button is tapped and connect has run.
 */
const sheets = {
  'Điểm nhận hàng': () => openPage('StationDetailPage', { stationCode: 'HN0051', ref: 'og_station_list' }),
  'Không còn hoạt động': () => openPage('StationDetailPage', { stationCode: 'X' }),
  'Các điểm phù hợp': () => openPage('FilterStationListPage', { cabinetType: 3 }),
  'Nơi có điểm nhận': () => openPage('AvailableSupportStationPage'),
  'Hướng dẫn': () => openPage('OnlineGroceryGuideLinePage', {}),
  'Gõ địa chỉ': () => {
    // Forgets that the tooltip was shown, so this specimen starts from the same state on each tap.
    preferences.remove('shown_search_station_by_name_tooltip')
    return openPage('searchAddress', { onAddressSelected: () => {} })
  },
}

/**
 * The name serves as both the key and the text of the button, so it has to be unique, which the
 * keys of an object are. Buttons follow the order in which the entries were written.
 */
const Buttons = ({ actions }: { actions: Record<string, () => unknown> }) => (
  <div className="flex flex-col items-start gap-8 text-info">
    {Object.entries(actions).map(([name, action]) => (
      <button key={name} type="button" onClick={action}>
        {name}
      </button>
    ))}
  </div>
)

/**
 * Goes through read with the snake_case keys of a server answer. The plain station below goes
 * through make with the camelCase fields of the record, so full_address here and address there are
 * two forms of input.
 */
const station = GroceryStation.read({
  code: 'HN1',
  name: 'Tạp hoá Cô Lan ở đầu ngõ 54',
  full_address: '54 Liễu Giai, Phường Cống Vị, Quận Ba Đình, Thành phố Hà Nội',
  distance_text: '1,2 km',
  image_url: emoji('department-store', { width: 320, background: '#eaf6ee' }),
  open_time: { text: '<strong>Đang mở cửa</strong> 06:30 - 22:30', color: '#1c8717' },
  list_label: [
    { text: 'Có tủ mát', background_color: '#e7effe', text_color: '#0f62fe' },
    { text: 'Nhận hàng sau 21 giờ', background_color: '#fef6f1', text_color: '#ee6c0e' },
  ],
  badge: {
    text: '<b>4,9</b>',
    icon_url: emoji('star'),
    background_color: '#ffffff',
    border_color: '#ffd133',
  },
})
/**
 * Has just a code, a name and an address, to show the card without picture, distance, hours,
 * labels or badge.
 */
const plain = GroceryStation.make({ code: 'HN2', name: 'Trạm Kim Mã', address: '214 Kim Mã' })
const nothing = () => {}

export default {
  'Pages of a buyer who is signed in': (
    <Buttons
      actions={Object.fromEntries(
        Object.entries(phones).map(([name, answers]) => [name, () => open(true, answers)]),
      )}
    />
  ),
  'Pages of a guest': (
    <Buttons
      actions={Object.fromEntries(
        Object.entries(phones).map(([name, answers]) => [`${name}, khách`, () => open(false, answers)]),
      )}
    />
  ),
  Sheets: (
    <Buttons
      actions={Object.fromEntries(
        Object.entries(sheets).map(([name, action]) => [
          name,
          () => {
            // Called without answers, so the geolocator is back to its usual replies even if 'Lỗi
            // định vị' was tapped before.
            connect()
            void action()
          },
        ]),
      )}
    />
  ),
  'NewStationResultItem, full and bare': (
    <div className="-m-16 flex flex-col gap-12 bg-surface p-16">
      {[station, plain].map((one, index) => (
        <NewStationResultItem
          key={one.code}
          station={one}
          index={index}
          from="og_station_list"
          onTapStation={nothing}
        />
      ))}
    </div>
  ),
  StationBadge: (
    <div className="flex flex-col items-start gap-8">
      <StationBadge badge={station.badge} type="normal" />
      <StationBadge badge={station.badge} type="small" />
    </div>
  ),
  EmptyStation: <EmptyStation onTapSearchAddress={nothing} />,
  EmptyStationInRegion: <EmptyStationInRegion emptyTitle="" emptyMessage="" onTapOtherAddress={nothing} />,
  DetectLocationFail: <DetectLocationFail onTapEnterAddress={nothing} />,
  RequestPermission: <RequestPermission />,
}
