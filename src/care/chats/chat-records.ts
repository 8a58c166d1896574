import { bool, int, list, one, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** One conversation. */
export const Conversation = record({
  messageId: text('message_id'),
  chatId: text('chat_id'),
  /** The last message. */
  content: text(),
  /** Milliseconds since 1970. */
  timestamp: int(),
  unread: int(),
  isRead: bool('is_read'),
  /** The last message is the buyer's own. */
  isOwner: bool('is_owner'),
  type: text('conversation_type'),
  partner: text('partner_fullname'),
  avatars: list({ read: text().read, write: (url: string) => url }, 'avatar_images'),
})
export type Conversation = Of<typeof Conversation>

/** A question that the grocery's care bot answers at once. */
export const QuickQuestion = record({ id: text(), name: text(), avatar: text() })
export type QuickQuestion = Of<typeof QuickQuestion>

export const ChatList = record({
  /** Where the next page begins; empty when there is none. */
  paging: one(record({ count: int(), after: text() })),
  history: list(Conversation),
  shortcuts: list(QuickQuestion),
})
export type ChatList = Of<typeof ChatList>

/** The care bot's own conversation stays. */
export const canDelete = ({ type }: Conversation): boolean => type !== '' && type !== 'grelby'

/** The other side has written, and the buyer hasn't read it. */
export const isNews = ({ isOwner, isRead }: Conversation): boolean => !isOwner && !isRead
