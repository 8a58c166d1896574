import type { ReactNode } from 'react'
import { BackButton } from '@/common/ui/frame/back-button'
import { Toolbar } from '@/common/ui/frame/toolbar'

interface AppBarProps {
  title: string
  actions?: readonly ReactNode[]
  showBottomBorder?: boolean
  /** Takes the place of going back one page. */
  onBack?: () => void
}

/** The white bar on top of the grocery's pages. */
export const PageBar = ({ title, actions, showBottomBorder = false, onBack }: AppBarProps) => (
  <header
    className={`shrink-0 bg-white pt-[env(safe-area-inset-top)] ${showBottomBorder ? 'border-b border-line' : ''}`}
  >
    <Toolbar
      centerTitle
      className="h-48"
      leading={<PageBackButton onTap={onBack} className="size-48 text-muted" />}
      title={<h1 className="truncate font-medium">{title}</h1>}
      actions={actions}
    />
  </header>
)

interface BackButtonProps {
  onTap?: (() => void) | undefined
  /** Its colour and the size of the area that can be tapped. */
  className?: string
}

/** The arrow alone, for pages whose bar is drawn by hand. */
export const PageBackButton = ({ onTap, className = 'size-56 text-muted' }: BackButtonProps) => (
  <BackButton {...(onTap && { onClick: onTap })} className={className} />
)
