import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test, vi } from 'vitest'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { fakeHost } from '@/platform/host/fake-host'
import { groceryShopId, openCareChat } from './open-care-chat'

const user = (data: object) => http.get('*/user/valid', () => HttpResponse.json({ result: { data } }))

test('the care bot learns who comes and about which order, but gets no password from here', async () => {
  session.user.update(UserInfo.make({ accessToken: 'secret' }))
  const host = fakeHost({ '/channel/og': { actionChatBotGrelby: null } })
  const { requests } = answerWith(
    user({ full_name: 'Mai', customer_id: '', qelt_id: '123' }),
    http.post('*/friendcare', () => HttpResponse.json({})),
  )
  await openCareChat({ shopId: groceryShopId, from: 'claim', order: { number: '7', name: 'Rau' } })
  expect(host.callsOf('actionChatBotGrelby')).toHaveLength(1)
  await vi.waitFor(() => expect(requests).toHaveLength(2))
  expect(requests[1]).toMatchObject({
    headers: { authorization: 'secret' },
    body: [
      {
        journey_key: 'LIEN_HE_ZORVO_KHIEU_NAI',
        zorvo_id: 123,
        // Nobody is taken for a woman who hasn't said so.
        rep_fields: [
          { rep_key: 'SenderGender', rep_val: 'Bạn' },
          { rep_key: 'FullName', rep_val: 'Mai' },
          { rep_key: 'OrderNumber', rep_val: '7' },
          { rep_key: 'OrderName', rep_val: 'Rau' },
        ],
      },
    ],
  })
})

test('other shops have a conversation of their own, the same every time', async () => {
  session.user.update(UserInfo.make({ accessToken: 'another' }))
  const host = fakeHost({ '/channel/main': { actionShowDeepLink: null } })
  const { requests } = answerWith(user({ customer_id: '9' }))
  await openCareChat({ shopId: 5, from: 'helpCentre' })
  await openCareChat({ shopId: 5, from: 'helpCentre' })
  const [first, second] = host.callsOf('actionShowDeepLink')
  expect(first).toEqual([{ deeplink: expect.stringMatching(/\/chat\/[\da-f]{32}$/) }])
  expect(second).toEqual(first)
  expect(requests).toHaveLength(1)
})
