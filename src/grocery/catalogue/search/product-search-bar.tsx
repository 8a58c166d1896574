/*
 * Connects the search field to the search bloc. Typed text goes to the bloc and comes back as the
 * value of the field, so the bloc holds the one true text. Focus and blur tell the bloc that the
 * keyboard opened or closed. As a phone can close the keyboard and leave the field focused, the
 * height of the viewport is watched as well.
 */
import { useEffect, useRef } from 'react'
import { useTyping } from '@/common/ui/input/use-typing'
import { Icon } from '@/common/ui/media/icon'
import { visibleHeight } from '@/platform/device/visible-height'
import { hideKeyboard } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'
import { after } from '@/platform/time/timer'
import type { SearchProductBloc } from './search-product-bloc'

interface SearchBarProps {
  search: SearchProductBloc
  /** The buyer can type as soon as the page stands. */
  isAutoFocused: boolean
}

/** Where the buyer types what they look for. */
export function ProductSearchBar({ search, isAutoFocused }: SearchBarProps) {
  const field = useRef<HTMLInputElement>(null)
  const text = useBloc(search, { select: (state) => state.text })
  const typing = useTyping({ value: text, onChange: (typed) => search.type(typed) })
  // Waits 300 milliseconds before focusing. What after returns serves as the cleanup, so a page
  // left sooner cancels the wait.
  useEffect(() => (isAutoFocused ? after(300, () => field.current?.focus()) : undefined), [isAutoFocused])
  useEffect(() => leaveWhenKeyboardCloses(field), [])

  return (
    <search className="min-w-0 grow">
      <form
        className="flex h-40 items-center gap-8 rounded-4 bg-surface pl-8"
        onSubmit={(event) => {
          // Without this the browser would send the form itself and load a new page.
          event.preventDefault()
          search.submit()
          hideKeyboard()
        }}
      >
        <Icon name="search" className="size-24 text-muted" />
        <input
          ref={field}
          type="search"
          enterKeyHint="done"
          autoCapitalize="sentences"
          autoComplete="off"
          aria-label="Tìm sản phẩm"
          placeholder="Tìm sản phẩm"
          className="h-full min-w-0 grow appearance-none bg-transparent text-16 outline-none placeholder:text-muted [&::-webkit-search-cancel-button]:hidden"
          onFocus={() => search.keyboardOpened()}
          onBlur={() => search.keyboardClosed()}
          {...typing}
        />
        {text !== '' && (
          <button
            type="button"
            aria-label="Xoá"
            className="flex h-full w-40 shrink-0 items-center justify-center text-faint"
            onClick={() => {
              // The tap moves focus to the button, so the field is focused again for the buyer to
              // type on.
              search.type('')
              field.current?.focus()
            }}
          >
            <Icon name="clear" className="size-20" />
          </button>
        )}
      </form>
    </search>
  )
}

/** Phones put the keyboard away without leaving the field: the page has more room again, and that tells it. */
function leaveWhenKeyboardCloses(field: { readonly current: HTMLInputElement | null }): () => void {
  const { visualViewport } = window
  // Where the browser lacks a visual viewport there is nothing to watch, but the effect still gets
  // a cleanup.
  if (!visualViewport) return () => {}
  let height = visibleHeight(visualViewport)
  const look = () => {
    const grown = visibleHeight(visualViewport) - height
    // Height follows each change, so growth is measured from the last event. From 800 to 500 as
    // the keyboard opens gives -300; back to 800 gives 300, which is over 120 and counts as
    // closing. A strip of 40 doesn't.
    height += grown
    // Growth while something else has the focus is ignored.
    if (grown > leastKeyboard && document.activeElement === field.current) hideKeyboard()
  }
  visualViewport.addEventListener('resize', look)
  return () => visualViewport.removeEventListener('resize', look)
}

/** Pixels; the strip with suggested words comes and goes, too. */
const leastKeyboard = 120
