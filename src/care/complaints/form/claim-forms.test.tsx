import { HttpResponse, http } from 'msw'
import claimForms from 'sandbox/answers/care/claim-forms'
import { answerWith, type SentRequest } from 'sandbox/testing/answer-with'
import { openCare } from 'sandbox/testing/open-care'
import { expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { rootNavigator } from '@/platform/navigation/navigator'
import { openPage } from '../../base/care-pages'
import { Claims } from '../../entry'

const site = 'https://zorvo.example/tra-hang-hoan-tien/gui-yeu-cau'
const button = (name: string) => page.getByRole('button', { name, exact: true }).last()
const tap = (name: string) => button(name).click()
const claimsIn = (requests: readonly SentRequest[]) =>
  requests.filter(({ method, url }) => method === 'POST' && url.endsWith('/managed-claims-v2'))

const openForm = (link: string) =>
  openCare(<Claims deepLink={`${site}/${link}`} />, {
    '/channel/main': { actionTrackingEvent: null, actionTrackingScreen: null },
  })

/** The phone names each photo alike; their widths tell them apart. */
async function choosePhotos(from: string, ...widths: readonly number[]) {
  const photos = await Promise.all(
    widths.map(async (width) => {
      const canvas = new OffscreenCanvas(width, 10)
      canvas.getContext('2d')?.fillRect(0, 0, width, 10)
      return new File([await canvas.convertToBlob({ type: 'image/jpeg' })], 'image.jpg', {
        type: 'image/jpeg',
      })
    }),
  )
  const click = vi.spyOn(HTMLInputElement.prototype, 'click').mockImplementation(function (
    this: HTMLInputElement,
  ) {
    const chosen = new DataTransfer()
    for (const photo of photos) chosen.items.add(photo)
    this.files = chosen.files
    this.dispatchEvent(new Event('change'))
  })
  onTestFinished(() => click.mockRestore())
  await tap(from)
  await tap('Chọn ảnh có sẵn')
}

test('photos of one name go up on their own, and a claim that is confirmed twice is filed once', async () => {
  const { requests, add } = answerWith(...claimForms)
  let tries = 0
  add(
    http.post('*/upload-claim-evidence', async ({ request }) => {
      if (++tries <= 2) return HttpResponse.error()
      const { width } = await createImageBitmap((await request.formData()).get('files') as File)
      return HttpResponse.json({ status: '200', data: { DocumentUrl: `https://files.example/${width}.jpg` } })
    }),
  )
  await openForm('240601001?order_type=og')
  await page.getByRole('textbox', { name: 'Lý do khiếu nại *' }).click()
  await page.getByText('Sản phẩm bị hư hỏng').click()
  await tap('Thêm sản phẩm')
  await page.getByRole('checkbox').nth(1).click()
  await page.getByRole('checkbox').nth(2).click()
  await page.getByRole('button', { name: 'Bớt' }).nth(1).click()
  await tap('Chọn')
  await choosePhotos('Thêm ảnh', 20, 30, 40)

  const retry = page.getByRole('button', { name: /^Tải lại ảnh/ })
  await expect
    .poll(() => retry.elements().map((element) => element.ariaLabel))
    .toEqual(['Tải lại ảnh 1', 'Tải lại ảnh 2'])
  await expect.element(page.getByRole('progressbar')).not.toBeInTheDocument()
  const pictures = page.getByRole('button', { name: /^Xem ảnh/ }).elements()
  expect(pictures.map((tile) => tile.querySelector('img')?.naturalWidth)).toEqual([20, 30, 40])

  await tap('Tiếp tục')
  await expect.element(page.getByText(/^Có hình ảnh chưa tải lên được/)).toBeVisible()
  await tap('OK')
  await retry.first().click()
  await retry.last().click()
  await expect.element(page.getByRole('progressbar')).not.toBeInTheDocument()

  await tap('Tiếp tục')
  let letGo = () => {}
  const held = new Promise<void>((resolve) => {
    letGo = resolve
  })
  add(http.post('*/managed-claims-v2', () => held))
  const confirm = await button('Xác nhận').findElement()
  if (confirm instanceof HTMLElement) {
    confirm.click()
    confirm.click()
  }
  await expect.poll(() => claimsIn(requests)).toHaveLength(1)
  // The phone's "back" can't lead to a form that would file the same again.
  rootNavigator.back()
  await expect.element(page.getByRole('heading', { name: 'Xác nhận' })).toBeVisible()
  letGo()
  await expect.element(page.getByRole('heading', { name: 'Tạo khiếu nại thành công' })).toBeVisible()
  expect(claimsIn(requests)).toMatchObject([
    {
      body: {
        order_number: '240601001',
        order_claim_type: 2,
        claim_sku: [
          {
            ProductList: [{ Quantity: 2 }, { Quantity: 2 }],
            Reason: 3,
            Evidences: [20, 30, 40].map((width) => ({ documentUrl: `https://files.example/${width}.jpg` })),
          },
        ],
      },
    },
  ])
})

test.each([
  ['lost', () => HttpResponse.error()],
  [
    'a gateway’s, in the envelope of the service',
    () => HttpResponse.json({ status: '504', message: 'Time-out' }, { status: 504 }),
  ],
])('a claim whose answer is %s is looked up, and not filed again', async (_, noAnswer) => {
  const { requests, add } = answerWith(...claimForms)
  await openForm('1024000002')
  await page.getByRole('textbox', { name: 'Lý do' }).click()
  await page.getByText('Giao sai sản phẩm').click()
  // The reason leaves no choice.
  await expect.element(page.getByRole('textbox', { name: 'Yêu cầu' })).toHaveValue('Đổi sản phẩm khác')
  await page.getByRole('textbox', { name: 'Chi tiết' }).fill('Giao nhầm màu')
  await choosePhotos('Thêm hình ảnh thực tế (tối thiểu 1)', 20)
  await expect.element(page.getByRole('progressbar')).not.toBeInTheDocument()

  add(
    http.post('*/managed-claims-v2', noAnswer),
    http.get('*/managed-orders/*/check', () => HttpResponse.error(), { once: true }),
  )
  await tap('Gửi yêu cầu')
  await expect.element(page.getByText('Chưa rõ khiếu nại đã được gửi')).toBeVisible()
  await tap('OK')
  const claimed = {
    result: { metaData: { ClaimId: '77' } },
    status: { code: '1', message: 'Đang có khiếu nại' },
  }
  add(http.get('*/managed-orders/*/check', () => HttpResponse.json(claimed)))
  await page.getByRole('textbox', { name: 'Lý do' }).click()
  await page.getByText('Thiếu sản phẩm').click()
  await page.getByRole('textbox', { name: 'Số tiền' }).fill('2000')
  await tap('Gửi yêu cầu')
  await expect.element(page.getByRole('heading', { name: 'Gửi yêu cầu thành công' })).toBeVisible()
  // What has arrived is the first one.
  await expect.element(page.getByText('Đổi sản phẩm khác')).toBeVisible()
  expect(claimsIn(requests)).toHaveLength(1)
})

test('whose login has run out signs in where the form would be', async () => {
  const { add } = answerWith(...claimForms)
  const isOver = HttpResponse.json({ status: '403', message: 'Token expired' })
  add(http.get('*/managed-orders/*/check', () => isOver, { once: true }))
  await openForm('1024000002')
  await tap('Đăng nhập')
  await expect.element(page.getByRole('textbox', { name: 'Lý do' })).toBeVisible()
})

test('an account is emptied for another bank, not for its first', async () => {
  answerWith(...claimForms)
  await openCare(null)
  void openPage('refundBank', {})
  const number = page.getByLabelText('Số tài khoản')
  const choose = async (bank: RegExp) => {
    await page.getByRole('textbox', { name: 'Tên ngân hàng' }).click()
    await page.getByRole('radio', { name: bank }).click()
  }
  await number.fill('0011')
  await choose(/SHBank/)
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  await expect.element(number).toHaveValue('0011')
  await choose(/NXBank/)
  await expect.element(number).toHaveValue('')
})
