import { useRef } from 'react'
import { useStyleVariables } from '@/common/ui/scroll/use-style-variables'
import { toColor } from '@/grocery/product/to-color'
import type { ThemeEntity } from '../theme-entity'
import type { HomeScroll } from './home-scroll'

interface HomeBackgroundProps {
  theme: ThemeEntity | undefined
  scroll: HomeScroll
}

/** What lies still behind the blocks: the season's pictures, or the grocery's green. */
export function HomeBackground({ theme, scroll }: HomeBackgroundProps) {
  if (!theme) {
    return <div className="absolute inset-x-0 top-0 h-7/10 bg-linear-to-b from-[#147309] from-50% to-white" />
  }
  const colors = theme.backgroundColors.map(toColor)
  return (
    <div className="absolute inset-0 overflow-hidden" style={{ background: colors.at(-1) }}>
      {colors.length > 1 && (
        <div className="absolute inset-0" style={{ background: `linear-gradient(${colors.join(', ')})` }} />
      )}
      <ThemePicture url={theme.backgroundImage} />
      <HomeThemeImageWidget theme={theme} scroll={scroll} />
    </div>
  )
}

/** The header's pictures. The large one gives way to the small one as the app bar collapses. */
function HomeThemeImageWidget({ theme, scroll }: { theme: ThemeEntity; scroll: HomeScroll }) {
  const pictures = useRef<HTMLDivElement>(null)
  useStyleVariables(pictures, scroll.controller.scrolled, () => ({ '--expanded': scroll.expandedOpacity }))
  const { headerImageExpanded, headerImageCollapsed } = theme
  if (!headerImageExpanded) return <ThemePicture url={headerImageCollapsed} />
  return (
    <div ref={pictures}>
      <ThemePicture url={headerImageExpanded} className="opacity-(--expanded)" />
      <ThemePicture url={headerImageCollapsed} className="opacity-[calc(1-var(--expanded))]" />
    </div>
  )
}

/** The season's picture as a bar shows it that the blocks pass below: the same piece as lies behind them. */
export const CollapsedThemePicture = ({ theme }: { theme: ThemeEntity }) => (
  <>
    <ThemePicture url={theme.backgroundImage} />
    <ThemePicture url={theme.headerImageCollapsed} />
  </>
)

/** As wide as the page, from its top. Nothing is seen until it has loaded. */
const ThemePicture = ({ url, className = '' }: { url: string; className?: string }) =>
  url && <img src={url} alt="" decoding="sync" className={`absolute inset-x-0 top-0 w-full ${className}`} />
