import { maybe, or, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** A kind of place that buyers can look for: seats, berths. */
export const SeatGroup = record({ code: strict.text('Code'), name: strict.text('Name') })
export type SeatGroup = Of<typeof SeatGroup>

export const SeatType = record({
  code: strict.text('MaLoaiCho'),
  groupCode: strict.text('NhomCho'),
  description: maybe.text('DienGiai'),
})
export type SeatType = Of<typeof SeatType>

/** Adults, children, students, the elderly. */
export const PassengerType = record({
  code: strict.int('MaPT'),
  name: strict.text('TenPTOnline'),
  image: maybe.text('HinhAnh'),
  /** The share of the full fare that they pay, in per cent. */
  share: or(strict.int('TyLe'), 100),
  ages: strict.one(record({ from: strict.int('NhoNhat'), to: strict.int('LonNhat') }), 'DoiTuoi'),
})
export type PassengerType = Of<typeof PassengerType>

export const TrainStation = record(
  {
    id: strict.int('Id'),
    code: strict.text('MaGa'),
    name: strict.text('TenGa'),
    city: maybe.text('ThanhPho'),
    /** Other words by which it is found. */
    searchKeys: maybe.text('SKeys'),
  },
  { equalBy: ['id'] },
)
export type TrainStation = Of<typeof TrainStation>

/** What holds for all trains. */
export const Railway = record({
  seatGroups: or(strict.rows(SeatGroup, 'ListNhomCho'), []),
  seatTypes: or(strict.rows(SeatType, 'ListLoaiCho'), []),
  passengerTypes: or(strict.rows(PassengerType, 'ListDoiTuongKH'), []),
  stations: or(strict.rows(TrainStation, 'ListGaBacNam'), []),
  /** How many days ahead a trip can be booked. */
  dayLimit: maybe.int('dateLimitation'),
})
export type Railway = Of<typeof Railway>

/** What a passenger of this type saves, "Giảm 15% áp dụng trên 60 tuổi"; nothing for adults. */
export function discountText(type: PassengerType | undefined): string {
  const discount = `Giảm ${100 - (type?.share ?? 100)}%`
  const { from = 0, to = 0 } = type?.ages ?? {}
  switch (type?.name) {
    case 'Người lớn':
      return ''
    case 'Sinh viên':
      return discount
    case 'Người cao tuổi':
      return `${discount} áp dụng trên ${from} tuổi`
    case 'Trẻ em':
      return `${discount} áp dụng từ ${from}-${to} tuổi`
    default:
      return 'Đối tượng'
  }
}
