import { useEffect, useRef } from 'react'

/** The end at the left, or the one at the right. */
export type StationPickerDirector = 'ltr' | 'rtl'

interface BaseStationPickerProps {
  title: string
  placeholder: string
  /** Aligns the texts to the left or to the right; they read the same way. */
  director: StationPickerDirector
  station?: { pickerName: string; pickerSubName: string } | undefined
  isSelected?: boolean
  /** While it is selected, stations can be searched for. */
  enableFilter?: boolean
  filterText?: string | undefined
  onFilterChanged?: ((text: string) => void) | undefined
  enablePadding?: boolean
  pickerNameClassName?: string
  pickerSubNameClassName?: string
  /** More space above the second line. */
  nameAndSubnameMargin?: number
}

/** One end of a journey: the picked station, or a field to search for it. */
export function BaseStationPicker({
  title,
  placeholder,
  director,
  station,
  isSelected = false,
  enableFilter = false,
  filterText = '',
  onFilterChanged,
  enablePadding = true,
  pickerNameClassName = 'text-22 font-bold text-ink',
  pickerSubNameClassName = 'text-16 text-utility-ink',
  nameAndSubnameMargin = 0,
}: BaseStationPickerProps) {
  const field = useRef<HTMLInputElement>(null)
  const isSearching = isSelected && enableFilter
  useEffect(() => {
    if (isSearching) field.current?.focus()
  }, [isSearching])

  return (
    <div className={`flex h-full min-w-0 flex-col ${director === 'rtl' ? 'text-right' : ''}`}>
      <div className={`min-w-0 ${enablePadding ? 'px-16' : ''}`}>
        <p className="text-12 text-muted">{title}</p>
        {isSearching ? (
          <input
            ref={field}
            aria-label={title}
            autoCorrect="off"
            autoComplete="off"
            spellCheck={false}
            placeholder={station?.pickerName ?? placeholder}
            value={filterText}
            onChange={({ target }) => onFilterChanged?.(target.value)}
            className="h-40 w-full [text-align:inherit] text-16 font-bold text-utility-ink outline-none"
          />
        ) : station ? (
          <>
            <p className={`mt-8 truncate ${pickerNameClassName}`}>{station.pickerName}</p>
            <p
              className={`min-h-[1lh] truncate ${pickerSubNameClassName}`}
              style={{ marginTop: 4 + nameAndSubnameMargin }}
            >
              {station.pickerSubName}
            </p>
          </>
        ) : (
          <p className="mt-8 text-18 font-bold whitespace-pre-line text-ink">
            {placeholder.replace(' ', '\n')}
          </p>
        )}
      </div>
      <div
        className={`mt-auto border-b-4 ${enableFilter ? 'pt-8' : ''} ${
          isSelected ? 'border-[#f44336]' : 'border-transparent'
        }`}
      />
    </div>
  )
}
