import { getResponse, HttpResponse, http } from 'msw'
import addressBook from 'sandbox/answers/address/address-book'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test, vi } from 'vitest'
import { fakeHost } from '@/platform/host/fake-host'
import { readList, readMap } from '@/platform/json/readers'
import { CustomerAddress } from '../customer-address'
import { AddressBloc, errorsOf } from './address-bloc'
import { noWard } from './region-records'

const region = (id: string) => ({ id, name: `R${id}` })
const filled = {
  name: 'Nguyễn Văn  A',
  phone: '0901234567',
  street: ' 12 Láng Hạ ',
  city: region('1'),
  district: region('101'),
  ward: region('10101'),
}

test('a new address is added once, and changed from then on', async () => {
  const { requests } = answerWith(...addressBook)
  const bloc = new AddressBloc()
  bloc.change({ ...filled, addressTypeId: 2 })
  const saved = await bloc.save()
  const addressId = saved.ok ? saved.value.addressId : ''
  expect(addressId).not.toBe('')
  await bloc.save()
  expect(requests.map(({ method, url }) => `${method} ${new URL(url).pathname}`)).toEqual([
    'POST /checkout/customer-address',
    `PUT /checkout/customer-address/${addressId}`,
  ])
  expect(requests[0]?.body).toEqual({
    city_id: 1,
    district_id: 101,
    ward_id: 10101,
    street: '12 Láng Hạ',
    first_name: 'Nguyễn',
    last_name: 'Văn  A',
    telephone: '0901234567',
    set_to_default: false,
    address_type_id: 2,
  })
  expect(requests[1]?.body).toHaveProperty('update_to_default', false)
})

/** Saves an address while the service answers so; "lost" acts, but its answer never comes. */
async function saveAnswered(answer: 'unmarked' | 'lost' | 'failed') {
  const { requests, add } = answerWith(...addressBook)
  add(
    http.post('*/customer-address', async ({ request }) => {
      if (answer === 'failed') return new HttpResponse(null, { status: 502 })
      const saved = await getResponse(addressBook, request)
      if (answer === 'lost') return new HttpResponse(null, { status: 504 })
      const { data } = readMap(await saved?.json())
      return HttpResponse.json({
        data: readList(data).map((row) => ({ ...readMap(row), is_new: undefined })),
      })
    }),
  )
  const bloc = new AddressBloc()
  bloc.change({ ...filled, street: `${answer} 12 Láng Hạ` })
  const saved = await bloc.save()
  return { saved: saved.ok ? saved.value.street : undefined, sent: requests.map(({ method }) => method) }
}

test('the added address is found where no answer marks it, or none has come', async () => {
  expect(await saveAnswered('unmarked')).toEqual({ saved: 'unmarked 12 Láng Hạ', sent: ['POST'] })
  expect(await saveAnswered('lost')).toEqual({ saved: 'lost 12 Láng Hạ', sent: ['POST', 'GET'] })
  expect(await saveAnswered('failed')).toEqual({ saved: undefined, sent: ['POST', 'GET'] })
})

test.each([
  ['another phone number', { phone: '0912345678' }, 21.03],
  ['another street', { street: '9 Láng Hạ' }, undefined],
  ['another ward', { ward: region('10102') }, undefined],
])('with %s, the pin on the map is kept only where it still fits', async (_, change, latitude) => {
  const { requests } = answerWith(...addressBook)
  const bloc = new AddressBloc(
    CustomerAddress.make({
      addressId: '701',
      firstName: 'Mai',
      telephone: '0901234567',
      street: '12 Láng Hạ',
      cityId: '1',
      districtId: '101',
      wardId: '10101',
      latitude: '21.03',
      longitude: '105.82',
      isDefaultShipping: true,
    }),
  )
  bloc.change(change)
  await bloc.save()
  expect(requests[0]?.body).toMatchObject({ first_name: 'Mai', update_to_default: true })
  expect(readMap(requests[0]?.body).latitude).toBe(latitude)
})

test('the service’s word on the phone number stands until the number changes', async () => {
  answerWith(...addressBook)
  const bloc = new AddressBloc()
  bloc.change({ ...filled, phone: '0000000000' })
  expect((await bloc.save()).ok).toBe(false)
  expect(errorsOf(bloc.state).phone).toBe('Số điện thoại này không tồn tại.')
  bloc.change({ phone: '0901234567' })
  expect(errorsOf(bloc.state).phone).toBeUndefined()
})

test('nothing is sent while a ward is missing', async () => {
  const { requests } = answerWith()
  const bloc = new AddressBloc()
  bloc.change(filled)
  bloc.chooseDistrict(region('102'))
  expect(await bloc.save()).toMatchObject({ ok: false, failure: { kind: 'incomplete' } })
  expect(requests).toEqual([])
})

test('a district without wards is saved without one', async () => {
  const { requests } = answerWith(...addressBook)
  const bloc = new AddressBloc()
  bloc.change({ ...filled, ward: noWard })
  expect((await bloc.save()).ok).toBe(true)
  expect(requests[0]?.body).not.toHaveProperty('ward_id')
})

test('a place that is known only in part leaves the rest to the buyer', async () => {
  fakeHost({
    '/channel/checkout': { getCurrentAddress: { current_address: '1 A, Đảo, Ba Đình, Hà Nội, VN' } },
  })
  const part = { city_id: 1, city_name: 'Hà Nội', district_id: 0, district_name: '', ward_id: 0 }
  answerWith(
    http.post('*/map-address', () => HttpResponse.json({ data: part })),
    ...addressBook,
  )
  const bloc = new AddressBloc()
  await bloc.load()
  await vi.waitFor(() => expect(bloc.state.city?.name).toBe('Hà Nội'))
  expect(bloc.state).toMatchObject({ district: undefined, ward: undefined })
})

test('the place of the phone is proposed, unless the buyer has begun to choose', async () => {
  fakeHost({
    '/channel/checkout': { getCurrentAddress: { current_address: '1 A, Kim Mã, Ba Đình, Hà Nội, VN' } },
  })
  const { requests } = answerWith(...addressBook)
  const bloc = new AddressBloc()
  await bloc.load()
  await vi.waitFor(() => expect(bloc.state.ward?.name).toBe('Phường Kim Mã'))
  expect(requests.find(({ method }) => method === 'POST')?.body).toEqual({
    city_name: ' Hà Nội',
    district_name: ' Ba Đình',
    ward_name: ' Kim Mã',
  })

  const answered = vi.fn()
  answerWith(
    http.post('*/map-address', () => {
      answered()
      return HttpResponse.json({ data: { city_id: 1, city_name: 'Hà Nội' } })
    }),
    ...addressBook,
  )
  const other = new AddressBloc()
  const loading = other.load()
  other.chooseCity(region('24'))
  await loading
  await vi.waitFor(() => expect(answered).toHaveBeenCalled())
  await new Promise((resolve) => setTimeout(resolve))
  expect(other.state.city?.id).toBe('24')
})
