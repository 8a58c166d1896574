import { type ReactNode, useSyncExternalStore } from 'react'
import { Toolbar } from '@/common/ui/frame/toolbar'
import type { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { PageBackButton } from '@/grocery/base/ui/page-bar'
import { DailyCheckInGrelbyWalletInfo } from './daily-check-in-grelby-wallet-info'

interface DailyCheckInAppBarProps {
  /** Nothing shows through as long as the page has no content. */
  hasContent: boolean
  scroll: ScrollController
  walletAmount: string
  onBack: () => void
  actions: readonly ReactNode[]
}

/** Lies on the content: it turns white as the page is scrolled, and then has the wallet for a title. */
export function DailyCheckInAppBar({
  hasContent,
  scroll,
  walletAmount,
  onBack,
  actions,
}: DailyCheckInAppBarProps) {
  const covered = useSyncExternalStore(
    (changed) => scroll.scrolled.listen(changed),
    () => Math.min(1, Math.max(0, scroll.offset / 44)),
  )
  const opacity = hasContent ? covered : 1
  const isOverProducts = hasContent && covered === 1
  return (
    <header
      className={`absolute inset-x-0 top-0 z-3 pt-[env(safe-area-inset-top)] ${isOverProducts ? 'shadow-[inset_0_-1px_var(--color-line)]' : ''}`}
      style={{ backgroundColor: `rgb(255 255 255 / ${opacity})` }}
    >
      <Toolbar
        centerTitle
        className="h-44"
        leading={<PageBackButton onTap={onBack} className="size-48 text-muted" />}
        title={
          isOverProducts ? (
            <DailyCheckInGrelbyWalletInfo isOnLightBackground amount={walletAmount} />
          ) : (
            <h1 className="truncate font-medium">Điểm danh nhận tiền</h1>
          )
        }
        actions={actions}
      />
    </header>
  )
}
