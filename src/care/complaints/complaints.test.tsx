import { HttpResponse, http } from 'msw'
import complaints from 'sandbox/answers/care/complaints'
import { buyer } from 'sandbox/host-state'
import { answerWith, type SentRequest } from 'sandbox/testing/answer-with'
import { openCare } from 'sandbox/testing/open-care'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { takeUser } from '@/common/session/take-user'
import { drag, line } from '@/common/ui/scroll/finger'
import { rootNavigator } from '@/platform/navigation/navigator'
import { Claims } from '../entry'

const site = 'https://zorvo.example/tra-hang-hoan-tien'
const tap = (name: string) => page.getByRole('button', { name, exact: true }).last().click()
const pathsOf = (requests: readonly SentRequest[]) =>
  requests.map(({ method, url }) => `${method} ${url.replace(/.*(claim|api)\//, '')}`)

const main = { actionTrackingEvent: null, actionTrackingScreen: null }

test('“back” waits for the answer to a shop’s offer', async () => {
  const { requests, add } = answerWith(...complaints)
  let letGo = () => {}
  const held = new Promise<void>((resolve) => {
    letGo = resolve
  })
  add(
    http.post('*/managed-claims/8104/accept', async () => {
      await held
      return HttpResponse.json({ status: '400', message: 'Chưa được' })
    }),
  )
  await openCare(<Claims deepLink={`${site}/dang-xu-ly/1?order_number=1024008104`} />, {
    '/channel/main': main,
  })
  await tap('Đồng ý')
  await tap('Xác nhận')
  await expect.poll(() => pathsOf(requests)).toContain('POST managed-claims/8104/accept')
  // Else the app closes the module.
  expect(rootNavigator.back()).toBe(true)
  letGo()
  await expect.element(page.getByText('Chưa được')).toBeVisible()
})

test('a claim found by its order shows its own history, and the answer to its offer leads back to it', async () => {
  const { requests, add } = answerWith(...complaints)
  await openCare(<Claims deepLink={`${site}/dang-xu-ly/1?order_number=1024008104`} />, {
    '/channel/main': main,
  })
  await tap('Phản hồi của Shop')
  // The page below has such a button, too.
  await expect.element(page.getByRole('heading', { name: 'Phản hồi của Shop', level: 1 })).toBeVisible()
  await tap('Chi tiết')
  await expect.element(page.getByText('Shop trả lời khiếu nại KN8104.')).toBeVisible()
  expect(pathsOf(requests)).toContain('GET judgement-history/8104')
  await tap('Quay lại')

  // Refused by the service, it stays on the page of the offer.
  const accept = '*/managed-claims/8104/accept'
  add(http.post(accept, () => HttpResponse.json({ status: '400', message: 'Chưa được' }), { once: true }))
  await tap('Đồng ý')
  await tap('Xác nhận')
  await expect.element(page.getByText('Chưa được')).toBeVisible()
  await tap('OK')
  await expect.element(page.getByRole('heading', { name: 'Phản hồi của Shop', level: 1 })).toBeVisible()

  await tap('Đồng ý')
  await tap('Xác nhận')
  await expect.element(page.getByText('Bạn đã đồng ý phương án từ Shop.')).toBeVisible()
  await expect.element(page.getByRole('heading', { name: 'Chi tiết yêu cầu' })).toBeVisible()
  expect(pathsOf(requests).filter((path) => path.startsWith('POST'))).toHaveLength(2)
})

test('no claim comes twice while an order is looked up; a shop’s chat opens although that fails', async () => {
  const { requests, add } = answerWith(...complaints)
  let letGo = () => {}
  const held = new Promise<void>((resolve) => {
    letGo = resolve
  })
  add(
    http.get('*/managed-claims-v2', async ({ request }) => {
      if (request.url.includes('page=2')) await held
    }),
    http.get('*/api/order/*', () => HttpResponse.error(), { once: true }),
  )
  const host = await openCare(<Claims deepLink={`${site}/danh-sach`} />, {
    '/channel/main': { ...main, actionChatWithShop: null },
  })
  const claims = page.getByRole('article')
  // The first two rows are drawn before the others.
  await expect.element(claims.nth(9)).toBeVisible()
  const scroller = page.getByRole('tabpanel').first().element().firstElementChild
  const goOn = (way: number) => scroller?.scrollBy(0, way)
  goOn(9999)
  await drag(line({ x: 200, y: 600 }, { x: 200, y: 300 }))
  await expect.poll(() => pathsOf(requests).at(-1)).toContain('page=2')

  const chats = () => host.callsOf('actionChatWithShop')
  await tap('Chat với Shop')
  await expect.poll(chats).toMatchObject([[{ qelt_id: 0, merchant_id: 5001 }]])
  await tap('Chat với Shop')
  await expect.poll(() => chats()[1]).toMatchObject([{ qelt_id: 700100, merchant_id: 5001 }])

  letGo()
  const seen = new Set<string | undefined>()
  let twins = 0
  const goThrough = () => {
    const shown = claims.elements().map(({ textContent }) => /KN\d+/.exec(textContent)?.[0])
    for (const number of shown) seen.add(number)
    twins += shown.length - new Set(shown).size
    goOn(600)
    return seen.size
  }
  await expect.poll(goThrough).toBe(20)
  expect(twins).toBe(0)
  expect(pathsOf(requests).filter((path) => path.includes('managed-claims-v2'))).toHaveLength(2)
})

