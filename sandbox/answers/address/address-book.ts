/*
 * Answers the checkout's address requests from a list held in memory, `book`, which starts with
 * two samples in Hà Nội. A saved address passes through `written`, which turns the sent ids into
 * names with the help of `regions` and builds the full address from them. Adding and editing
 * replace `book` with a new array and send the whole list back, so a later read shows the change.
 * The other handlers serve the region choices and fixed replies for the map and the delivery
 * check.
 */
import { HttpResponse, http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { buyer } from '../../host-state'
import { addressTypes, cities, nameOf, wardsOf } from './regions'

const answer = (data: unknown) => HttpResponse.json({ data })

/**
 * The given address is spread last, so its own city overrides the Hà Nội default.
 */
const sample = (id: string, address: JsonObject) => ({
  customer_id: buyer.user_id,
  qelt_id: buyer.qelt_id,
  address_id: id,
  first_name: 'Nguyễn',
  last_name: 'Thị Mai',
  telephone: buyer.phone,
  city: 'Hà Nội',
  city_id: '1',
  ...address,
})

/** The sample buyer's addresses. What is saved stays until the page is loaded anew. */
let book: readonly JsonObject[] = [
  sample('701', {
    district: 'Quận Ba Đình',
    district_id: '101',
    ward: 'Phường Kim Mã',
    ward_id: '10101',
    street: '214 Kim Mã',
    full_address: '214 Kim Mã, Phường Kim Mã, Quận Ba Đình, Hà Nội',
    latitude: '21.0316',
    longitude: '105.8229',
    is_default_shipping: '1',
    address_type_id: 1,
    address_type_text: 'Nhà riêng',
  }),
  sample('702', {
    district: 'Quận Đống Đa',
    district_id: '102',
    ward: 'Phường Cát Linh',
    ward_id: '10201',
    street: 'Tầng 5, 31 Giảng Võ',
    full_address: 'Tầng 5, 31 Giảng Võ, Phường Cát Linh, Quận Đống Đa, Hà Nội',
    address_type_id: 2,
    address_type_text: 'Văn phòng',
  }),
]

/** For services that send them along. A new buyer has those alone that were saved since. */
export const addressesOfBuyer = ({ isNew = false } = {}) => (isNew ? book.slice(2) : book)

/**
 * Merges in layers, of which the later wins: the old address, blank coordinates, the sent values,
 * the names looked up. An edit thus loses its old latitude and longitude unless the body brings
 * new ones.
 */
function written(body: JsonObject, before: JsonObject = {}): JsonObject {
  const { set_to_default, update_to_default, ...values } = body
  const isDefault = set_to_default ?? update_to_default
  const ids = { city: values.city_id, district: values.district_id, ward: values.ward_id }
  // A missing id becomes the text 'undefined', for which `nameOf` gives ''; the full address then
  // leaves that part out.
  const names = Object.fromEntries(Object.entries(ids).map(([level, id]) => [level, nameOf(String(id))]))
  // Strict comparison: the type's id has to come as a number, or the text stays empty.
  const type = addressTypes.find(({ address_type_id }) => address_type_id === values.address_type_id)
  return {
    ...before,
    latitude: '',
    longitude: '',
    ...values,
    ...names,
    full_address: [values.street, names.ward, names.district, names.city].filter(Boolean).join(', '),
    is_default_shipping: isDefault ? '1' : '0',
    address_type_text: type?.address_type_text ?? '',
  }
}

/**
 * The HTTP status stays 200; only `error` in the body tells of the refusal.
 */
const refusal = (field: string, invalid_message: string) =>
  HttpResponse.json({
    data: [],
    error: {
      code: '400',
      message: 'Địa chỉ chưa đúng',
      invalid_fields: [{ field, invalid_message }],
    },
  })

export default [
  http.get('*/checkout/customer-address', () => answer(book)),

  http.post<never, JsonObject>('*/checkout/customer-address', async ({ request }) => {
    const body = await request.json()
    if (body.telephone === '0000000000') return refusal('telephone', 'Số điện thoại này không tồn tại.')
    // Two addresses make the next one 703. Ids stay unique because no handler here removes an
    // address.
    const id = String(701 + book.length)
    // New ones go to the end, since `addressesOfBuyer` takes the first two for the samples.
    book = [
      ...book.map((address) => ({ ...address, is_new: false })),
      { ...sample(id, written(body)), is_new: true },
    ]
    return answer(book)
  }),

  http.put<{ id: string }, JsonObject>('*/checkout/customer-address/:id', async ({ params, request }) => {
    const body = await request.json()
    // Replaces the address in its place, which keeps the order; an unknown id changes nothing.
    book = book.map((address) => (address.address_id === params.id ? written(body, address) : address))
    return answer(book)
  }),

  http.get('*/checkout/cities-address', () => answer({ cities, address_types: addressTypes })),
  http.get<{ id: string }>('*/checkout/regions/:id', ({ params }) => answer(wardsOf(params.id))),

  http.post('*/checkout/addresses/map-address', () =>
    answer({
      city_id: 1,
      city_name: 'Hà Nội',
      district_id: 101,
      district_name: 'Quận Ba Đình',
      ward_id: 10101,
      ward_name: 'Phường Kim Mã',
    }),
  ),

  http.get('*/api/v2/onboarding/validate-delivery-method', ({ request }) => {
    const isServed = new URL(request.url).searchParams.get('city_id') === '1'
    const errors = [
      {
        message: 'Địa chỉ của bạn <b>chưa hỗ trợ giao tận nơi</b>.',
        type: 'error',
        image: '',
        action_buttons: [
          { label: 'Đóng', action: 'close' },
          { label: 'Chọn điểm nhận', action: 'station' },
        ],
      },
    ]
    return answer(isServed ? { status: '1', station_code: 'HN0042' } : { status: '0', errors })
  }),
]
