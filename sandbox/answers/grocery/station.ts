/*
 * Answers questions about the stations where orders are picked up, from a fixed list in Hà Nội.
 * Most handlers first let placeOf turn the request into a position; isFar then tells whether that
 * position is served, and measured adds distances and puts the nearest station first. The search
 * and the region check share isFar, so they agree on where the served area ends. Nothing here
 * changes the list or the host's state: the buyer's own station is only read, as the starting
 * point when a request names none.
 */
import { http } from 'msw'
import { normalizeString } from '@/platform/format/search-text'
import type { JsonObject } from '@/platform/json/json-object'
import { hostState } from '../../host-state'
import { emoji } from '../../pictures'
import { places } from '../address/places'
import { ogAnswer, ogRefusal } from './core'

const photo = (name: string, background: string) => emoji(name, { width: 320, background })

const label = (text: string, background_color: string, text_color: string, description: string) => ({
  text,
  background_color,
  text_color,
  description,
  icon_url: '',
})
/**
 * The labels are used while the list of stations is being built, so they have to stand above it.
 */
const cold = label('Có tủ mát', '#e7effe', '#0f62fe', 'Nhận được thực phẩm tươi và đồ uống lạnh.')
const freezer = label('Có tủ đông', '#eaf6ee', '#1c8717', 'Nhận được kem và thực phẩm đông lạnh.')
const night = label('Mở muộn', '#fef6f1', '#ee6c0e', 'Bạn có thể nhận hàng sau 21 giờ.')

/**
 * Names the fields that the handlers and helpers below rely on; the others, such as list_label,
 * pass through as plain JSON.
 */
interface Station extends JsonObject {
  code: string
  name: string
  full_address: string
  /**
   * In degrees, like lng; kilometres turns differences between them into a distance.
   */
  lat: number
  lng: number
  /**
   * The search leaves out stations without it when the request has a cabinet_type.
   */
  is_support_cold_storage: boolean
  image_url: string
}

/**
 * Fills in what most stations have in common. The fields of more are spread last, so they replace
 * the defaults whole: a station with a freezer has to list cold again beside it. The type of more
 * demands an image_url because there is no default for it. The place is latitude first, then
 * longitude.
 */
const station = (
  code: string,
  name: string,
  address: string,
  place: [number, number],
  more: JsonObject & { image_url: string },
) => ({
  code,
  name,
  full_address: address,
  lat: place[0],
  lng: place[1],
  is_support_cold_storage: true,
  list_label: [cold],
  open_time: { text: '<strong>Đang mở cửa</strong> 07:00 - 21:00', color: '#1c8717' },
  open_time_label: '07:00 - 21:00, cả chủ nhật',
  phone: '0240000000',
  region_id: '1',
  city_id: '1',
  city_name: 'Hà Nội',
  partner_id: '7',
  badge: {},
  ...more,
})

/** The sample stations of Hà Nội. */
const stations: readonly Station[] = [
  station('HN0042', 'Trạm Kim Mã', '214 Kim Mã, Phường Kim Mã, Quận Ba Đình', [21.0316, 105.8229], {
    image_url: photo('convenience-store', '#fef2f2'),
    badge: {
      text: '<b>4,9</b>',
      icon_url: emoji('star'),
      background_color: '#ffffff',
      border_color: '#ffd133',
    },
  }),
  station('HN0051', 'Tạp hoá Cô Lan', '54 Liễu Giai, Phường Cống Vị, Quận Ba Đình', [21.0359, 105.8137], {
    image_url: photo('department-store', '#eaf6ee'),
    list_label: [cold, freezer],
    open_time: { text: '<strong>Đang mở cửa</strong> 06:30 - 22:30', color: '#1c8717' },
  }),
  station('HN0063', 'Nhà thuốc Láng Hạ', '25 Láng Hạ, Phường Thành Công, Quận Ba Đình', [21.0172, 105.8169], {
    image_url: photo('hospital', '#e7effe'),
    is_support_cold_storage: false,
    list_label: [],
    open_time: { text: '<strong>Đóng cửa</strong> mở lại lúc 07:00', color: '#ee6c0e' },
    station_issue_text: 'Điểm nhận này chưa giao được gói của bạn.',
  }),
  station('HN0070', 'Cà phê Góc Phố', '31 Giảng Võ, Phường Cát Linh, Quận Đống Đa', [21.0287, 105.8268], {
    image_url: photo('hot-beverage', '#fef6f1'),
    list_label: [cold, night],
  }),
  station(
    'HN0088',
    'Siêu thị mini Thái Hà',
    '140 Thái Hà, Phường Trung Liệt, Quận Đống Đa',
    [21.0119, 105.8209],
    {
      image_url: photo('shopping-bags', '#f5fbf7'),
      list_label: [cold, freezer, night],
    },
  ),
  station('HN0102', 'Sách và Hoa', '8 Tràng Thi, Phường Hàng Trống, Quận Hoàn Kiếm', [21.0279, 105.8476], {
    image_url: '',
    is_support_cold_storage: false,
    list_label: [],
  }),
]

