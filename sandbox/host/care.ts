/*
 * Plays the app's side of the chat list, of the shop actions beside it and of closing an account.
 * The chats are made once on loading and live in a variable that listing reads and deleting
 * replaces, so a deleted chat stays away until the sandbox is loaded anew. Nearly everything else
 * just names the screen that the app would open.
 */
import type { HostAnswers } from '@/platform/host/contract'
import { closeFor, closeModule, hostState, openNatively } from '../host-state'
import { emoji, icon } from '../pictures'

const shops = ['Vườn Nhà Mai', 'Bếp Xanh', 'Gạo Quê', 'Tiệm Bánh Sớm', 'Hải Sản Cô Ba']
const words = [
  'Dạ, đơn của bạn đang được chuẩn bị ạ.',
  'Cảm ơn bạn đã mua hàng!',
  'Bạn gửi giúp mình ảnh nhé?',
]
const faces = ['man-farmer', 'woman-cook', 'sheaf-of-rice', 'baguette-bread', 'fish']
const minute = 60_000

/**
 * The cube spreads the ages while keeping the newest first: places 0, 1, 2 and 3 are 2, 9, 58 and
 * 191 minutes old. Place 0 is the only chat with Grelby. A shop has one to six pictures, and as
 * there are five faces, the sixth wraps round to the first.
 */
let chats = Array.from({ length: 32 }, (_, place) => ({
  message_id: `m${place}`,
  chat_id: `c${place}`,
  content: words[place % words.length] ?? '',
  timestamp: String(Date.now() - (2 + place ** 3 * 7) * minute),
  unread: place === 0 ? '2' : place === 3 ? '12' : '0',
  is_read: place !== 0 && place !== 3,
  is_owner: place % 4 === 1,
  conversation_type: place === 0 ? 'grelby' : 'shop',
  partner_fullname: place === 0 ? 'Grelby' : (shops[place % shops.length] ?? ''),
  avatar_images:
    place === 0
      ? [emoji('shopping-bags', { background: '#E7F8E8' })]
      : Array.from({ length: 1 + (place % 6) }, (_, other) =>
          emoji(faces[(place + other) % faces.length] ?? '', { background: '#FEF6F1' }),
        ),
}))

const shortcuts = [
  { id: '1', name: 'Đơn của tôi ở đâu?', avatar: icon('package', { color: '#EE2624' }) },
  { id: '2', name: 'Đổi điểm nhận', avatar: icon('map-pin', { color: '#0F62FE' }) },
  { id: '3', name: 'Hàng bị lỗi', avatar: icon('warning', { color: '#EE6C0E' }) },
  { id: '4', name: 'Mã giảm giá', avatar: icon('ticket', { color: '#1C8717' }) },
  { id: '5', name: 'Hoàn tiền', avatar: icon('wallet', { color: '#EE2624' }) },
]

export default {
  '/channel/chat_portal': {
    actionGetListPortal: ([{ cursor, limit }]) => {
      // The cursor is the index of the next chat, as text. With 32 chats and a limit of 20, the
      // first page covers 0 to 19 and gives 20 as after; the second covers 20 to 31 and gives an
      // empty after, which ends the list.
      const start = Number(cursor ?? 0)
      const end = start + Number(limit)
      const after = end < chats.length ? String(end) : ''
      return { paging: { count: chats.length, after }, history: chats.slice(start, end), shortcuts }
    },
    // Makes a new array, so the next listing and its count lack the chat; an unknown id removes
    // nothing.
    actionDeletePortalItem: ([{ chat_id }]) => {
      chats = chats.filter((chat) => chat.chat_id !== chat_id)
    },
    actionGotoChatBotGrelby: () => openNatively('Chat', 'Grelby'),
    actionGotoChatBotGRCustom: ([{ conversation_title }]) => openNatively('Chat', conversation_title),
    actionGotoChatBotGRShortcut: ([{ shortcut_name }]) => openNatively('Chat', shortcut_name),
  },
  '/channel/main': {
    actionChatWithShop: ([{ shop_name }]) => openNatively('Chat', shop_name),
    actionRepurchase: ([{ shop_id }]) => openNatively('Cart', shop_id),
    actionShowDeepLinkAndClose: ([{ deeplink }]) => closeFor(deeplink),
  },
  '/channel/og': { actionChatBotGrelby: () => openNatively('Chat', 'Grelby') },
  '/channel/deactive-account': {
    actionLogout: () => {
      hostState.update((state) => ({ ...state, user: undefined }))
      openNatively('Signed out', '')
    },
    actionGoToHome: () => openNatively('Home', ''),
    actionCloseScreen: closeModule,
  },
} satisfies HostAnswers
