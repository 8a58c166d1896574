/*
 * Asks the service which promotions one passenger can have on one seat, sending the seat, the
 * train and the passenger's type under the service's own field names.
 */
import { goodsClient } from '@/common/services/goods-client'
import { or, strict } from '@/platform/json/fields'
import { Seat } from '../seat'
import { SeatPromotion } from '../seat-promotion'
import { Train, Wagon } from '../train'
import type { ChosenTrain, TrainPassenger } from '../train-order'

/**
 * The names are also keys of orders and passengers, so a `Way` can index both.
 */
export type Way = 'departure' | 'return'

/** What a passenger is offered on their seat of one way. */
export function fetchPromotions({ train, bookingCode }: ChosenTrain, passenger: TrainPassenger, way: Way) {
  const isReturn = way === 'return'
  // With tickets 104 out and 204 back, asking for the return sends 204 as `TicketId` and 104 as
  // `RefTicketID`; without another seat the reference is 0.
  const [own, other] = isReturn
    ? [passenger.return, passenger.departure]
    : [passenger.departure, passenger.return]
  const { LoaiCho, ChoSo, TicketId, GiaVe } = Seat.write(own?.seat ?? Seat.make())
  const { ToaSo, ToaXe } = Wagon.write(own?.wagon ?? Wagon.make())
  const { MacTau, NgayDi, NgayXP, MaGaDi, MaGaDen, GaDiKM, GaDenKM, GioDi } = Train.write(train)
  // An empty list counts as an answer: `PassengerForms` asks again only while `promotions` is
  // undefined.
  return goodsClient.post(
    'train/1.0/promotions',
    {
      HanhKhach: {
        LoaiCho,
        MaPT: passenger.type?.code ?? null,
        ToaSo,
        ToaXe,
        ChoSo,
        TicketId,
        GiaVe,
        RefTicketID: other?.seat.ticketId ?? 0,
        IsVeChieuVe: isReturn,
        IdentityNo: '0',
        // The service wants the colon.
        'DateOfBirth:': '',
      },
      trainInfo: { MacTau, NgayDi, NgayXP, MaGaDi, MaGaDen, GaDiKM, GaDenKM, GioDi },
      bookingCode: bookingCode ?? null,
    },
    { as: or(strict.rows(SeatPromotion), []) },
  )
}
