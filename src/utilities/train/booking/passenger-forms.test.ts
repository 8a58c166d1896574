/*
 * Takes three passengers through choosing types, promotions and a seat swap, with the service's
 * answers coming from the sandbox, and then checks the tickets in the order body. The swap comes
 * after promotions were chosen, to show that offers stay with a type on a seat and don't move
 * along with the passenger.
 */
import { HttpResponse, http } from 'msw'
import trainOrders from 'sandbox/answers/utilities/train-orders'
import { railway } from 'sandbox/answers/utilities/trains'
import { answerWith } from 'sandbox/testing/answer-with'
import { heldTrip } from 'sandbox/testing/train-trip'
import { expect, test } from 'vitest'
import { writeJson } from '@/platform/json/json'
import { Railway } from '../railway'
import { orderBody } from './order-body'
import { PassengerForms } from './passenger-forms'

const [adult, child] = Railway.read(railway).passengerTypes

test('every ticket is ordered with the offer for its own seat, and with its partner', async () => {
  const { add, requests } = answerWith(...trainOrders)
  const forms = new PassengerForms(heldTrip(0))
  const promotionsOf = (place: number, way: 'departure' | 'return') =>
    forms.state.passengers[place]?.[way]?.promotions
  // One after the other, so that each passenger's offers are there before promotions are chosen
  // below.
  for (const [place, type] of [adult, child, adult].entries()) if (type) await forms.chooseType(place, type)
  forms.choosePromotion(0, 'departure', promotionsOf(0, 'departure')?.[0])
  forms.choosePromotion(1, 'return', promotionsOf(1, 'return')?.[1])

  // What was offered on the old seats no longer counts, though nothing is known of the new ones.
  add(http.post('*/train/1.0/promotions', () => HttpResponse.error(), { once: true }))
  // This is ticket 112, which passenger 2 holds; the swap gives them ticket 104 in exchange.
  const last = forms.seats.departure[2]
  // The search inside `chooseSeat` ends at its first failed request, so both swapped seats are
  // left without offers.
  if (last) await forms.chooseSeat(0, 'departure', last)
  expect(forms.filledOrder.passengers[0]?.departure.promotion).toBeUndefined()
  // Asks again for passenger 0 on ticket 112 and then for passenger 2 on ticket 104, which makes
  // the latter the last request.
  await forms.findPromotions()
  forms.choosePromotion(2, 'departure', promotionsOf(2, 'departure')?.[0])

  expect(requests.at(-1)?.body).toMatchObject({
    HanhKhach: { TicketId: 104, RefTicketID: 212, IsVeChieuVe: false, MaPT: 1, ToaSo: '10' },
    bookingCode: 'DI-1',
  })
  // Tickets below 200 are departures here. The signature is only expected when one is given, and
  // `isUsePromotion` must agree with it.
  const ticket = (ticketId: number, refTicketId: number, promotionSignature?: string) =>
    expect.objectContaining({
      ticketId,
      refTicketId,
      isDeparture: ticketId < 200,
      isUsePromotion: promotionSignature !== undefined,
      ...(promotionSignature && { promotionSignature }),
    })
  // Three passengers with two seats each make six tickets, the departures first, each naming its
  // passenger's other ticket.
  const { passengers } = orderBody(forms.filledOrder, {}, undefined)
  expect(writeJson(passengers)).not.toContain('null')
  // Wagon 10 comes before wagon 2.
  expect(passengers).toEqual([
    ticket(112, 204),
    ticket(105, 205),
    ticket(104, 212, '104-1-50'),
    ticket(204, 112),
    ticket(205, 105, '205-2-30'),
    ticket(212, 104),
  ])
})