/** Outside the town there is nothing. */
const isFar = (lat: number, lng: number) => Math.hypot(lat - 21.03, lng - 105.82) > 0.5

/**
 * Treats the town as flat: a degree of latitude is about 111 km, and a degree of longitude shrinks
 * to about 104 km at 21 degrees north. That is close enough within a town, but not for places far
 * to the north or south.
 */
const kilometres = (from: Station, lat: number, lng: number) =>
  Math.hypot((from.lat - lat) * 111, (from.lng - lng) * 104)

/**
 * Gives copies of the stations with their distance from the position, nearest first. From 21.03,
 * 105.82 the station HN0042 is 0.0016 and 0.0029 degrees away, so 0.18 km and 0.30 km, together
 * 0.35 km: distance is "0.35" and distance_text "350 m". From one kilometre on the text has one
 * decimal and a comma, so 1.84 becomes "1,8 km".
 */
function measured(found: readonly Station[], lat: number, lng: number) {
  // The first map makes a new array, so the sort leaves the shared list in its order, which
  // topup-station depends on. Sorting happens while the distance is still a number; as text,
  // "10.00" would come before "2.00".
  return found
    .map((one) => ({ one, distance: kilometres(one, lat, lng) }))
    .sort((first, second) => first.distance - second.distance)
    .map(({ one, distance }) => ({
      ...one,
      distance: distance.toFixed(2),
      distance_text:
        distance < 1 ? `${Math.round(distance * 100) * 10} m` : `${distance.toFixed(1).replace('.', ',')} km`,
    }))
}

/** Where a search begins: at its position or place, else at the buyer's station. */
function placeOf(asked: URLSearchParams): [number, number] {
  // A place_id needs only to contain the street of a known place, and the first such place wins.
  // It takes precedence over latitude and longitude, which are then not read.
  const place = places.find(({ street }) => asked.get('place_id')?.includes(street))
  if (place) return [place.lat, place.long]
  const { lat, lng } = hostState.state.grelbyStation
  // Each coordinate falls back by itself, so a request with only one of them gets the other from
  // the buyer's station.
  return [Number(asked.get('latitude') ?? lat), Number(asked.get('longitude') ?? lng)]
}

/**
 * Sent for an area that isn't served as well as for a search without a match.
 */
const empty = {
  stations: [],
  empty_title: 'Chưa có điểm nhận hàng ở khu vực này',
  empty_message: 'Mình sẽ báo bạn ngay khi có điểm nhận mới nhé.',
}

