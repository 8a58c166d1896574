/*
 * Draws the sticky header with the introductions at its bottom edge. It registers its element with
 * the HomeScroll, which in turn tells it when to recompute whether the small picture covers it.
 */
import { useCallback, useRef } from 'react'
import { useStyleVariables } from '@/common/ui/scroll/use-style-variables'
import { type Config, isExpandedAppBar } from '../config'
import type { Theme } from '../theme'
import type { HomeScroll } from './home-scroll'
import { Introductions } from './introductions'
import { CollapsedThemePicture } from './theme-pictures'

interface PersistentAppBarProps {
  config: Config
  theme: Theme | undefined
  scroll: HomeScroll
}

/** Stays at the top. With a season's large picture it is higher at first, and moves up with the blocks until it is low. */
export function PersistentAppBar({ config, theme, scroll }: PersistentAppBarProps) {
  const appBar = useRef<HTMLElement>(null)
  // Kept stable by useCallback, since React detaches and attaches again whenever a ref callback
  // changes. What attachAppBar returns is handed to React as the ref's cleanup.
  const attach = useCallback(
    (element: HTMLElement) => {
      appBar.current = element
      return scroll.attachAppBar(element)
    },
    [scroll],
  )
  // The strip with the small picture appears only when the large one is fully gone: at an opacity
  // of 0.01 it is still hidden, at 0 it shows.
  useStyleVariables(appBar, scroll.appBarChanged, () => ({
    '--collapsed': scroll.expandedOpacity > 0 ? 0 : 1,
  }))
  // On a page 430px wide with --app-bar at 79px, the expanded header is 164 + 32 = 196px high and
  // sticks at 79 - 196 = -117px, which leaves its lower 79px in view.
  return (
    <header
      ref={attach}
      className={`sticky z-3 shrink-0 ${
        isExpandedAppBar(config)
          ? 'top-[calc(var(--app-bar)-100vw*164/430-32px)] h-[calc(100vw*164/430+32px)]'
          : 'top-0 h-(--app-bar)'
      }`}
    >
      <div
        className={`absolute inset-x-0 bottom-0 overflow-hidden ${
          theme
            ? 'h-(--app-bar) bg-[#147309] opacity-(--collapsed)'
            : 'top-0 bg-linear-to-b from-[#19b80f] to-[#147309]'
        }`}
      >
        {theme && <CollapsedThemePicture theme={theme} />}
      </div>
      <div className="absolute inset-x-0 bottom-0">
        <Introductions introductions={config.header.introductions} color={theme?.themeColor} />
      </div>
    </header>
  )
}
