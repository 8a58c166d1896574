import { type PointerEvent, useRef } from 'react'
import { Avatar } from '@/common/ui/kit/avatar'
import { LongList } from '@/common/ui/scroll/long-list'
import type { AccountInfoEntity } from '../online-api'

interface ContactListProps {
  contacts: readonly AccountInfoEntity[]
  onTap: (contact: AccountInfoEntity) => void
  onRemove: (contact: AccountInfoEntity) => void
}

/** People, who can be pulled to the left and taken out. */
export function ContactList({ contacts, onTap, onRemove }: ContactListProps) {
  const touched = useRef<Element>(undefined)
  // One row stands open at a time.
  const touch = ({ currentTarget: row }: PointerEvent) => {
    if (row !== touched.current) touched.current?.scrollTo({ left: 0, behavior: 'smooth' })
    touched.current = row
  }
  return (
    <LongList items={contacts} keyOf={({ userId, phone }) => `${userId}/${phone}`} label="Danh bạ nạp tiền">
      {(contact) => (
        <div
          onPointerDown={touch}
          className="flex snap-x snap-mandatory overflow-x-auto overscroll-x-contain border-b border-line [scrollbar-width:none]"
        >
          <button
            type="button"
            onClick={() => onTap(contact)}
            className="flex w-full shrink-0 snap-start items-center gap-16 px-16 py-12 text-left active:bg-surface"
          >
            <Avatar name={contact.name} />
            <span className="min-w-0">
              <b className="block text-ink-soft">{contact.phone}</b>
              <span className="mt-4 block truncate text-body">{contact.name}</span>
            </span>
          </button>
          <button
            type="button"
            aria-label={`Xoá ${contact.name}`}
            onClick={() => onRemove(contact)}
            className="w-80 shrink-0 snap-end bg-error font-bold text-white"
          >
            Xoá
          </button>
        </div>
      )}
    </LongList>
  )
}
