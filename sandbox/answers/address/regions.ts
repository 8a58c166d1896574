/**
 * Holds the cities, districts, wards and address types that the address answers draw on, and looks
 * names up by id. Cities carry their districts, while wards sit in a separate table under their
 * district's id. `wardsOf` fills the gaps in that table, and `nameOf` goes through it too, so a
 * ward made up there can be named later.
 */
const ward = (ward_id: string, ward_name: string) => ({ ward_id, ward_name })
const district = (district_id: string, district_name: string) => ({ district_id, district_name })

export const addressTypes = [
  { address_type_id: 1, address_type_text: 'Nhà riêng' },
  { address_type_id: 2, address_type_text: 'Văn phòng' },
]

/**
 * A district's id is its city's plus two digits, and a ward's its district's plus two: 1, 101,
 * 10101. This keeps the levels apart, which `nameOf` needs. `search` holds spellings without
 * accents.
 */
export const cities = [
  {
    city_id: '1',
    city_name: 'Hà Nội',
    search: 'ha noi hn thu do',
    districts: [
      district('101', 'Quận Ba Đình'),
      district('102', 'Quận Đống Đa'),
      district('103', 'Quận Hoàn Kiếm'),
      district('104', 'Quận Cầu Giấy'),
      district('105', 'Quận Thanh Xuân'),
    ],
  },
  {
    city_id: '24',
    city_name: 'Hồ Chí Minh',
    search: 'ho chi minh hcm sai gon',
    districts: [district('2401', 'Quận 1'), district('2402', 'Quận 3'), district('2403', 'Quận Bình Thạnh')],
  },
  {
    city_id: '15',
    city_name: 'Đà Nẵng',
    search: 'da nang dn',
    districts: [district('1501', 'Quận Hải Châu'), district('1502', 'Quận Sơn Trà')],
  },
  { city_id: '20', city_name: 'Cần Thơ', search: 'can tho', districts: [district('2001', 'Quận Ninh Kiều')] },
  {
    city_id: '31',
    city_name: 'Hải Phòng',
    search: 'hai phong',
    districts: [district('3101', 'Quận Lê Chân')],
  },
  {
    city_id: '46',
    city_name: 'Huế',
    search: 'thua thien hue',
    districts: [district('4601', 'Quận Phú Xuân')],
  },
]

/**
 * Keyed by district id; the numeric keys are strings at run time, so '101' finds its list.
 */
const wards: Readonly<Record<string, ReturnType<typeof ward>[]>> = {
  101: [
    ward('10101', 'Phường Kim Mã'),
    ward('10102', 'Phường Cống Vị'),
    ward('10103', 'Phường Đội Cấn'),
    ward('10104', 'Phường Thành Công'),
  ],
  102: [ward('10201', 'Phường Cát Linh'), ward('10202', 'Phường Trung Liệt')],
  103: [ward('10301', 'Phường Tràng Tiền'), ward('10302', 'Phường Hàng Trống')],
  2401: [ward('240101', 'Phường Bến Nghé'), ward('240102', 'Phường Bến Thành')],
}

/** Those that nobody has listed have a ward in the middle. */
export const wardsOf = (districtId: string) =>
  wards[districtId] ?? [ward(`${districtId}01`, 'Phường Trung Tâm')]

/** The name of a city, district or ward. */
export function nameOf(id: string): string {
  // Tries city, then district, then ward, and the first hit counts.
  const found = cities.find(({ city_id }) => city_id === id)?.city_name
  const districts = cities.flatMap((city) => city.districts)
  const foundDistrict = districts.find(({ district_id }) => district_id === id)?.district_name
  // Includes the wards made up for unlisted districts: '10401' gives 'Phường Trung Tâm', as 104
  // has no list. An id found nowhere ends as ''.
  const allWards = districts.flatMap(({ district_id }) => wardsOf(district_id))
  return found ?? foundDistrict ?? allWards.find(({ ward_id }) => ward_id === id)?.ward_name ?? ''
}
