/*
 * Runs the popup from the request for an envelope to the tap that closes it, in a real browser
 * with made-up answers from the server. A shared helper signs the buyer in or not, opens the popup
 * and taps its button, so each test starts where the contents are being fetched. The tests then
 * follow the ways this can end: a card, an empty envelope, a refusal, or no connection. The last
 * ones stop earlier, where there is no envelope to show.
 */
import { HttpResponse, http } from 'msw'
import { ogAnswer, ogRefusal } from 'sandbox/answers/grocery/core'
import { emptyEnvelope, received, redEnvelope } from 'sandbox/answers/grocery/red-envelope'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { GrelbyStationInfo, UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { fakeHost } from '@/platform/host/fake-host'
import type { JsonObject } from '@/platform/json/json-object'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { openRedEnvelope } from './open-red-envelope'

/**
 * The station code here is a wrong one on purpose: the requests must carry the session's instead.
 */
const parameters = { campaign: 'tet', station_code: 'of the link' }

/**
 * What `pick` holds decides how the opening goes: an object is the answer, 'offline' breaks the
 * request, and undefined gets a refusal. It returns right after the tap, so the caller has to wait
 * for whatever comes next.
 */
async function open(pick: JsonObject | 'offline' | undefined, { isSignedIn = true } = {}) {
  fakeHost({ '/channel/og': { actionLoginEvent: true, actionGetUserInfo: { access_token: 'new' } } })
  session.grelbyStation.update(GrelbyStationInfo.make({ code: 'HN0042', regionId: '1' }))
  // Left out for a signed-out buyer, whose tap then has to go through the login that the fake host
  // answers.
  if (isSignedIn) session.user.update(UserInfo.make({ accessToken: 'token' }))
  const { requests } = answerWith(
    http.get('*/red-envelope/send', () => ogAnswer({ ...redEnvelope })),
    http.get('*/partner-campaign/red-envelope', () => {
      if (pick === 'offline') return HttpResponse.error()
      return pick ? ogAnswer(pick) : ogRefusal('')
    }),
  )
  rootNavigator.restart(<p>Trang chủ</p>)
  await render(
    <div className="relative isolate h-dvh">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  const onButton = vi.fn()
  expect(await openRedEnvelope({ parameters, onButton })).toBe(true)
  await button('MỞ NGAY').click()
  return { requests, onButton }
}

const button = (name: string) => page.getByRole('button', { name, exact: true })
/**
 * Gives a polling expectation, which checks nothing until a matcher is called on it and awaited.
 */
const isOpen = () => expect.poll(() => rootNavigator.top?.name === 'RedEnvelopePopup')

test('signed in on the way, the buyer gets the card, which grows with its text', async () => {
  const { requests, onButton } = await open(received, { isSignedIn: false })
  const card = page.getByRole('region', { name: 'Lì xì' })
  await expect.element(card).toBeInTheDocument()
  // Away while the envelope opens.
  await expect.element(button('Đóng')).toBeVisible()
  // The long text gets as much as there is beside the button that closes the popup.
  expect(card.element().getBoundingClientRect()).toMatchObject({ width: 327, height: 612 })
  // The login has the cart asked for, too.
  const asked = requests.filter(({ url }) => url.includes('red-envelope'))
  // The first request fetches the closed envelope, the second opens it. Both keep the campaign of
  // the link but have HN0042 in place of its station code.
  expect(asked.map(({ url }) => Object.fromEntries(new URL(url).searchParams))).toMatchObject([
    { campaign: 'tet', station_code: 'HN0042' },
    { campaign: 'tet', station_code: 'HN0042' },
  ])
  await button('Đi chợ ngay').click()
  await isOpen().toBe(false)
  expect(onButton).toHaveBeenCalledWith(expect.objectContaining({ action: 'open-cart' }))
})

test('an empty envelope says why, and its button leads on', async () => {
  await open(emptyEnvelope)
  await expect.element(page.getByText('Chị đã mở phong bao này rồi.')).toBeVisible()
  // The message's own button has taken the place of the one that opens the envelope.
  await expect.element(button('MỞ NGAY')).not.toBeInTheDocument()
  await button('ĐI CHỢ TIẾP').click()
  await isOpen().toBe(false)
})

test('an envelope that can’t be opened gives way to an apology', async () => {
  await open(undefined)
  await expect.element(page.getByRole('alert')).toHaveTextContent('Đã có lỗi xảy ra')
  // After a refusal the popup closes with the apology, unlike after a lost connection.
  await button('Đã hiểu').click()
  await isOpen().toBe(false)
})

test('what an offline phone couldn’t open can be opened later', async () => {
  // The phone is offline in two ways: the browser says so, and the request itself fails.
  const online = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false)
  onTestFinished(() => online.mockRestore())
  await open('offline')
  await button('Đã hiểu').click()
  // The popup is still there, with the closed envelope ready for another tap.
  await expect.element(button('MỞ NGAY')).toBeVisible()
})

test.each([
  ['the campaign has ended', ogRefusal('')],
  ['nothing came', ogAnswer({})],
])('the home goes on when %s', async (_, answer) => {
  answerWith(http.get('*/red-envelope/send', () => answer))
  rootNavigator.restart(<p>Trang chủ</p>)
  expect(await openRedEnvelope({ parameters, onButton: () => {} })).toBe(false)
  await isOpen().toBe(false)
})
