import type { ReactNode } from 'react'
import { useProvided } from '@/platform/state/provide'
import { useBloc } from '@/platform/state/use-bloc'
import { Shop } from '../../base/shop'

interface SeeAllTitleProps {
  /** The type of the tab that shows all. */
  tabType: string
  /** A picture with the block's name. */
  children: ReactNode
}

/** Leads to the tab that holds the whole list, if the shop has it. */
export function SeeAllTitle({ tabType, children }: SeeAllTitleProps) {
  const shop = useProvided(Shop)
  const hasTab = useBloc(shop, { select: ({ menu }) => menu?.tabs.some(({ type }) => type === tabType) })
  const look = 'flex h-40 w-full items-center justify-between px-12 text-white'
  if (!hasTab) return <div className={look}>{children}</div>
  return (
    <button type="button" onClick={() => shop.goToTab(tabType)} className={look}>
      {children}
      <span className="text-12">Xem tất cả</span>
    </button>
  )
}
