import type { ReactNode } from 'react'
import { NetworkAware } from '@/platform/device/network-aware'
import { AppBar } from './app-bar'

interface BasePaymentMainProps {
  type: 'withBar' | 'withBanner'
  title?: ReactNode
  /** In place of the arrow back. */
  backButton?: ReactNode
  children: ReactNode
}

/** The frame of the utilities' pages: the red bar stands above the page, or a see-through one over its top. */
export function BasePaymentMain({ type, title = 'Tiện ích', backButton, children }: BasePaymentMainProps) {
  const hasBarAbove = type === 'withBar'
  const bar = (
    <AppBar
      title={title}
      leading={backButton}
      centerTitle={false}
      {...(!hasBarAbove && { decoration: 'transparent' })}
    />
  )
  return (
    <div className="relative flex size-full flex-col bg-[#f2f2f2]">
      {hasBarAbove && bar}
      <div className="min-h-0 grow">{children}</div>
      {!hasBarAbove && <div className="absolute inset-x-0 top-0">{bar}</div>}
      <NetworkAware />
    </div>
  )
}
