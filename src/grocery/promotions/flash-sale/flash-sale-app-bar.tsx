/*
 * Draws the sale's header, which blends from clear with white text into white with dark text as
 * the sale scrolls. One CSS variable on the header element, `--scrolled`, feeds the colour mixes,
 * so that background, icons and title change together. The title and the sharing come in from the
 * page.
 */
import { useRef } from 'react'
import { Toolbar } from '@/common/ui/frame/toolbar'
import type { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { useStyleVariables } from '@/common/ui/scroll/use-style-variables'
import type { MetaData } from '@/grocery/base/goods/meta-data'
import { SharedLinkIcon } from '@/grocery/base/share/shared-link-icon'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { PageBackButton } from '@/grocery/base/ui/page-bar'
import type { FlashSaleData } from './flash-sale'

interface FlashSaleAppBarProps {
  /**
   * Undefined while there is no loaded sale. The heading then reads 'Flash Sale', as it does for
   * an empty label.
   */
  title: FlashSaleData['title'] | undefined
  canShare: boolean
  /**
   * A getter and not a value, because the link arrives with the products, after the bar was drawn.
   */
  getMetaData: () => MetaData | undefined
  /** The sale's: the bar turns from see-through to white as it begins to move. */
  scroll: ScrollController
  onBack: () => void
}

export function FlashSaleAppBar({ title, canShare, getMetaData, scroll, onBack }: FlashSaleAppBarProps) {
  const bar = useRef<HTMLElement>(null)
  // The first 44 pixels of scrolling become 0 to 100%: an offset of 11 gives 25%, and 44 or more
  // gives 100%. The clamp keeps a negative offset at 0%.
  useStyleVariables(bar, scroll.scrolled, () => ({
    '--scrolled': `${Math.min(Math.max(scroll.offset / 44, 0), 1) * 100}%`,
  }))
  return (
    <header
      ref={bar}
      className="relative shrink-0 pt-[env(safe-area-inset-top)]"
      style={{
        background: 'color-mix(in srgb, white var(--scrolled), transparent)',
        color: 'color-mix(in srgb, var(--color-muted) var(--scrolled), white)',
      }}
    >
      <Toolbar
        centerTitle
        className="h-44"
        leading={<PageBackButton onTap={onBack} className="h-44 w-48" />}
        title={
          <h1
            className="flex items-center gap-6 font-medium"
            style={{ color: 'color-mix(in srgb, var(--color-ink) var(--scrolled), white)' }}
          >
            {title?.icon && (
              <GroceryPicture url={title.icon} alt="" width={24} height={24} placeholder={null} />
            )}
            <span className="truncate">{title?.label || 'Flash Sale'}</span>
          </h1>
        }
        actions={
          canShare
            ? [
                <SharedLinkIcon
                  key="share"
                  getMetaData={getMetaData}
                  color="currentColor"
                  className="px-12 py-10"
                />,
              ]
            : []
        }
      />
    </header>
  )
}
