import type { ReactNode } from 'react'
import { RowDivider } from '@/common/ui/media/dividers'

interface SuggestionStripProps {
  label: string
  /** Stands before each. */
  sign: ReactNode
  suggestions: readonly Suggestion[]
}

interface Suggestion {
  key: string | number
  text: string
  onTap: () => void
}

/** What may be meant, between the page and the keyboard, while a field has the focus. */
export const SuggestionStrip = ({ label, sign, suggestions }: SuggestionStripProps) =>
  suggestions.length > 0 && (
    // The field must keep the focus: without it the strip would be gone before the tap arrives.
    <ul
      aria-label={label}
      className="relative shrink-0 overflow-y-auto overscroll-contain bg-white shadow-[0_-4px_4px_#0000001f]"
      style={{ height: suggestions.length < 3 ? `${(suggestions.length * 100) / 12}vh` : '20vh' }}
      onMouseDown={(event) => event.preventDefault()}
    >
      {suggestions.map(({ key, text, onTap }, place) => (
        <li key={key}>
          {place > 0 && <RowDivider color="var(--color-utility-line)" />}
          <button
            type="button"
            className="flex w-full items-center gap-12 px-24 py-12 text-left text-14 active:bg-surface"
            onClick={onTap}
          >
            {sign}
            <span className="min-w-0 whitespace-pre-line wrap-anywhere">{text}</span>
          </button>
        </li>
      ))}
    </ul>
  )
