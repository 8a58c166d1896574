/*
 * A field whose value belongs to the parent, while the component itself only remembers whether the
 * list is open. Picking an option closes the list and reports the value; the field shows it once
 * the parent passes it back. An effect follows each opening and closing and scrolls the field into
 * place.
 */
import { useEffect, useId, useRef, useState } from 'react'
import { HtmlView } from '@/common/ui/media/html-view'
import { Icon } from '@/common/ui/media/icon'

interface Option<T> {
  value: T
  /** HTML */
  label: string
}

/**
 * `value` is matched with the options by strict equality, so both need the same type: 6 doesn't
 * find '6'. Without a match the field is shown empty.
 */
interface SelectBoxProps<T> {
  label: string
  options: readonly Option<T>[]
  value: T | undefined
  onChange: (value: T) => void
}

/** A field that unfolds its options below it. It comes to the top of the page with them, and stays there. */
export function SelectBox<T extends string | number>({ label, options, value, onChange }: SelectBoxProps<T>) {
  // Unique for each field, so several on one page don't mix up their labels. The button is named
  // by the label and the chosen text together.
  const id = useId()
  const [isOpen, setIsOpen] = useState(false)
  const box = useRef<HTMLDivElement>(null)
  // A ref, because it has to outlast renders without causing one.
  const wasOpen = useRef(false)
  useEffect(() => {
    // At the first render both are false, so a page doesn't scroll merely because it holds such a
    // field. On closing, `isOpen` is false but `wasOpen` is still true, so the field is brought
    // back to the top after the list has gone.
    if (isOpen || wasOpen.current) box.current?.scrollIntoView({ behavior: 'smooth', block: 'start' })
    // Has to follow the check above, which needs the value from before this change.
    wasOpen.current = isOpen
  }, [isOpen])
  const chosen = options.find((option) => option.value === value)
  return (
    <div ref={box} className="text-14">
      <p id={id} className="mb-8 text-body">
        {label}
      </p>
      <button
        type="button"
        aria-labelledby={`${id} ${id}-chosen`}
        aria-expanded={isOpen}
        onClick={() => setIsOpen(options.length > 0)}
        className="flex w-full items-center gap-8 rounded-8 border border-line-strong p-12 text-left"
      >
        <span id={`${id}-chosen`} className="min-w-0 grow">
          {chosen && <HtmlView html={chosen.label} />}
        </span>
        <Icon
          name="chevronDown"
          className={`size-20 text-muted transition-transform ${isOpen ? 'rotate-180' : ''}`}
        />
      </button>
      {isOpen && (
        <ul className="mt-3 max-h-180 overflow-y-auto overscroll-contain rounded-8 bg-white shadow-[0_4px_16px_#00000033]">
          {options.map((option) => (
            <li key={option.value}>
              <button
                type="button"
                aria-current={option === chosen || undefined}
                onClick={() => {
                  // Closes for the option already chosen too, and `onChange` is then called with
                  // the same value again.
                  setIsOpen(false)
                  onChange(option.value)
                }}
                className="flex w-full items-center gap-16 px-16 py-12 text-left aria-[current]:bg-surface"
              >
                <HtmlView html={option.label} className="min-w-0 grow" />
                {option === chosen && <Icon name="check" className="size-16 text-brand" />}
              </button>
            </li>
          ))}
        </ul>
      )}
    </div>
  )
}
