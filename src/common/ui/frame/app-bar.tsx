import type { ReactNode } from 'react'
import { BackButton } from './back-button'
import { Toolbar } from './toolbar'

interface AppBarProps {
  title?: ReactNode
  leading?: ReactNode
  actions?: readonly ReactNode[]
  centerTitle?: boolean
  /** A CSS background, also behind the status bar. */
  decoration?: string
  onExit?: () => unknown
}

/** The usual bar of a page: white on the brand's colour, with an arrow back. */
export const AppBar = ({
  title,
  leading,
  actions,
  centerTitle,
  decoration = redGradient,
  onExit,
}: AppBarProps) => (
  <header className="shrink-0 pt-[env(safe-area-inset-top)] text-white" style={{ background: decoration }}>
    <Toolbar
      leading={leading ?? <BackButton {...(onExit && { onExit })} />}
      title={title}
      actions={actions}
      centerTitle={centerTitle}
      className="h-50 supports-[-webkit-touch-callout:none]:h-45"
    />
  </header>
)

export const redGradient = 'linear-gradient(to right, #e5101d, var(--color-utility-red))'
