/*
 * Opens a list of entries over the button that was tapped and runs the one that is chosen. The
 * button measures itself and hands its place to the menu, which runs in a dialog and closes with
 * the chosen entry as its result. The entry's action runs in the button's code, not in the menu.
 */
import { type ReactNode, useRef } from 'react'
import { ImageEx } from '@/common/ui/media/image-ex'
import { showDialog } from '@/platform/navigation/show-dialog'
import { useClose, useNavigator } from '@/platform/navigation/use-route'

export interface MenuEntry {
  title: string
  icon?: string
  onChoose: () => unknown
}

interface MenuButtonProps {
  label: string
  entries: readonly MenuEntry[]
  /** The button's own sign. */
  children: ReactNode
  className?: string
}

/** A button with a menu that opens over it. */
export function MenuButton({ label, entries, children, className = '' }: MenuButtonProps) {
  const button = useRef<HTMLButtonElement>(null)
  const navigator = useNavigator()
  const open = async () => {
    // With no entries a tap does nothing, instead of opening an empty box.
    if (!button.current || entries.length === 0) return
    // Measured at each tap, since scrolling or a new layout may have moved the button since the
    // last one.
    const place = button.current.getBoundingClientRect()
    const chosen = await showDialog<MenuEntry>(<Menu label={label} entries={entries} place={place} />, {
      navigator,
      barrier: '#0000007f',
      align: 'fill',
      dismissible: true,
      label,
    })
    // Runs once the dialog has given its result; a menu that is dismissed gives none, and nothing
    // happens.
    chosen?.onChoose()
  }
  return (
    <button
      ref={button}
      type="button"
      aria-haspopup="menu"
      aria-label={label}
      onClick={() => void open()}
      className={`flex shrink-0 items-center justify-center ${className}`}
    >
      {children}
    </button>
  )
}

interface MenuProps {
  label: string
  entries: readonly MenuEntry[]
  /**
   * The button's rectangle in window coordinates, which fit as the dialog fills the window.
   */
  place: DOMRect
}

/**
 * The top is held inside the window by counting 41px an entry and 16px of padding: 6 entries in a
 * height of 800 start at 530 at the lowest, and never above 8. A change to the entries' height
 * must be made in that sum too.
 */
function Menu({ label, entries, place }: MenuProps) {
  const close = useClose<MenuEntry>()
  // True where more room lies left of the button than right of it. In a width of 360 a button from
  // 300 to 340 has 300 against 20, so the menu is set 20 from the right edge.
  const isAtEnd = place.left > innerWidth - place.right
  // Keeps at least 8px to the edge it is set from.
  const side = isAtEnd ? { right: Math.max(innerWidth - place.right, 8) } : { left: Math.max(place.left, 8) }
  return (
    // Taps beside the menu go to the ground below it.
    <div className="size-full" style={{ pointerEvents: 'none' }}>
      <div
        role="menu"
        aria-label={label}
        className="pointer-events-auto absolute max-h-[calc(100%-16px)] w-210 origin-top overflow-y-auto rounded-8 bg-white py-8 shadow-[0_3px_14px_#00000040] transition duration-200 starting:scale-y-50 starting:opacity-0"
        style={{ ...side, top: Math.max(Math.min(place.top, innerHeight - 8 - entries.length * 41 - 16), 8) }}
      >
        {entries.map((entry, place) => (
          <button
            // biome-ignore lint/suspicious/noArrayIndexKey: shops may give two links the same name
            key={place}
            type="button"
            role="menuitem"
            onClick={() => close(entry)}
            className="flex h-41 w-full items-center gap-8 px-16 text-left text-14 text-body active:bg-surface"
          >
            {entry.icon && <ImageEx url={entry.icon} className="size-24 shrink-0" />}
            <span className="truncate">{entry.title}</span>
          </button>
        ))}
      </div>
    </div>
  )
}
