/*
 * A field that shows one chosen option or a hint, and a menu laid over it to change that choice. A
 * tap measures the field and hands its rectangle to the menu in a dialog; the menu closes that
 * dialog with the tapped option, which comes back as the dialog's answer and goes on to onChoose.
 * The choice itself is kept by the parent, through chosen and onChoose.
 */
import { useRef } from 'react'
import { KeyboardArrowIcon } from '@/common/ui/kit/keyboard-arrow-icon'
import { showDialog } from '@/platform/navigation/show-dialog'
import { useClose, useNavigator } from '@/platform/navigation/use-route'

interface DropDownProps<T> {
  label: string
  hint: string
  options: readonly T[]
  chosen: T | undefined
  onChoose: (option: T) => void
  /** Its height and width. */
  className?: string
}

/** One of many short texts, chosen from a menu that opens over the field. */
export function DropDown<T extends string | number>(props: DropDownProps<T>) {
  const { label, hint, options, chosen, onChoose, className = 'h-42 w-full' } = props
  const field = useRef<HTMLButtonElement>(null)
  const navigator = useNavigator()
  const open = async () => {
    // The rectangle is taken at the tap, as scrolling may have moved the field since it was drawn.
    if (!field.current) return
    const option = await showDialog<T>(
      <Menu place={field.current.getBoundingClientRect()} options={options} chosen={chosen} />,
      { navigator, overlay: true, align: 'fill', dismissible: true, label },
    )
    // Compared with undefined and not by truthiness, so that the option 0 counts as a choice.
    if (option !== undefined) onChoose(option)
  }
  return (
    <button
      ref={field}
      type="button"
      aria-haspopup="listbox"
      aria-label={chosen === undefined ? label : `${label}: ${chosen}`}
      disabled={options.length === 0}
      onClick={() => void open()}
      className={`flex items-center justify-between gap-4 rounded-8 border border-line-strong px-16 ${chosen === undefined ? 'bg-surface text-muted' : 'bg-white'} ${className}`}
    >
      {chosen ?? hint}
      <KeyboardArrowIcon isUp={chosen !== undefined} size={20} />
    </button>
  )
}

interface MenuProps<T> {
  /**
   * In viewport coordinates, measured once: an open menu doesn't follow the field.
   */
  place: DOMRect
  options: readonly T[]
  chosen: T | undefined
}

/**
 * Pixels. It has to agree with the h-42 of the option buttons, since height and scroll position
 * are reckoned from it; it is also the margin kept above and below the menu.
 */
const ROW = 42

function Menu<T extends string | number>({ place, options, chosen }: MenuProps<T>) {
  const close = useClose<T>()
  // The 16 is the list's py-8, above and below.
  const height = Math.min(options.length * ROW + 16, innerHeight - 2 * ROW)
  // It begins where the field does, unless that leaves it no room.
  const width = Math.max(place.width, 160)
  // Room is kept for up to five rows. With ten options in a window 800 high, height is 436; a
  // field at 700 gives 800 - 42 - 210 = 548, and maxHeight then cuts the list to 210, which
  // scrolls. A field at 100 keeps its 100.
  const top = Math.max(Math.min(place.top, innerHeight - ROW - Math.min(height, 5 * ROW)), ROW)
  const showChosen = (list: HTMLDivElement | null) => {
    // Puts the chosen row first: the fifth option scrolls by 4 * 42 = 168. One that isn't found
    // gives -1, which is raised to 0, the start of the list.
    if (list) list.scrollTop = Math.max(options.indexOf(chosen ?? ('' as T)), 0) * ROW
  }
  return (
    <div className="size-full" style={{ pointerEvents: 'none' }}>
      <div
        ref={showChosen}
        role="listbox"
        className="pointer-events-auto absolute overflow-y-auto overscroll-contain rounded-8 bg-white py-8 text-14 text-ink shadow-[0_3px_14px_#00000040]"
        style={{
          top,
          left: Math.min(place.left, innerWidth - width - 16),
          width,
          maxHeight: Math.min(height, innerHeight - top - ROW),
        }}
      >
        {options.map((option) => (
          <button
            key={option}
            type="button"
            role="option"
            aria-selected={option === chosen}
            onClick={() => close(option)}
            className="flex h-42 w-full items-center px-16 active:bg-surface aria-selected:font-bold"
          >
            {option}
          </button>
        ))}
      </div>
    </div>
  )
}
