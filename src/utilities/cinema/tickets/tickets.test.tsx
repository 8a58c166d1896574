/*
 * Presses the button that saves a ticket's code, with the phone and the picture's server faked.
 * The helper save renders the card, clicks and hands back the host, so that a test can look at
 * both the toast and what reached the gallery. A failed download and a refused permission end in
 * the same message, which is why the last test also checks that no save was called.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { CinemaTicket } from './cinema-ticket'
import { CinemaTicketCard } from './cinema-ticket-card'

const ticket = CinemaTicket.make({
  status: 'success',
  code: 'PHIM1',
  film: 'Rồng lửa',
  qrCode: 'https://pictures.zorvo.example/ma.png',
})

/**
 * A response's body can be read only once, so each call brings its own picture.
 */
async function save(permissions: { check: string; request?: string }, picture: Response) {
  const host = fakeHost({ '/permissions': permissions, '/photos': { save: true } })
  answerWith(http.get('*/ma.png', () => picture))
  rootNavigator.restart(<CinemaTicketCard ticket={ticket} />)
  await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  await page.getByRole('button', { name: 'Lưu Qrcode về máy' }).click()
  return host
}

const failed = page.getByText('Mã đặt chỗ không thể lưu vào thư viện ảnh')

test('the code comes into the gallery', async () => {
  const host = await save({ check: 'granted' }, new HttpResponse('png'))
  await expect.element(page.getByText('Mã đặt chỗ đã được lưu')).toBeVisible()
  // The picture arrives as base64, under the name that fileNameOf makes of code and film.
  expect(host.callsOf('save')).toEqual([[{ name: 'PHIM1_Rồng lửa.png', data: btoa('png') }]])
})

test('a picture that can’t be fetched is told', async () => {
  await save({ check: 'granted' }, new HttpResponse(null, { status: 404 }))
  await expect.element(failed).toBeVisible()
})

// "denied" leads to the app's own question and, after "Cho phép", to the system's, which refuses;
// "deniedForever" leads to the settings dialog, where "Đóng" declines. Both make askPermission
// return false, whereas undefined would show no toast.
test.each([
  [{ check: 'denied', request: 'denied' }, 'Cho phép'],
  [{ check: 'deniedForever' }, 'Đóng'],
])('nothing is saved without permission: %o', async (permissions, answer) => {
  const host = await save(permissions, new HttpResponse('png'))
  await page.getByRole('button', { name: answer, exact: true }).last().click()
  await expect.element(failed).toBeVisible()
  expect(host.callsOf('save')).toEqual([])
})