export default [
  http.get('*/api/v1/qestras/search', ({ request }) => {
    const asked = new URL(request.url).searchParams
    const [lat, lng] = placeOf(asked)
    // The wanted name and the names of the stations go through the same normalizeString, so both
    // are compared in the same form.
    const name = normalizeString(asked.get('search_name') ?? '')
    // Thanh Xuân lies within reach of isFar, so it is named here to have a district without
    // stations. The test is on the place_id as it was sent, accents included.
    const isEmpty = isFar(lat, lng) || /Thanh Xuân/.test(asked.get('place_id') ?? '')
    // For cabinet_type it is enough that the parameter is there; its value isn't looked at.
    const found = stations.filter(
      (one) =>
        normalizeString(one.name).includes(name) &&
        (!asked.has('cabinet_type') || one.is_support_cold_storage),
    )
    return ogAnswer(isEmpty || found.length === 0 ? empty : { stations: measured(found, lat, lng) })
  }),

  http.get('*/api/v1/qestras/recommend-station', () =>
    ogAnswer({ stations: stations.filter(({ code }) => /42|51|70/.test(code)) }),
  ),
  http.get('*/api/v1/qestras/topup-station', ({ request }) => {
    const [lat, lng] = placeOf(new URL(request.url).searchParams)
    // Takes the first four of the list, not the nearest four, and only then sorts them by
    // distance. Moving a station within the list can therefore change this answer.
    return ogAnswer({
      stations: measured(stations.slice(0, 4), lat, lng),
      message_top_up: 'Nạp tiền mặt tại quầy, tiền vào ví ngay.',
    })
  }),
  http.get('*/api/v1/place/get-region-id', ({ request }) => {
    const [lat, lng] = placeOf(new URL(request.url).searchParams)
    // Only has_station depends on the position; the region stays the same everywhere.
    return ogAnswer({ region_id: '1', has_station: !isFar(lat, lng) })
  }),

  http.get<{ code: string }>('*/api/v1/qestras/code/:code', ({ params, request }) => {
    const [lat, lng] = placeOf(new URL(request.url).searchParams)
    // A list of one, or of none, goes through measured just to get the distance fields. For an
    // unknown code found is undefined, which leads to the refusal below.
    const [found] = measured(
      stations.filter(({ code }) => code === params.code),
      lat,
      lng,
    )
    if (!found) return ogRefusal('Điểm nhận hàng này không còn hoạt động.')
    const { image_url, distance_text } = found
    return ogAnswer({
      station: {
        ...found,
        images: [image_url, photo('shopping-cart', '#fef2f2'), photo('package', '#f2f3f4')],
        distance_est: `Cách bạn khoảng ${distance_text}`,
        zalo_group: {
          link: 'https://zalo.example/g/tram',
          image: emoji('speech-balloon'),
          description_v2: `Nhóm Zalo của <b>${found.name}</b>: báo hàng về, ưu đãi riêng.`,
        },
      },
    })
  }),

  http.get('*/api/v1/config/app', ({ request }) => {
    const code = new URL(request.url).searchParams.get('station_code')
    // An unknown or absent code is no error here: spreading undefined adds nothing, and
    // station_info then holds just the popup fields.
    const found = stations.find((one) => one.code === code)
    // Goes out with every answer, while is_show_popup is true only for HN0070, the station that
    // the text names.
    const popup_info = {
      title: 'Điểm nhận mở cửa muộn',
      text: 'Cà phê Góc Phố nhận hàng <b>từ 10 giờ sáng</b>. Bạn vẫn chọn chứ?',
      btn_text: 'Đổi điểm nhận',
      secondary_btn_text: 'Vẫn chọn',
    }
    return ogAnswer({ station_info: { ...found, is_show_popup: code === 'HN0070', popup_info } })
  }),

  http.get('*/api/v1/config/introduction', () =>
    ogAnswer({
      header: {
        image_url: emoji('delivery-truck', { width: 640, height: 300, background: '#fef2f2' }),
        title: 'Mua hôm nay, nhận ngày mai<br><strong>tại điểm nhận gần nhà</strong>',
      },
      contents: [
        {
          image_url: emoji('convenience-store'),
          title: 'Chọn điểm nhận hàng',
          description: 'Cửa hàng quen gần nhà hoặc chỗ làm của bạn.',
        },
        {
          image_url: emoji('shopping-cart'),
          title: 'Đặt hàng trước 22 giờ',
          description: '<ul><li>Không mất phí vận chuyển</li><li>Giá tốt mỗi ngày</li></ul>',
        },
        {
          image_url: emoji('package'),
          title: 'Ghé lấy hàng khi tiện',
          description: 'Hàng được giữ mát tại điểm nhận <b>trong 2 ngày</b>.',
        },
      ],
      toast_message: {
        type: 'info',
        title: '',
        description: 'Bạn đến điểm nhận để lấy hàng, <b>không mất phí vận chuyển</b>.',
        duration: '5',
      },
    }),
  ),

  http.get('*/api/v1/config/support-stations', () =>
    ogAnswer({
      introduction: [
        {
          image_url: emoji('delivery-truck'),
          title: 'Không mất phí vận chuyển',
          description: 'Hàng đến điểm nhận mỗi ngày.',
        },
        { image_url: emoji('snowflake'), title: 'Hàng luôn tươi', description: 'Các điểm nhận có tủ mát.' },
      ],
      station_description: 'Grelby đã có điểm nhận hàng tại:',
      stations: [
        {
          title: 'Hà Nội',
          description: 'Ba Đình, Đống Đa, Hoàn Kiếm, Cầu Giấy, Thanh Xuân, Hai Bà Trưng, Long Biên',
        },
        {
          title: 'Thành phố Hồ Chí Minh',
          description: 'Quận 1, Quận 3, Quận 7, Bình Thạnh, Phú Nhuận, Tân Bình, Thủ Đức',
        },
      ],
    }),
  ),
]
