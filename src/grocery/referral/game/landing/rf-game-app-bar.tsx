/*
 * Draws an app bar whose white background and bottom line fade in as the page scrolls. The offset
 * reaches the styles as one CSS variable, from which `color-mix` makes both colours. A bar without
 * a scroll controller is fully white from the start.
 */
import { type ReactNode, useRef, useState } from 'react'
import { Toolbar } from '@/common/ui/frame/toolbar'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { useStyleVariables } from '@/common/ui/scroll/use-style-variables'
import { PageBackButton } from '@/grocery/base/ui/page-bar'

interface RFGameAppBarProps {
  /** The page's: the bar turns white as it begins to move. Without one it always is. */
  scroll?: ScrollController
  onBack: () => void
  action?: ReactNode
}

export function RFGameAppBar({ scroll, onBack, action }: RFGameAppBarProps) {
  const bar = useRef<HTMLElement>(null)
  // Stands in when there is no `scroll`, as the hook below can't be called conditionally.
  const [still] = useState(() => new ScrollController())
  // Clamped over 44, the toolbar's height: an offset of 11 gives 25%, 44 or more 100%, and a
  // negative one 0%.
  useStyleVariables(bar, (scroll ?? still).scrolled, () => ({
    '--scrolled': scroll ? `${Math.min(Math.max(scroll.offset / 44, 0), 1) * 100}%` : '100%',
  }))
  return (
    <header
      ref={bar}
      className="border-b pt-[env(safe-area-inset-top)]"
      style={{
        background: 'color-mix(in srgb, white var(--scrolled), transparent)',
        borderColor: 'color-mix(in srgb, var(--color-line) var(--scrolled), transparent)',
      }}
    >
      <Toolbar
        centerTitle
        className="h-44"
        leading={<PageBackButton onTap={onBack} className="h-44 w-48 text-body" />}
        title={<h1 className="truncate font-medium">Zid ido vede zorive</h1>}
        actions={action ? [action] : []}
      />
    </header>
  )
}
