import { delay, HttpResponse, http } from 'msw'
import bills from 'sandbox/answers/utilities/bills'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { finalUser } from '@/common/session/final-user'
import { Category } from '../../base/catalogue/category'
import { billOrdered } from '../bill-news'
import { nothingDue } from '../found-bills'
import { BillForm, formatCode } from './bill-form'

beforeEach(() => {
  finalUser.update((state) => ({ ...state, user: { userStatus: 'Linked', tirselUserToken: 'u' } }))
})

async function formOf(kind: string, query = '') {
  const category = Category.make({ id: kind, checkoutVersion: 'v3' })
  const form = new BillForm(category, new URL(`https://zorvo.example/tien-ich/x?${query}`))
  await form.load()
  return form
}

const answer = (data: object) => HttpResponse.json({ error: { status: 1 }, data })
const queries = '*/query_bill'

test('an answer for a code that has been changed is dropped, with the part that was typed for it', async () => {
  const { add } = answerWith(...bills)
  add(
    http.post(queries, async ({ request }) => {
      const { customerId } = (await request.clone().json()) as { customerId: string }
      if (customerId === 'X9') await delay(50)
      return undefined
    }),
  )
  const form = await formOf('finance-bill', 'ncc=HOMECASH&mkh=X8')
  await form.check()
  form.typeAmount(60_000)
  expect(form.order?.found).toMatchObject({ totalBillAmount: 60_000, bills: [{ amount: '60000.0' }] })

  form.setCode('X9')
  const late = form.check()
  form.setCode('Y1')
  await form.check()
  await late
  expect(form.state.isChecking).toBe(false)
  expect(form.order).toMatchObject({ customerId: 'Y1', found: { totalBillAmount: 1_600_000 } })

  form.typeAmount(49_999)
  expect(form.order).toBeUndefined()
  form.choosePart('least')
  expect(form.order?.found.totalBillAmount).toBe(50_000)
  form.choosePart('whole')
  expect(form.order?.found.totalBillAmount).toBe(1_600_000)
})

test('each code of electricity is asked of the branch that knows it, and paid there', async () => {
  const { requests } = answerWith(...bills)
  const form = await formOf('electric-bill', 'mkh=pe 12')
  await form.check()
  expect(form.order?.provider).toMatchObject({ providerId: 'evnhcm', productId: 'evn-hcm' })
  form.setCode('PD5')
  await form.check()
  const asked = requests.filter(({ url }) => url.includes('query_bill')).map(({ body }) => body)
  expect(asked).toEqual([
    { customerId: 'PE12', productId: 'evn-hcm', session_profilling: '' },
    { customerId: 'PD5', productId: 'evn-hn', session_profilling: '' },
  ])
})

test('why nothing can be paid is said once, in its place', async () => {
  const { add } = answerWith(...bills)
  const form = await formOf('electric-bill', 'mkh=PD1')
  const ordered = vi.fn()
  const told = vi.fn()
  form.ordered.listen(ordered)
  form.told.listen(told)
  const after = async (data: object) => {
    add(http.post(queries, () => answer(data), { once: true }))
    await form.check()
    return form.state.codeError
  }
  expect(await after({ returnCode: 1, responseMessage: 'Hết nợ' })).toBe('Hết nợ')
  expect(await after({ returnCode: 99, responseMessage: 'Bảo trì' })).toBe('')
  expect(told).toHaveBeenCalledExactlyOnceWith('Bảo trì')
  expect(await after({})).toBe('Đã có lỗi xảy ra. Bạn vui lòng thử lại!')
  expect(await after({ returnCode: 0 })).toBe(nothingDue)
  expect(await after({ returnCode: 0, bills: [{ amount: '9000' }] })).toContain('thử lại')
  expect(form.order).toBeUndefined()
  await after({ returnCode: 2, responseMessage: 'Đã đặt', orderId: 'OH4', isShowModal: true })
  expect(ordered).toHaveBeenCalledExactlyOnceWith({ message: 'Đã đặt', orderId: 'OH4' })
  expect(form.state).toMatchObject({ code: '', codeError: '' })
})

test('the form that holds a paid bill begins afresh; others keep theirs', async () => {
  answerWith(...bills)
  const [paid, other] = await Promise.all(
    ['HN1', 'HN2'].map((code) => formOf('water-bill', `ncc=hn1&mkh=${code}`)),
  )
  await Promise.all([paid?.check(), other?.check()])
  billOrdered.send({ kind: 'water-bill', customerId: 'HN1' })
  expect([paid?.order, other?.order?.customerId]).toEqual([undefined, 'HN2'])
})

test('a link’s code keeps what the provider’s codes can have', async () => {
  answerWith(...bills)
  const { code } = (await formOf('finance-bill', 'ncc=newlife&mkh=mai@life.vn')).state
  expect(code).toBe('mai@life.vn')
})

test.each([
  ['electric-bill', '', 'pe 0123-ab×', 'PE0123-AB'],
  ['internet-bill', '', 'fpt_mai.đ', 'fpt_mai'],
  ['finance-bill', '', 'Đặng×1+2@', 'Đng1+2'],
  ['finance-bill', 'NewLife', 'đa.b@c', 'a.b@c'],
  ['water-bill', '', '1'.repeat(26), '1'.repeat(25)],
])('a code for %s %s keeps what belongs to it: %s', (kind, provider, typed, kept) => {
  expect(formatCode(typed, kind, provider)).toBe(kept)
})
