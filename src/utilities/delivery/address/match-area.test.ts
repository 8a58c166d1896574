/*
 * Checks that areas are found by name although the map, the phone and the service spell them
 * differently. Each case builds a place, runs one finder over a few areas and compares the name
 * found.
 */
import { expect, test } from 'vitest'
import { Placemark } from '@/platform/device/geocoding'
import { findDistrict, findProvince, findWard } from './match-area'

const areas = (...names: string[]) => names.map((name, place) => ({ id: String(place), name }))
const told = (name: string, more = {}) => ({ name, placemarks: [Placemark.make(more)] })
const inTheSouth = 'Hồ Chí Minh'

// "P. 05" and "Phường 5" both become "PHUONG 5", while "Phường 30" doesn't hold "Phường 3" as
// whole words.
test.each([
  ['Phường 1', ['Phường 10', 'Phường 1'], 'Phường 1'],
  ['P. 05', ['Phường 15', 'Phường 5'], 'Phường 5'],
  ['TT. Củ Chi', ['Xã Củ Chi', 'Thị trấn Củ Chi'], 'Thị trấn Củ Chi'],
  ['Phường 3', ['Phường 4', 'Phường 30'], undefined],
])('the ward "%s" among %j', (ward, wards, found) => {
  expect(findWard(areas(...wards), told(`8 Lê Lợi, ${ward}, Quận 1, Hồ Chí Minh, Việt Nam`))?.name).toBe(
    found,
  )
})

// "Quận 9" becomes Thủ Đức only when the province is Hồ Chí Minh; elsewhere the name stays.
test.each([
  ['H. Đông Anh', 'Hà Nội', ['Đống Đa', 'Huyện Đông Anh'], 'Huyện Đông Anh'],
  ['Quận 9', inTheSouth, ['Quận 1', 'Thành phố Thủ Đức'], 'Thành phố Thủ Đức'],
  ['Quận 2', 'Hà Nội', ['Thành phố Thủ Đức'], undefined],
  ['Quận 1', inTheSouth, ['Quận 10', 'Quận 11', 'Quận 1'], 'Quận 1'],
])('the district "%s" of %s among %j', (district, province, districts, found) => {
  const place = told(`8 Lê Lợi, Phường 1, ${district}, ${province}, Việt Nam`)
  expect(findDistrict(areas(...districts), place, province)?.name).toBe(found)
})

test('what the phone knows counts where the map tells too little', () => {
  const provinces = areas('Hà Nội', 'Thành phố Hồ Chí Minh')
  // A name without five parts gives no province, so "HO CHI MINH" from the placemark decides.
  expect(findProvince(provinces, told('8 Lê Lợi', { administrativeArea: 'Ho-Chi-Minh' }))?.name).toBe(
    'Thành phố Hồ Chí Minh',
  )
  expect(findProvince(provinces, told('8 Lê Lợi'))).toBeUndefined()
})
