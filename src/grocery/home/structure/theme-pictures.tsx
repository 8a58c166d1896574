import { useRef } from 'react'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { useStyleVariables } from '@/common/ui/scroll/use-style-variables'
import { toGradient } from '@/grocery/base/goods/to-color'
import type { Theme } from '../theme'
import type { HomeScroll } from './home-scroll'

interface HomeBackgroundProps {
  theme: Theme | undefined
  scroll: HomeScroll
}

/** What lies still behind the blocks: the season's pictures, or the grocery's green. */
export function HomeBackground({ theme, scroll }: HomeBackgroundProps) {
  if (!theme) {
    return <div className="absolute inset-x-0 top-0 h-7/10 bg-linear-to-b from-[#147309] from-50% to-white" />
  }
  const { backgroundColors, backgroundImage } = theme
  return (
    <div
      className="absolute inset-0 overflow-hidden"
      style={{ background: hexToColor(backgroundColors.at(-1)) }}
    >
      <ThemeColors colors={backgroundColors} />
      <ThemePicture url={backgroundImage} />
      <HomeThemeImage theme={theme} scroll={scroll} />
    </div>
  )
}

/** The header's pictures. The large one gives way to the small one as the app bar collapses. */
function HomeThemeImage({ theme, scroll }: { theme: Theme; scroll: HomeScroll }) {
  const pictures = useRef<HTMLDivElement>(null)
  useStyleVariables(pictures, scroll.appBarChanged, () => ({ '--expanded': scroll.expandedOpacity }))
  const { headerImageExpanded, headerImageCollapsed } = theme
  if (!headerImageExpanded) return <ThemePicture url={headerImageCollapsed} />
  return (
    // Added up, the two hide what is below them all the way.
    <div ref={pictures} className="absolute inset-0 isolate">
      <ThemePicture url={headerImageExpanded} className="opacity-(--expanded)" />
      <ThemePicture
        url={headerImageCollapsed}
        className="opacity-[calc(1-var(--expanded))] mix-blend-plus-lighter"
      />
    </div>
  )
}

/** The season's picture as a bar shows it that the blocks pass below: the same piece as lies behind them. */
export const CollapsedThemePicture = ({ theme }: { theme: Theme }) => (
  // One layer: where a bar ends within a pixel, the lower pictures would shine through the upper ones.
  <div className="absolute inset-x-0 top-0 h-screen will-change-[opacity]">
    <ThemeColors colors={theme.backgroundColors} />
    <ThemePicture url={theme.backgroundImage} />
    <ThemePicture url={theme.headerImageCollapsed} />
  </div>
)

/** Stand in for the season's picture, as high as the screen. */
const ThemeColors = ({ colors }: { colors: readonly string[] }) => (
  <div
    className="absolute inset-x-0 top-0 h-screen"
    style={{ background: colors.length > 1 ? toGradient(colors) : undefined }}
  />
)

/** As wide as the page, from its top. Nothing is seen until it has loaded. */
const ThemePicture = ({ url, className = '' }: { url: string; className?: string }) =>
  url && <img src={url} alt="" decoding="sync" className={`absolute inset-x-0 top-0 w-full ${className}`} />
