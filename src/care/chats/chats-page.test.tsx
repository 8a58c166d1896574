/*
 * Runs the conversations page in a browser against a faked host channel, then checks what the
 * buyer sees and which calls reached the app. The tests cover loading and paging, a deletion that
 * fails once, and a double tap.
 */
import { openCare } from 'sandbox/testing/open-care'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { rootNavigator } from '@/platform/navigation/navigator'
import ChatsPage from './chats-page'

/**
 * The type 'shop' makes `canDelete` true, so these rows can be deleted and open through
 * `actionGotoChatBotGRCustom`.
 */
const chat = (number: number) => ({
  chat_id: `c${number}`,
  partner_fullname: `Cửa hàng ${number}`,
  conversation_type: 'shop',
  content: 'Xin chào',
})
const chatsFrom = (first: number, count: number) =>
  Array.from({ length: count }, (_, place) => chat(first + place))

/**
 * The word boundary keeps shop 2 from also matching "Cửa hàng 20".
 */
const shop = (number: number) => page.getByRole('button', { name: new RegExp(`^Cửa hàng ${number}\\b`) })
const isAsked = (cursor: string | null) => [{ cursor, k: null, limit: '20' }]

test('a failure keeps the stored list, an empty answer says so, a full one has a next page', async () => {
  // The handler looks this up on each call, so reassigning it changes the next answer. Only the
  // cursor 'next' bypasses it and gets shops 21 and 22.
  let answer: () => unknown = () => ({ history: chatsFrom(1, 3) })
  const host = await openCare(<ChatsPage />, {
    '/channel/chat_portal': {
      actionGetListPortal: (argument: unknown) =>
        JSON.stringify(argument).includes('next') ? { history: chatsFrom(21, 2) } : answer(),
    },
  })
  await expect.element(shop(3)).toBeVisible()

  answer = () => {
    throw new Error('No network')
  }
  // The new page starts from the list that the first one stored, so the failed refresh leaves
  // three rows with a retry button above them.
  rootNavigator.restart(<ChatsPage />)
  const retry = page.getByRole('button', { name: 'Thử lại' })
  await expect.element(retry).toBeVisible()
  await expect.element(shop(3)).toBeVisible()

  answer = () => null
  await retry.click()
  await expect.element(page.getByText('Bạn chưa có tin nhắn nào')).toBeVisible()

  // Both halves of `hasMore` are needed here: 20 items fill a page, and `after` isn't empty.
  answer = () => ({ history: chatsFrom(1, 20), paging: { after: 'next' } })
  await host.call('/channel/chat_portal', 'onRefreshPortals')
  await expect.element(shop(1)).toBeVisible()
  const asked = () => host.callsOf('actionGetListPortal')
  const scroller = page.getByRole('main').element().firstElementChild
  // Scrolls again on each attempt, since one scroll may come before the rows are laid out.
  await vi.waitFor(() => {
    scroller?.scrollBy(0, 9999)
    expect(shop(22).query()).toBeTruthy()
  })
  expect(asked().slice(-2)).toEqual([isAsked(null), isAsked('next')])
})

test('a conversation that the app can’t delete comes back', async () => {
  const deletion = vi.fn().mockRejectedValueOnce(new Error('Busy')).mockResolvedValue(null)
  const host = await openCare(<ChatsPage />, {
    '/channel/chat_portal': {
      actionGetListPortal: { history: chatsFrom(1, 2) },
      actionDeletePortalItem: deletion,
    },
  })
  // The two names differ in where the accent sits: 'Xoá' is the row's button, 'Xóa' the dialog's.
  const remove = async () => {
    await page.getByRole('button', { name: 'Xoá' }).first().click()
    await page.getByRole('button', { name: 'Xóa', exact: true }).click()
  }
  await remove()
  await expect.element(page.getByRole('alert')).toHaveTextContent('Chưa xoá được')
  await expect.element(shop(1)).toBeVisible()

  await remove()
  await expect.element(shop(1)).not.toBeInTheDocument()
  await expect.element(shop(2)).toBeVisible()
  expect(host.callsOf('actionDeletePortalItem')).toEqual([[{ chat_id: 'c1' }], [{ chat_id: 'c1' }]])
})

test('two quick taps open one conversation', async () => {
  const host = await openCare(<ChatsPage />, {
    '/channel/chat_portal': {
      actionGetListPortal: { history: chatsFrom(1, 2) },
      actionGotoChatBotGRCustom: null,
    },
  })
  await shop(1).dblClick()
  // The second click falls within the page's throttle, so only one call goes out.
  await expect.poll(() => host.callsOf('actionGotoChatBotGRCustom')).toHaveLength(1)
})
