/*
 * Runs the staff page against faked services and follows a code from the field or from a link to
 * the staff member it binds. It also covers the ways this can fail: a refused code, no answer at
 * all, and a buyer who is bound already.
 */
import { HttpResponse, http, type RequestHandler } from 'msw'
import { answerWith, isForPicture } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { openPage } from '@/grocery/base/grocery-pages'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'

async function open(answer: object, salesmanCode?: string, ...answers: readonly RequestHandler[]) {
  fakeHost()
  // The first handler that matches answers, so those of a test come before the defaults, and the
  // one that fails every other GET comes last.
  const services = answerWith(
    ...answers,
    http.get('*/referral/buyer/info', () => HttpResponse.json({ status: '1', data: { fullName: 'Nobody' } })),
    http.post('*/referral/take-care-code', () => HttpResponse.json(answer)),
    http.get('*', () => HttpResponse.error()),
  )
  rootNavigator.restart(<p>Trang trước</p>)
  await render(
    <div className="relative isolate h-dvh">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  // The page opens without a result to wait for. Without a code it asks who takes care of the
  // buyer; the default answer has a name but no referral code, which counts as nobody.
  void openPage('salesman', salesmanCode === undefined ? {} : { salesmanCode })
  return services
}

/**
 * The code is written here in the service's second way, referral_code, so the fallback for it is
 * exercised too.
 */
const mai = { fullName: 'Mai', referral_code: 'NV7' }
const button = (name: string) => page.getByRole('button', { name })

test('a code that isn’t known can be typed again', async () => {
  const { add, requests } = await open({ status: '0', description: 'Sai mã' })
  await page.getByRole('textbox').fill('nv7')
  await button('Gửi').click()
  await expect.element(page.getByRole('dialog')).toHaveTextContent('Sai mã')
  // The dialog has to be closed first; the field beneath still holds the code, so the next tap
  // sends it again.
  await button('OK').click()
  add(http.post('*/take-care-code', () => HttpResponse.json({ status: 'success', data: { partner: mai } })))
  await button('Gửi').click()
  await expect.element(page.getByRole('dialog')).toHaveTextContent('Thành công!')
  await expect.element(page.getByText('Mã nhân viên: NV7')).toBeVisible()
  // Typed as "nv7", the code is sent in capitals.
  expect(requests.findLast(({ method }) => method === 'POST')?.body).toEqual({ take_care_code: 'NV7' })
})

test('without an answer nobody claims that there is no staff', async () => {
  // It fails once only, so that the retry meets another answer.
  const noAnswer = http.get('*/referral/buyer/info', () => HttpResponse.error(), { once: true })
  const { add } = await open({}, undefined, noAnswer)
  await expect.element(button('Thử lại')).toBeVisible()
  add(http.get('*/referral/buyer/info', () => HttpResponse.json({ status: '1', data: mai }), { once: true }))
  await button('Thử lại').click()
  await expect.element(page.getByRole('heading', { name: 'Mai' })).toBeVisible()
})

// Without an answer the page can't know whether the code was taken, so it offers a retry, and that
// must send the link's code again instead of merely asking who is there.
test('the code of a link that was opened offline isn’t lost', async () => {
  const noAnswer = http.post('*/take-care-code', () => HttpResponse.error(), { once: true })
  const { requests } = await open({ status: 'success', data: { partner: mai } }, 'NV7', noAnswer)
  await button('OK').click()
  await button('Thử lại').click()
  await expect.element(page.getByText('Mã nhân viên: NV7')).toBeVisible()
  expect(requests.findLast(({ method }) => method === 'POST')?.body).toEqual({ take_care_code: 'NV7' })
})

// The refusal carries both a staff member and a zorvo_id, which together mean an existing binding.
// That counts as success with nothing to announce, so Mai is shown although NV8 was sent.
test('who has somebody already keeps them, and is told nothing', async () => {
  const { requests } = await open({ status: '0', data: { ...mai, zorvo_id: '5' } }, 'NV8')
  await expect.element(page.getByRole('heading', { name: 'Mai' })).toBeVisible()
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  // The answer to the code names the staff member already, so no second request may ask for them.
  expect(requests.filter((request) => !isForPicture(request))).toMatchObject([{ method: 'POST' }])
})
