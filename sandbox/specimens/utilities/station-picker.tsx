import type { ReactNode } from 'react'
import { SpecimenButton } from 'sandbox/specimen-button'
import { normalizeString } from '@/platform/format/search-text'
import { rootNavigator } from '@/platform/navigation/navigator'
import { fail, ok } from '@/platform/result/result'
import { PickStations } from '@/utilities/base/station-picker/pick-stations'
import type { StationKind } from '@/utilities/base/station-picker/station-kind'
import { StationPair, type StationWords } from '@/utilities/base/station-picker/station-pair'

interface Station {
  name: string
  city: string
}

const stations: readonly Station[] = [
  { name: 'Hà Nội', city: 'Hà Nội' },
  { name: 'Đà Nẵng', city: 'Đà Nẵng' },
  { name: 'Sài Gòn', city: 'TP. Hồ Chí Minh' },
  { name: 'Nha Trang', city: 'Khánh Hoà' },
]

const kind: StationKind<Station> = {
  pickerName: ({ name }) => name,
  pickerSubName: ({ city }) => city,
  isMatch: ({ name, city }, filter) =>
    [name, city].some((text) => normalizeString(text).includes(normalizeString(filter))),
  isSame: (one, other) => one.name === other.name,
}

const words: StationWords = {
  start: { title: 'Ga đi', hint: 'Chọn ga đi' },
  end: { title: 'Ga đến', hint: 'Chọn ga đến' },
}

const picking = {
  kind,
  words,
  choice: { picking: 'start' },
  card: ({ name, city }: Station) => `${name}, ${city}`,
} as const

const pair = { kind, words, onTap: () => {}, onSwap: () => {} }

const open = (page: ReactNode) => <SpecimenButton onTap={() => rootNavigator.push(page)}>Mở</SpecimenButton>

export default {
  'Chọn hai ga': open(<PickStations {...picking} load={async () => ok(stations)} />),
  'Không tải được': open(<PickStations {...picking} load={async () => fail({ kind: 'unreachable' })} />),
  'Hai ga, chưa chọn': <StationPair {...pair} />,
  'Hai ga, đã chọn': <StationPair {...pair} start={stations[0]} end={stations[2]} />,
  'Hai ga, không đổi được': <StationPair {...pair} start={stations[0]} end={stations[2]} isEnabled={false} />,
}