test('a grocery claim shows what its station says, in short and in full', async () => {
  answerWith(...complaints)
  await openCare(<Claims deepLink={`${site}/dang-xu-ly/8102`} />, { '/channel/main': main })
  await expect.element(page.getByText('Sản phẩm còn nguyên vẹn khi giao')).toBeVisible()
  await tap('Xác nhận của Grelby Station')
  await expect.element(page.getByText(/đã xác nhận khiếu nại của bạn là Không hợp lệ\./)).toBeVisible()
})

test('a claim is withdrawn for a reason, which is told once', async () => {
  const { requests, add } = answerWith(...complaints)
  add(http.delete('*/managed-claims/*', () => HttpResponse.error(), { once: true }))
  await openCare(<Claims deepLink={`${site}/danh-sach`} />, { '/channel/main': main })
  await page.getByRole('button', { name: 'Hủy', exact: true }).first().click()
  await tap('Xác nhận')
  await expect.element(page.getByText('Bạn chưa chọn lý do.')).toBeVisible()
  await page.getByRole('textbox', { name: 'Vui lòng cung cấp lý do' }).click()
  await page.getByRole('radio', { name: 'Khác' }).click()
  await page.getByPlaceholder('Nhập lý do hủy').fill('Đã đổi ý')
  await tap('Xác nhận')
  await tap('OK')
  await page.getByRole('button', { name: 'Hủy', exact: true }).first().click()
  await tap('Xác nhận')
  await expect.element(page.getByText('Hủy khiếu nại thành công.')).toBeVisible()
  await expect.element(page.getByRole('tab', { name: 'Hoàn tất (5)' })).toBeVisible()
  const sent = requests.filter(({ method }) => method === 'DELETE')
  const reason = { reason_id: 7, note: 'Đã đổi ý' }
  expect(sent.map(({ body }) => body)).toEqual([reason, reason])
})

test('a guest signs in where the claims would be, once for both tabs', async () => {
  answerWith(...complaints)
  const native = { actionLoginEvent: true, actionGetUserInfo: buyer }
  await openCare(null, { '/channel/main': main, '/native': native })
  takeUser(null)
  rootNavigator.restart(<Claims deepLink={`${site}/danh-sach`} />)
  const signIn = page.getByRole('button', { name: 'Đăng nhập' })
  await expect.element(signIn).toBeVisible()
  await page.getByRole('tab', { name: 'Hoàn tất' }).click()
  await expect.poll(() => signIn.elements()).toHaveLength(2)
  await signIn.last().click()
  await page.getByRole('tab', { name: /^Đang xử lý/ }).click()
  await expect.element(page.getByRole('article').first()).toBeVisible()
  await expect.element(signIn).not.toBeInTheDocument()
})

test('a station calls a claim invalid: for a reason, and a failure keeps what it wrote', async () => {
  const { requests, add } = answerWith(...complaints)
  let isAnswered = false
  add(
    http.get('*/managed-claims-v3/8102', () =>
      HttpResponse.json({
        status: '200',
        data: {
          claim_info: { ClaimId: '8102', ChannelClaim: '10', showConfirm: String(!isAnswered) },
          reasons: [{ Key: '4', Value: 'Đã dùng hết' }],
        },
      }),
    ),
    http.post('*/confirm-claim', () => {
      const status = isAnswered ? '200' : '400'
      isAnswered = true
      return HttpResponse.json({ status, message: 'Hệ thống bận', data: { ClaimId: '8102' } })
    }),
  )
  await openCare(<Claims deepLink={`${site}/dang-xu-ly/8102`} />, { '/channel/main': main })
  await tap('Xác nhận không hợp lệ')
  const note = page.getByLabelText('Giải thích chi tiết')
  await note.fill('Chỉ còn vỏ')
  await tap('Xác nhận không hợp lệ')
  await page.getByRole('textbox', { name: 'Lý do từ chối khiếu nại' }).click()
  await page.getByRole('radio', { name: 'Đã dùng hết' }).click()
  await tap('Xác nhận không hợp lệ')
  await expect.element(page.getByText('Hệ thống bận')).toBeVisible()
  await tap('OK')
  await expect.element(note).toHaveValue('Chỉ còn vỏ')
  await tap('Xác nhận không hợp lệ')
  // The claim has been loaded anew, and has nothing to confirm any more.
  await expect.element(page.getByRole('button', { name: 'Liên hệ Zorvo' })).toBeVisible()
  const sent = { claim_id: 8102, status: 2, reason: 4, station_note: 'Chỉ còn vỏ' }
  expect(requests.filter(({ method }) => method === 'POST').map(({ body }) => body)).toEqual([sent, sent])
})
