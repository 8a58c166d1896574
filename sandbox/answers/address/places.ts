/*
 * Keeps a short list of streets in Hà Nội and finds places in it by text or by position. The
 * autocomplete handler compares the typed text with whole addresses and returns the matches as
 * predictions. `placeNear` works from coordinates instead and gives the closest street.
 */
import { HttpResponse, http } from 'msw'
import { normalizeString } from '@/platform/format/search-text'

interface Place {
  street: string
  ward: string
  district: string
  lat: number
  long: number
}

const place = (street: string, ward: string, district: string, lat: number, long: number): Place => ({
  street,
  ward,
  district,
  lat,
  long,
})

/** Streets of Hà Nội, some of which lie near the sample stations. */
export const places: readonly Place[] = [
  place('214 Kim Mã', 'Phường Kim Mã', 'Quận Ba Đình', 21.0316, 105.8229),
  place('54 Liễu Giai', 'Phường Cống Vị', 'Quận Ba Đình', 21.0359, 105.8137),
  place('25 Láng Hạ', 'Phường Thành Công', 'Quận Ba Đình', 21.0172, 105.8169),
  place('72 Nguyễn Trãi', 'Phường Thượng Đình', 'Quận Thanh Xuân', 21.0003, 105.8168),
  place('12 Hàng Bài', 'Phường Tràng Tiền', 'Quận Hoàn Kiếm', 21.0243, 105.8527),
  place('89 Cầu Giấy', 'Phường Quan Hoa', 'Quận Cầu Giấy', 21.0333, 105.7996),
  place('6 Đội Cấn', 'Phường Đội Cấn', 'Quận Ba Đình', 21.0353, 105.8262),
  place('31 Giảng Võ', 'Phường Cát Linh', 'Quận Đống Đa', 21.0287, 105.8268),
  place('140 Thái Hà', 'Phường Trung Liệt', 'Quận Đống Đa', 21.0119, 105.8209),
  place('8 Tràng Thi', 'Phường Hàng Trống', 'Quận Hoàn Kiếm', 21.0279, 105.8476),
]

export const addressOf = ({ street, ward, district }: Place): string =>
  [street, ward, district, 'Hà Nội'].join(', ')

/** The sample place that lies nearest to a point. */
export function placeNear(lat: number, long: number): Place {
  // Measured in degrees, not metres, which is enough to rank places this close together. For the
  // point 21.03, 105.826, 31 Giảng Võ is about 0.0015 away and 214 Kim Mã about 0.0035, so the
  // former wins.
  const distance = (other: Place) => Math.hypot(other.lat - lat, other.long - long)
  // On a tie the earlier place stays. Without a start value `reduce` throws on an empty list, so
  // `places` needs at least one entry.
  return places.reduce((best, other) => (distance(other) < distance(best) ? other : best))
}

export default [
  http.get('*/api/v1/place/autocomplete', ({ request }) => {
    const wanted = normalizeString(new URL(request.url).searchParams.get('input') ?? '')
    // Both sides are normalized alike before they are compared. An empty wanted text matches every
    // place.
    const found = places.filter((known) => normalizeString(addressOf(known)).includes(wanted))
    // The id holds the position in `places`, not in the matches: 54 Liễu Giai is `place-1` however
    // few are found. Reordering the list changes the ids.
    const predictions = found.map((known) => ({
      description: addressOf(known),
      place_id: `place-${places.indexOf(known)}`,
      structured_formatting: { main_text: known.street, secondary_text: known.district },
    }))
    return HttpResponse.json({ code: 1, status: '1', data: { predictions } })
  }),
]
