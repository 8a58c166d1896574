/*
 * Shows a held letter as a row that unfolds into a list of its pieces. It keeps no state: the
 * parent decides through `isOpen` and answers `onToggle`, which lets it keep a single row open. An
 * open row carries `data-opened`, by which the letters page finds the place to scroll to. On a
 * closed row the attribute has to be absent, since "false" as its value would still match that
 * selector.
 */
import { KeyboardArrowIcon } from '@/common/ui/kit/keyboard-arrow-icon'
import type { Letter } from '../base/letters'
import { LetterPicture } from './letter-picture'
import { timeText } from './time-text'

interface HeldLetterProps {
  letter: Letter
  /**
   * The length is the count in the row, so three pieces read "x3".
   */
  pieces: readonly Letter[]
  isOpen: boolean
  onToggle: () => void
  /**
   * Gets the very piece whose button was pressed, as pieces of one letter differ in their numbers.
   */
  onGive: (piece: Letter) => void
}

/** A letter with the number of its pieces; opened, it shows each of them, to be given away. */
export const HeldLetter = ({ letter, pieces, isOpen, onToggle, onGive }: HeldLetterProps) => (
  <li
    data-opened={isOpen || undefined}
    className={`overflow-hidden rounded-12 border ${isOpen ? 'border-[#fbcbcc]' : 'border-transparent bg-[#fafafa]'}`}
  >
    <button
      type="button"
      aria-expanded={isOpen}
      onClick={onToggle}
      className={`flex h-44 w-full items-center gap-4 pr-5 pl-12 text-left ${isOpen ? 'bg-[#fefafa]' : ''}`}
    >
      <span className="flex min-w-50 justify-start">
        <LetterPicture letter={letter} height={21} />
      </span>
      <span className="font-medium text-11 text-brand">x{pieces.length}</span>
      <span className="line-clamp-2 min-w-0 grow text-right text-12 text-muted">{letter.prize}</span>
      <KeyboardArrowIcon isUp={isOpen} size={22} color="var(--color-muted)" />
    </button>
    {isOpen && (
      <ul className="px-12 py-6">
        {pieces.map((piece, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the server may leave the numbers out
          <li key={place} className="flex items-center text-12 text-body">
            <b className="min-w-0 grow truncate text-14">{piece.number}</b>
            {timeText(piece.updatedAt)}
            <button
              type="button"
              aria-label={`Tặng ${piece.number ?? ''}`}
              onClick={() => onGive(piece)}
              className="-mr-12 py-12 pr-12 pl-16 font-medium text-info"
            >
              Tặng
            </button>
          </li>
        ))}
      </ul>
    )}
  </li>
)
