import { HttpResponse, http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { fakeHost } from '@/platform/host/fake-host'
import type { JsonObject } from '@/platform/json/json-object'
import { preferences } from '@/platform/storage/preferences'
import { DailyCheckInBoardBloc } from './daily-check-in-board-bloc'
import { DailyCheckInGiftItem } from './daily-check-in-board-entity'

let permission: string

beforeEach(() => {
  permission = 'denied'
  const host = fakeHost({ '/permissions': { check: () => permission } })
  session.user.update(UserInfo.make({ userId: '7', accessToken: 'token' }))
  preferences.clear()
  return () => host.close()
})

const todays = { is_current: '1', value: '500' }

/** A board that has been loaded, and what it tells. */
async function openBoard(
  board: JsonObject = {},
  checkIn: () => Response = () => ogAnswer({ gifts: [todays] }),
) {
  const { requests, add } = answerWith(
    http.get('*/daily-checkin/checkin-board', () => ogAnswer({ gifts: [todays], ...board })),
    http.post('*/daily-checkin/check-in', checkIn),
    http.post('*/daily-checkin/remind-me', () => ogAnswer({ message_remind: 'Sẽ nhắc' })),
  )
  const bloc = new DailyCheckInBoardBloc()
  const told: JsonObject[] = []
  bloc.news.listen((news) => told.push({ ...news }))
  onTestFinished(() => bloc.dispose())
  await bloc.load('campaign=1&name=T%E1%BA%BFt')
  const sent = (path: string) =>
    requests.filter(({ url }) => url.includes(path)).map(({ url, body }) => body ?? new URL(url).search)
  return { bloc, told, sent, add }
}

test('the board is asked for with the page’s parameters and what the phone allows', async () => {
  const { sent } = await openBoard()
  expect(sent('checkin-board')).toEqual(['?campaign=1&name=T%E1%BA%BFt&is_notification_on=false'])
})

const description = { special_gift_desc: { note: 'Đủ 7 ngày' } }

test.each([
  ['today’s gift', todays, 'checks in'],
  ['one that was received', { ...todays, is_received: 'true', reward_type: '2' }, 'does nothing'],
  ['a special gift to come', { reward_type: '2', ...description }, 'explains'],
  ['a special gift to come that nobody explains', { reward_type: '2' }, 'checks in'],
])('a tap on %s', async (_, gift, effect) => {
  const { bloc, told, sent } = await openBoard()
  for (const _ of [1, 2, 3]) bloc.pressGift(DailyCheckInGiftItem.read(gift))
  bloc.pressGift.flush()
  await vi.waitFor(() => expect(bloc.isCheckingIn.state).toBe(false))
  expect(sent('/check-in')).toEqual(effect === 'checks in' ? [{}] : [])
  const isExplained = told.some(({ kind }) => kind === 'SpecialGiftDescriptionShow')
  expect(isExplained).toBe(effect === 'explains')
})

const popup = { special_gift_popup: { title: 'Chúc mừng' } }
const failure = { kind: 'DailyCheckInGiftReceivedFail', message: 'Đã có lỗi xảy ra. Vui lòng thử lại' }

test.each<[string, JsonObject | undefined, JsonObject[]]>([
  ['coins', { gifts: [todays] }, [{ kind: 'DailyCheckInGiftReceivedSuccess', isCoinReward: true }]],
  [
    'a special gift',
    { gifts: [{ ...todays, reward_type: '2', ...popup }] },
    [
      { kind: 'DailyCheckInGiftReceivedSuccess', isCoinReward: false },
      { kind: 'SpecialGiftPopupShow', specialGiftPopup: { title: 'Chúc mừng' } },
    ],
  ],
  ['the end of the campaign', { err_msg_body: 'Hết' }, [{ kind: 'DailyCheckInCampaignEnd' }]],
  [
    'a refusal',
    { error_alert: { title: 'Mai nhé', message: 'Đã nhận' } },
    [{ kind: 'DailyCheckInGiftReceivedFail', title: 'Mai nhé', message: 'Đã nhận' }],
  ],
  ['nothing', {}, []],
  ['no answer', undefined, [failure]],
])('a check-in brings %s', async (_, answer, news) => {
  const { bloc, told, sent } = await openBoard({}, () => (answer ? ogAnswer(answer) : HttpResponse.error()))
  bloc.receive()
  bloc.receive.flush()
  // Another way to the same gift, while it is on its way.
  bloc.pressGift(DailyCheckInGiftItem.read(todays))
  bloc.pressGift.flush()
  await vi.waitFor(() => expect(bloc.isCheckingIn.state).toBe(false))
  expect(told).toMatchObject(news)
  expect(told).toHaveLength(news.length)
  expect(sent('/check-in')).toHaveLength(1)
  expect(bloc.state).toMatchObject({ board: { gifts: [{ value: '500' }] } })
})

test('a check-in whose answer got lost may have changed the balance', async () => {
  const refresh = vi.fn()
  onTestFinished(pubSub.refreshGrelbyWalletBalance.listen(refresh))
  const { bloc } = await openBoard({}, () => HttpResponse.error())
  bloc.receive()
  bloc.receive.flush()
  await vi.waitFor(() => expect(refresh).toHaveBeenCalledOnce())
})

test('a board that can’t be loaded anew stays; without one the buyer may try again', async () => {
  const { bloc, add } = await openBoard()
  const noAnswer = http.get('*/daily-checkin/checkin-board', () => HttpResponse.error())
  add(noAnswer)
  await bloc.load()
  expect(bloc.state).toMatchObject({ board: { gifts: [{ value: '500' }] } })

  const other = new DailyCheckInBoardBloc()
  await other.load('campaign=1')
  expect(other.state.kind).toBe('DailyCheckInBoardLoadFail')
  add(http.get('*/daily-checkin/checkin-board', () => ogAnswer({ gifts: [todays] })))
  await other.load()
  expect(other.state).toMatchObject({ board: { gifts: [{ value: '500' }] } })
})

test('the reminder needs notifications to be allowed, and goes back when it can’t be changed', async () => {
  const { bloc, told, sent, add } = await openBoard({ notification_config_alert: { title: 'Cho phép' } })
  const change = async (isRemind: boolean, isFromOnResume = false) => {
    bloc.changeReminder({ isRemind, isFromOnResume })
    bloc.changeReminder.flush()
    // Long enough for everything that is answered here.
    await new Promise((resolve) => setTimeout(resolve, 50))
    return bloc.state.kind === 'DailyCheckInBoardLoadSuccess' && bloc.state.board.isRemind
  }
  expect(await change(true, true)).toBe(false)
  expect(told).toEqual([])
  expect(await change(true)).toBe(false)
  expect(told).toMatchObject([{ notificationConfigAlert: { title: 'Cho phép' } }])
  expect(sent('remind-me')).toEqual([])

  permission = 'granted'
  expect(await change(true, true)).toBe(true)
  expect(told.at(-1)).toMatchObject({ kind: 'DailyCheckInBoardRemindSuccess', message: 'Sẽ nhắc' })
  permission = 'denied'
  add(http.post('*/daily-checkin/remind-me', () => HttpResponse.error()))
  expect(await change(false)).toBe(true)
  expect(sent('remind-me')).toEqual([{ is_remind_me: true }, { is_remind_me: false }])
  expect(told).toHaveLength(2)
})

test('every buyer is pointed to the reminder three times, unless it is on', async () => {
  const guidance = { reminder_guidance: { title: 'Bật nhắc' } }
  const { bloc, told } = await openBoard(guidance)
  for (const _ of [1, 2, 3, 4]) bloc.showReminderGuidance()
  expect(told).toHaveLength(3)
  session.user.update(UserInfo.make({ userId: '8' }))
  bloc.showReminderGuidance()
  expect(told).toHaveLength(4)

  const reminded = await openBoard({ ...guidance, is_remind: '1' })
  reminded.bloc.showReminderGuidance()
  expect(reminded.told).toEqual([])
})
