/*
 * Draws one row of a list as a button, with the avatar on the left and the name above the number.
 * It keeps no state of its own: a tap goes straight to `onTap`, and the caller decides what it
 * means. An empty name gives way to the phone number, in the avatar as well as in the upper line.
 */
import { Avatar } from '@/common/ui/kit/avatar'

interface PersonProps {
  name: string
  phone: string
  /** In Base64. */
  picture?: string | undefined
  /**
   * Undefined counts as no, so a contact that hasn't been looked up yet has no badge.
   */
  hasWallet?: boolean | undefined
  onTap: () => void
  className?: string
}

/** Somebody who can be chosen. */
export const Person = ({ name, phone, picture, hasWallet = false, onTap, className = '' }: PersonProps) => (
  <button
    type="button"
    onClick={onTap}
    className={`flex items-center gap-12 px-16 text-left active:bg-surface ${className}`}
  >
    <span className="relative shrink-0">
      <Avatar name={name || phone} imageUrl={picture && `data:image/jpeg;base64,${picture}`} />
      {hasWallet && (
        <span
          role="img"
          aria-label="Có ví Tirsel"
          className="absolute -right-2 -bottom-2 flex size-16 items-center justify-center rounded-full border border-white bg-wallet text-9 font-bold text-white"
        >
          T
        </span>
      )}
    </span>
    <span className="min-w-0 grow">
      <span className="block truncate text-14 font-medium">{name || phone}</span>
      <span className="mt-3 block truncate text-12 text-muted">{phone}</span>
    </span>
  </button>
)
