import { useRef } from 'react'
import { BackButton } from '@/common/ui/frame/back-button'
import { Toolbar } from '@/common/ui/frame/toolbar'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import type { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { useStyleVariables } from '@/common/ui/scroll/use-style-variables'
import { AppBarActions } from '../../base/shop-app-bar'
import type { BrandInfo } from '../brand-api'
import { Logo } from './brand-banner'

interface BrandBarProps {
  info: BrandInfo | undefined
  scroll: ScrollController
  shareUrl: string
}

/** Lies over the brand's picture. Its ground and title come in as that is scrolled away. */
export function BrandBar({ info, scroll, shareUrl }: BrandBarProps) {
  const bar = useRef<HTMLElement>(null)
  useStyleVariables(bar, scroll.scrolled, () => ({
    '--opacity': info ? Math.min(Math.max(scroll.offset / fadeDistance, 0), 1) : 0,
  }))
  return (
    <header
      ref={bar}
      className="absolute inset-x-0 top-0 z-3 pt-[env(safe-area-inset-top)] text-white"
      style={{ '--opacity': 0 }}
    >
      <div
        className="absolute inset-0 opacity-(--opacity)"
        style={{ background: hexToColor(info?.color, 'var(--color-primary)') }}
      />
      <Toolbar
        centerTitle
        className="relative h-50 supports-[-webkit-touch-callout:none]:h-45"
        leading={
          <span className={`ml-4 ${circle}`}>
            <BackButton className="size-44" />
          </span>
        }
        title={
          <span className="flex items-center gap-8 opacity-(--opacity)" aria-hidden="true">
            <Logo url={info?.logo ?? ''} className="size-36 border-white" />
            <span className="truncate">{info?.name}</span>
          </span>
        }
        actions={[<AppBarActions key="share" share={shareUrl} hasCart={false} actionDecoration={circle} />]}
      />
    </header>
  )
}

const circle = 'rounded-full bg-[rgb(34_34_34/calc(0.16*(1-var(--opacity))))]'

/** In pixels. */
const fadeDistance = 97.244147
