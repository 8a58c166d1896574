import { type ReactNode, useEffect } from 'react'
import { trackingScreen } from '@/common/tracking/tracking-manager'
import { redGradient } from '@/common/ui/frame/app-bar'
import { BackButton, useBackOrExit } from '@/common/ui/frame/back-button'
import { Toolbar } from '@/common/ui/frame/toolbar'
import { Scroller } from '@/common/ui/scroll/scroller'
import { useBackHandler } from '@/platform/navigation/use-route'

interface CarePageProps {
  title: string
  /** What analytics call it. */
  name?: string
  /** Of the bar. */
  look?: 'red' | 'white'
  /** Takes the place of going back, by the arrow and by the system's "back". */
  onBack?: (() => void) | undefined
  /** Stays below the content: the page's main button. */
  footer?: ReactNode
  /** The content has a scroller of its own, or fills the page. */
  isStill?: boolean
  children?: ReactNode
}

/** The frame of the wing's pages. From the first one, "back" leaves the module. */
export function CarePage({
  title,
  name = '',
  look = 'red',
  onBack,
  footer,
  isStill = false,
  children,
}: CarePageProps) {
  useEffect(() => trackingScreen(name), [name])
  useBackHandler(() => {
    onBack?.()
    return onBack !== undefined
  })
  const backOrExit = useBackOrExit()
  const isRed = look === 'red'
  return (
    <div className="flex size-full flex-col bg-white text-14 text-body">
      <header
        className={`shrink-0 border-b pt-[env(safe-area-inset-top)] ${isRed ? 'border-transparent text-white' : 'border-line bg-white text-muted'}`}
        style={{ background: isRed ? redGradient : undefined }}
      >
        <Toolbar
          leading={<BackButton onClick={onBack ?? backOrExit} />}
          title={<h1 className={`truncate font-medium ${isRed ? '' : 'text-ink'}`}>{title}</h1>}
          centerTitle
          className="h-48"
        />
      </header>
      <main className="min-h-0 grow">{isStill ? children : <Scroller>{children}</Scroller>}</main>
      {footer && (
        <footer className="shrink-0 border-t border-line p-16 pb-[max(16px,env(safe-area-inset-bottom))]">
          {footer}
        </footer>
      )}
    </div>
  )
}
