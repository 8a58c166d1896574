/*
 * Draws one conversation as a button across the list, and wraps it in a swipeable row only when
 * `canDelete` allows it. It keeps no state of its own: taps and deletions go back to the page
 * through the callbacks. Bold text follows `isNews`, while the badge follows the unread count
 * alone, so either can appear without the other.
 */
import { SwipeRow } from '@/common/ui/scroll/swipe-row'
import { ChatAvatars } from './chat-avatars'
import { type Conversation, canDelete, isNews } from './chat-records'
import { timeAgo } from './time-ago'

interface ChatRowProps {
  chat: Conversation
  onTap: () => void
  onDelete: () => void
}

/** One conversation. Those with others than the care bot can be pulled aside and deleted. */
export function ChatRow({ chat, onTap, onDelete }: ChatRowProps) {
  const { partner, content, timestamp, unread, avatars } = chat
  const isMarked = isNews(chat)
  const row = (
    <button
      type="button"
      disabled={chat.chatId === ''}
      onClick={onTap}
      className="flex h-76 w-full items-center gap-12 border-b border-line bg-white px-16 text-left"
    >
      <ChatAvatars pictures={avatars} />
      <span className={`min-w-0 grow leading-20 ${isMarked ? 'font-bold text-body' : 'text-muted'}`}>
        <span className="mb-4 flex gap-8">
          <span className="min-w-0 grow truncate text-body">{partner}</span>
          {timestamp > 0 && (
            <span className={`shrink-0 text-12 ${isMarked ? 'font-medium' : ''}`}>{timeAgo(timestamp)}</span>
          )}
        </span>
        <span className="flex items-center gap-8">
          <span className="min-w-0 grow truncate">{content}</span>
          {unread > 0 && <UnreadBadge count={unread} />}
        </span>
      </span>
    </button>
  )
  if (!canDelete(chat)) return row
  return (
    <SwipeRow
      actions={(close) => (
        <button
          type="button"
          onClick={() => {
            // Runs before `onDelete` because the page then asks for confirmation, and a buyer who
            // cancels still has this row in the list.
            close()
            onDelete()
          }}
          className="w-80 bg-error font-bold text-white"
        >
          Xoá
        </button>
      )}
    >
      {row}
    </SwipeRow>
  )
}

/**
 * Above 9 the badge gets wider and reads "9+", but the label keeps the exact number: 12 shows as
 * "9+" and is announced as "12 tin chưa đọc".
 */
const UnreadBadge = ({ count }: { count: number }) => (
  <span
    role="img"
    aria-label={`${count} tin chưa đọc`}
    className={`h-16 shrink-0 rounded-8 bg-brand text-center text-12 leading-16 font-medium text-white ${count > 9 ? 'w-24' : 'w-16'}`}
  >
    {count > 9 ? '9+' : count}
  </span>
)
