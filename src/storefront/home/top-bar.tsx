/*
 * A header whose search button grows and fades in as the page beneath it scrolls. The scroll
 * offset becomes the `--shown` number on that button, and its classes read the number for both
 * scale and opacity. Taps on the address go to the caller, while the search opens its own page.
 */
import { useRef } from 'react'
import { BackButton } from '@/common/ui/frame/back-button'
import { Icon } from '@/common/ui/media/icon'
import type { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { useStyleVariables } from '@/common/ui/scroll/use-style-variables'
import { openPage } from '../base/storefront-pages'
import { CartButton } from '../base/ui/cart-button'

interface TopBarProps {
  address: string
  onChangeAddress: () => void
  /** Of the page below: as it takes the search field away, a sign in the bar takes its place. */
  scroll: ScrollController
}

/** Where the goods go, the search and the cart. It lies over the page, `--top-bar` high. */
export function TopBar({ address, onChangeAddress, scroll }: TopBarProps) {
  const search = useRef<HTMLButtonElement>(null)
  useStyleVariables(search, scroll.scrolled, () => {
    // Clamped to 0 through 1 over the first 40 of offset: 10 gives 0.25, 40 and beyond give 1, and
    // a negative offset gives 0.
    const shown = Math.min(Math.max(scroll.offset / 40, 0), 1)
    // A faint button must not take taps or focus, so it stays inert below half; from an offset of
    // 20 on it can be used.
    search.current?.toggleAttribute('inert', shown < 0.5)
    return { '--shown': shown }
  })

  return (
    <header className="absolute inset-x-0 top-0 z-2 flex h-(--top-bar) items-center bg-white pt-[env(safe-area-inset-top)] pr-8">
      <BackButton className="size-48 text-ink" />
      <button
        type="button"
        onClick={onChangeAddress}
        className="flex h-full min-w-0 grow flex-col items-start justify-center text-left"
      >
        <span className="flex items-center gap-2 text-12 font-medium text-muted">
          Giao hàng tới
          <Icon name="chevronDown" className="size-16" />
        </span>
        <span className="w-full truncate font-bold text-ink">{address}</span>
      </button>
      <button
        ref={search}
        type="button"
        aria-label="Tìm kiếm"
        onClick={() => void openPage('search')}
        className="flex size-44 shrink-0 scale-(--shown) items-center justify-center text-ink opacity-(--shown)"
      >
        <Icon name="search" />
      </button>
      <CartButton />
    </header>
  )
}
