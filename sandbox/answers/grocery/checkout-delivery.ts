/*
 * Works out where and when an order can be delivered. carriersFor() describes the station and the
 * door side by side, asking the handlers of the station and address services for their data, and
 * marks the one that the request chose. deliveryDays() offers five days and settles on one, for
 * the carriers here and for other callers with a lead time of their own.
 */
import { getResponse, type RequestHandler } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { readInt, readList, readMap, readText } from '@/platform/json/readers'
import { hostState } from '../../host-state'
import addressBook from '../address/address-book'
import stations from './station'

/**
 * The carriers below spell this fee out in their texts, also as 20.000đ less 5.000đ, so a new
 * amount has to be changed there too.
 */
export const doorFee = 15_000

/** The two ways of delivery as the request wants them, with the chosen one. */
export async function carriersFor(request: JsonObject) {
  const sent = readMap(request.req_list_carrier)
  // A positive address id means delivery to the door. The chosen side is then read from the
  // request's own field, and the other side from the carrier list sent along, so that switching
  // back finds the earlier station or address.
  const isD2d = readInt(request.req_address_id) > 0
  const [station, address] = await Promise.all([
    stationOf(isD2d ? readMap(sent.station).station_code : request.req_station_code),
    addressOf(isD2d ? request.req_address_id : readMap(sent.d2d).address_id_selected),
  ])
  const time = String(deliveryDays(request.req_station_delivery_timestamp).chosen)
  const common = { delivery_timestamp_selected: time, delivery_duration_note: 'Nhận hàng từ <b>10:00</b>' }
  return {
    isD2d,
    station,
    carriers: {
      station: {
        ...common,
        title: 'Điểm nhận hàng',
        name: station.name,
        full_address: station.full_address,
        station_code: station.code,
        value_shipping_fee: '<strong>Miễn phí</strong>',
        is_selected: !isD2d,
      },
      d2d: {
        ...common,
        title: 'Giao tận nơi',
        is_d2d: true,
        full_address: address.full_address,
        address_id_selected: address.address_id,
        station_code: station.code,
        value_shipping_fee: '<strong>15.000đ</strong>',
        shipping_detail: {
          message_detail: 'Phí giao hàng tính theo <b>khoảng cách</b>.',
          list_detail: [
            { label: 'Phí giao tiêu chuẩn', value: '20.000đ' },
            { label: 'Ưu đãi', value: '-5.000đ' },
            { label: '-', value: '' },
            { label: 'Tổng phí', value: '<b>15.000đ</b>' },
          ],
        },
        is_selected: isD2d,
      },
    },
  }
}

/** The days from which the buyer can choose; the wanted one is chosen if it is open. */
export function deliveryDays(wanted: unknown, daysAhead = 1) {
  const today = new Date()
  const days = Array.from({ length: 5 }, (_, index) => {
    // Date carries days past the end of the month over: on 30 June, day 31 becomes 1 July. The
    // hour is 10 in local time.
    const day = new Date(today.getFullYear(), today.getMonth(), today.getDate() + daysAhead + index, 10)
    return { seconds: day.getTime() / 1000, text: weekday.format(day), isClosed: day.getDay() === 0 }
  })
  const open = days.filter(({ isClosed }) => !isClosed)
  // The wanted time must match to the second, or the first open day is taken. On a Saturday with
  // daysAhead 1 the list starts with a closed Sunday, so Monday is chosen.
  const chosen = open.find(({ seconds }) => seconds === readInt(wanted)) ?? open[0]
  return {
    chosen: chosen?.seconds ?? 0,
    text: chosen?.text ?? '',
    times: days.map(({ seconds, text, isClosed }) => ({
      delivery_timestamp: String(seconds),
      delivery_time_text: text,
      is_off_day: isClosed,
      message_off: isClosed ? 'Nghỉ' : '',
      is_selected: seconds === chosen?.seconds,
    })),
  }
}

const weekday = new Intl.DateTimeFormat('vi-VN', { weekday: 'long', day: '2-digit', month: '2-digit' })

async function stationOf(code: unknown): Promise<JsonObject> {
  const present = hostState.state.grelbyStation
  const found = await ask(stations, `/api/v1/qestras/code/${readText(code) || present.code}`)
  const station = readMap(readMap(found.data).station)
  // An answer without a code counts as not found, and the buyer's present station stands in, with
  // its address under the name that the carriers read.
  return station.code ? station : { ...present, full_address: present.address }
}

/** The buyer's first address, unless another one is asked for. */
async function addressOf(id: unknown): Promise<JsonObject> {
  const book = readList((await ask(addressBook, '/checkout/customer-address')).data).map(readMap)
  return book.find(({ address_id }) => readText(address_id) === readText(id)) ?? book[0] ?? {}
}

/** The other services know stations and addresses. */
async function ask(service: RequestHandler[], path: string): Promise<JsonObject> {
  // getResponse() hands the request straight to the handlers instead of sending it, and gives
  // undefined if none of them answers.
  const response = await getResponse(service, new Request(`https://services.zorvo.example${path}`))
  return readMap(await response?.json())
}
