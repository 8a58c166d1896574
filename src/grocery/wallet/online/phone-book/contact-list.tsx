import { Avatar } from '@/common/ui/kit/avatar'
import { LongList } from '@/common/ui/scroll/long-list'
import { SwipeRow } from '@/common/ui/scroll/swipe-row'
import type { AccountInfo } from '../online-api'

interface ContactListProps {
  contacts: readonly AccountInfo[]
  onTap: (contact: AccountInfo) => void
  onRemove: (contact: AccountInfo) => void
}

/** People, who can be pulled to the left and taken out. */
export const ContactList = ({ contacts, onTap, onRemove }: ContactListProps) => (
  <LongList items={contacts} keyOf={({ userId, phone }) => `${userId}/${phone}`} label="Danh bạ nạp tiền">
    {(contact) => (
      <SwipeRow
        className="border-b border-line"
        actions={
          <button
            type="button"
            aria-label={`Xoá ${contact.name}`}
            onClick={() => onRemove(contact)}
            className="w-80 bg-error font-bold text-white"
          >
            Xoá
          </button>
        }
      >
        <button
          type="button"
          onClick={() => onTap(contact)}
          className="flex w-full items-center gap-16 px-16 py-12 text-left active:bg-surface"
        >
          <Avatar name={contact.name} />
          <span className="min-w-0">
            <b className="block text-ink-soft">{contact.phone}</b>
            <span className="mt-4 block truncate text-body">{contact.name}</span>
          </span>
        </button>
      </SwipeRow>
    )}
  </LongList>
)
