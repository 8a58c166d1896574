import { BackButton } from '@/common/ui/frame/back-button'
import { Toolbar } from '@/common/ui/frame/toolbar'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import type { PageInfo } from '../base/blocks/page-layout'
import { AppBarActions } from '../base/shop-app-bar'

interface PageAppBarProps {
  title: string
  info: PageInfo
  /** Without it there is nothing to share. */
  shareUrl?: string | undefined
}

/**
 * Lies over the page's first block. As the style variable `--opacity` goes from 0 to 1, its ground and title come in, and
 * the dark circles behind its buttons go.
 */
export const PageAppBar = ({ title, info, shareUrl }: PageAppBarProps) => (
  <header
    className="absolute inset-x-0 top-0 z-3 pt-[env(safe-area-inset-top)]"
    style={{ color: hexToColor(info.navigationTextColor, 'white') }}
  >
    <div
      className="absolute inset-0 opacity-(--opacity)"
      style={{
        background: `linear-gradient(to right, ${colorOr(info.navigationBackgroundColor1)} 10%, ${colorOr(info.navigationBackgroundColor2)} 90%)`,
      }}
    />
    <Toolbar
      leading={
        <span className={`mr-12 rounded-full ${circle}`}>
          <BackButton className="size-44" />
        </span>
      }
      title={<h1 className="truncate text-16 opacity-(--opacity) first-letter:uppercase">{title}</h1>}
      actions={[<AppBarActions key="actions" share={shareUrl} actionDecoration={`rounded-full ${circle}`} />]}
      className="relative h-50 supports-[-webkit-touch-callout:none]:h-45"
    />
  </header>
)

const circle = 'bg-[rgb(34_34_34/calc(0.16*(1-var(--opacity))))]'

/** A page that names no colour has a white bar; one that misspells it has none. */
const colorOr = (text: string) => (text === '' ? 'white' : hexToColor(text))
