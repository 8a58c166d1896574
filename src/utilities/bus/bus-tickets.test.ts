import { expect, test } from 'vitest'
import { DateTime } from '@/platform/format/date-time'
import { parseJson, writeJson } from '@/platform/json/json'
import { CoursePayment, FlowerPayment, LotteryPayment } from '../base/orders/payment-records'
import { TicketData, TicketDetailData } from './bus-tickets'

const leg =
  '"id":9001,"reservationId":4711,"departureLocationId":24,"departureLocationName":"Bến xe Miền Đông",' +
  '"departureLocationAddress":"292 Đinh Bộ Lĩnh","arrivalLocationId":31,"arrivalLocationName":"Bến xe Đà Lạt",' +
  '"arrivalLocationAddress":"1 Tô Hiến Thành","pickupId":7,"pickupAddress":"Hàng Xanh","pickupText":"Cổng 2",' +
  '"dropOffId":"12","dropOffAddress":null,"dropOffText":{"vi":"Bến"},"departureDate":"2024-06-05T08:00:00.000",' +
  '"arrivalDate":"2024-06-05","tripName":"Sài Gòn - Đà Lạt","companyId":"55","companyName":"Xe Mây Trắng",' +
  '"ticket":2,"seatPosition":"A1, A2","ticketCode":"VT77","seatType":1,"seatTypeName":"Giường nằm","duration":420,'
const seats =
  '"dropOffPointId":3,"dropOffInfo":"Bến xe","dropOffTransferInfo":null,"arriveTransferId":0,"seats":[{"id":1,' +
  '"reservationId":4711,"itineraryId":9001,"ticketId":5,"seatCode":"A1","code":"A1","coach":1,"row":1,"column":2,' +
  '"fare":250000}],'
const booking =
  '"contactPhoneNumber":"0901234567","contactEmail":"mai@thu.example","customerName":"Trần Mai",' +
  '"customerPhoneNumber":"0901234567","customerEmail":null,"customerIdNumber":79123,"bookingCode":"BK1",' +
  '"source":"app","version":"2","supplier":"bus","bookingStatus":"PAID","paymentId":88,"isExportInvoice":0,' +
  '"udid":"phone-1","createdAt":"2024-06-01T03:00:00.000Z","updatedAt":null,"partnerTransactionId":"P1",' +
  '"ticketCode":"VT77","zorvoId":"Z1","tirselId":"T1","ip":"10.0.0.1",'
const payment =
  '"payment":{"id":88,"totalAmount":500000,"paymentFee":0,"serviceFee":5000,"commission":1,"priceAfterPromo":495000,' +
  '"priceBeforePromo":500000,"voucherInfoCode":null,"voucherInfoCid":null,"voucherInfoV":null,' +
  '"orderStatus":"SUCCESS","paymentStatus":"PAID","transactionId":"T9","deliverTime":null,"orderId":"O9",' +
  '"paymentTime":"2024-06-01T10:00:00.000","cashInAmount":"495000","cashOutAmount":0,"paymentType":"wallet",' +
  '"confirmationTypeId":"1","oneClickCheckout":false,"createdAt":null,"updatedAt":null,"cashbackCoreId":[1],' +
  '"comparisionCode":"C"},'

const listed =
  `{"id":4711,"provider":"bus","contactLastName":"Trần","contactFirstName":"Mai",${booking}${payment}` +
  `"itineraries":[{${leg}"policy":"Không hoàn vé","pickup":"Cổng 2","transferId":null,"transfer":"Xe nhỏ",${seats}` +
  '"arrivalCityName":"Đà Lạt","departureCityName":"Hồ Chí Minh"}]}'
const detail =
  `{"id":4711,"provider":"bus","contactLastName":"Trần","contactFirstName":"Mai","mobileBuyer":"0901234567",` +
  `${booking}"description":null,${payment}"itineraries":[{${leg}"policy":"[\\"Đến sớm\\",\\"Mang giấy tờ\\"]",` +
  `"pickup":null,"transferId":4,"transfer":5,${seats}"vehicleNumber":"51B-123.45","driverName":"Anh Tư",` +
  '"driverPhoneNumber":"0901, 0902","departureCityName":"Hồ Chí Minh","arrivalCityName":"Đà Lạt",' +
  '"pickupTime":"07:30","transferTime":null,"dropOffPointTime":"15:00","arriveTransferTime":null,' +
  '"description":null}],"note":"Ghế dưới","warnings":["Đến trước 30 phút"],"policyWarning":null,"policies":[{"id":1,' +
  '"reservationId":4711,"title":"Trước 24 giờ","description":"","fee":"10","currency":"%","cancelFee":50000,' +
  '"feeContent":"10%"}]}'

test('tickets are written as they were read', () => {
  expect(writeJson(TicketData.write(TicketData.read(parseJson(listed))))).toBe(listed)
  expect(writeJson(TicketDetailData.write(TicketDetailData.read(parseJson(detail))))).toBe(detail)
})

test('a ticket on its page tells policies, drivers and local times; its payment warning is never sent', () => {
  const sent = detail
    .replace('"note"', '"paymentWarning":"Chưa trả","note"')
    .replace('"2024-06-05"', '"2024-06-05T23:30:00+07:00"')
  const ticket = TicketDetailData.read(parseJson(sent))
  const [itinerary] = ticket.itineraries ?? []
  expect(itinerary?.policy).toEqual(['Đến sớm', 'Mang giấy tờ'])
  expect(itinerary?.driverPhoneNumber).toEqual(['0901', '0902'])
  expect(itinerary?.arrivalDate).toEqual(DateTime.utc(2024, 6, 5, 16, 30).toLocal())
  expect(ticket.createdAt?.isUtc).toBe(true)
  expect(ticket.paymentWarning).toBe('Chưa trả')
  expect(TicketDetailData.write(ticket)).not.toHaveProperty('paymentWarning')
})

test.each([
  ['a text for a status', '"bookingStatus":"PAID"', '"bookingStatus":1', 'bookingStatus'],
  ['whole đồng', '"fare":250000', '"fare":250000.5', 'itineraries.0.seats.0.fare'],
  ['numbers as numbers', '"cashOutAmount":0', '"cashOutAmount":"0"', 'payment.cashOutAmount'],
  ['texts as policy lines', '\\"Đến sớm\\"', '7', 'itineraries.0.policy'],
])('a ticket needs %s', (_, good, bad, path) => {
  expect(() => TicketDetailData.read(parseJson(detail.replace(good, bad)))).toThrow(path)
})

test('a ticket that has just been paid has no policies yet', () => {
  const early = detail.replace(/"policies":.*/, '"x":0}')
  expect(TicketDetailData.read(parseJson(early)).policies).toEqual([])
})

test('flowers keep their times as texts where the lottery needs dates', () => {
  const sent = { createdAt: '5 tháng 6', subPaymentType: { a: 1 } }
  expect(FlowerPayment.write(FlowerPayment.read(sent))).toMatchObject(sent)
  expect(() => LotteryPayment.read(sent)).toThrow('createdAt')
  expect(() => CoursePayment.read({ totalAmount: '12000' })).toThrow('totalAmount')
  expect(writeJson(CoursePayment.write({}))).toBe(
    '{"id":null,"totalAmount":null,"promoRate":null,"orderStatus":null,"paymentStatus":null,"totalNETAmount":null}',
  )
})
