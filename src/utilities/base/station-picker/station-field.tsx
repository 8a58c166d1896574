import { useEffect, useRef } from 'react'

interface StationFieldProps {
  title: string
  /** Stands in the place of a station that isn't chosen yet. */
  hint: string
  /** Aligns the texts; they read the same way. */
  side: 'left' | 'right'
  station?: { name: string; subName: string } | undefined
  /** Given while stations are being searched for here. */
  search?: { typed: string; onType: (text: string) => void } | undefined
  hasPadding?: boolean | undefined
  nameClassName?: string | undefined
  subNameClassName?: string | undefined
  nameAndSubnameMargin?: number | undefined
}

/** One end of a trip: the chosen station, or a field to search for it. */
export function StationField({
  title,
  hint,
  side,
  station,
  search,
  hasPadding = true,
  nameClassName = 'text-22 font-bold text-ink',
  subNameClassName = 'text-16 text-utility-ink',
  nameAndSubnameMargin = 0,
}: StationFieldProps) {
  return (
    <div className={`flex h-full min-w-0 flex-col ${side === 'right' ? 'text-right' : 'text-left'}`}>
      <div className={`min-w-0 ${hasPadding ? 'px-16' : ''}`}>
        <p className="text-12 text-muted">{title}</p>
        {search ? (
          <SearchInput {...search} label={title} hint={station?.name ?? hint} />
        ) : station ? (
          <>
            <p className={`mt-8 truncate ${nameClassName}`}>{station.name}</p>
            <p
              className={`min-h-[1lh] truncate ${subNameClassName}`}
              style={{ marginTop: 4 + nameAndSubnameMargin }}
            >
              {station.subName}
            </p>
          </>
        ) : (
          <p className="mt-8 text-18 font-bold whitespace-pre-line text-ink">{hint.replace(' ', '\n')}</p>
        )}
      </div>
      <div className={`mt-auto border-b-4 pt-8 ${search ? 'border-[#f44336]' : 'border-transparent'}`} />
    </div>
  )
}

interface SearchInputProps {
  label: string
  hint: string
  typed: string
  onType: (text: string) => void
}

function SearchInput({ label, hint, typed, onType }: SearchInputProps) {
  const field = useRef<HTMLInputElement>(null)
  useEffect(() => field.current?.focus(), [])
  return (
    <input
      ref={field}
      aria-label={label}
      autoCorrect="off"
      autoComplete="off"
      spellCheck={false}
      placeholder={hint}
      value={typed}
      onChange={({ target }) => onType(target.value)}
      className="h-40 w-full [text-align:inherit] text-16 font-bold text-utility-ink outline-none"
    />
  )
}
