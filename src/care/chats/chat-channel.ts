import { channel, type HostAnswer } from '@/platform/host/host'
import type { JsonObject } from '@/platform/json/json-object'
import { type Conversation, canDelete, isNews, QuickQuestion } from './chat-records'

/* The app keeps the conversations and shows them; the module lists them. */

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** The buyer's conversations, newest first, with where the next ones begin and the care bot's questions. */
    '/channel/chat_portal actionGetListPortal'(
      argument: [{ cursor: string | null; k: null; limit: string }],
    ): JsonObject | null
    '/channel/chat_portal actionDeletePortalItem'(argument: [{ chat_id: string }]): void
    /** Opens the chat with the grocery's care bot. */
    '/channel/chat_portal actionGotoChatBotGrelby'(
      argument: [{ shortcut_list: JsonObject[]; is_chat_unread: boolean }],
    ): void
    /** Opens any other conversation. */
    '/channel/chat_portal actionGotoChatBotGRCustom'(
      argument: [
        { chat_id: string; conversation_type: string; conversation_title: string; is_chat_unread: boolean },
      ],
    ): void
    /** Asks the care bot one of its quick questions. */
    '/channel/chat_portal actionGotoChatBotGRShortcut'(
      argument: [
        { shortcut_list: JsonObject[]; shortcut_id: string; shortcut_name: string; is_chat_unread: false },
      ],
    ): void
  }
  interface ModuleCalls {
    /** A message has come, or a conversation was read. */
    '/channel/chat_portal onRefreshPortals'(): void
  }
}

export const chatChannel = channel('/channel/chat_portal')

export const pageSize = 20

export const fetchChats = (cursor: string | undefined): Promise<HostAnswer> =>
  chatChannel.call(
    'actionGetListPortal',
    [{ cursor: cursor ?? null, k: null, limit: String(pageSize) }],
    // The app asks a service for them.
    { timeLimit: 30_000 },
  )

export const deleteChat = ({ chatId }: Conversation): Promise<HostAnswer> =>
  chatChannel.call('actionDeletePortalItem', [{ chat_id: chatId }])

export function openChat(chat: Conversation, questions: readonly QuickQuestion[]): Promise<HostAnswer> {
  const is_chat_unread = isNews(chat)
  if (!canDelete(chat)) {
    return chatChannel.call('actionGotoChatBotGrelby', [
      { shortcut_list: written(questions), is_chat_unread },
    ])
  }
  const { chatId, type, partner } = chat
  return chatChannel.call('actionGotoChatBotGRCustom', [
    { chat_id: chatId, conversation_type: type, conversation_title: partner, is_chat_unread },
  ])
}

export const askQuickly = (
  { id, name }: QuickQuestion,
  questions: readonly QuickQuestion[],
): Promise<HostAnswer> =>
  chatChannel.call('actionGotoChatBotGRShortcut', [
    { shortcut_list: written(questions), shortcut_id: id, shortcut_name: name, is_chat_unread: false },
  ])

const written = (questions: readonly QuickQuestion[]) => questions.map(QuickQuestion.write)
