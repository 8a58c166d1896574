import { type ReactNode, useEffect } from 'react'
import { BackButton } from '@/common/ui/frame/back-button'
import { Toolbar } from '@/common/ui/frame/toolbar'
import { RefreshIndicator } from '@/common/ui/scroll/refresh-indicator'
import { Scroller } from '@/common/ui/scroll/scroller'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { useBloc } from '@/platform/state/use-bloc'
import { useReturn } from '../base/use-return'
import { BlockView } from './block-view'
import { textOf } from './group-buy-api'
import { GroupBuyPage } from './group-buy-page'

interface GroupBuyViewProps {
  page: GroupBuyPage
  title: string
  loading: ReactNode
  /** Stays at the bottom. */
  foot?: ReactNode
  onExit?: () => unknown
}

/** What the pages of group buying have in common: a white bar and the blocks that the server has chosen. */
export function GroupBuyView({ page, title, loading, foot, onExit }: GroupBuyViewProps) {
  const { content, failure } = useBloc(page)
  useEffect(() => void page.load(), [page])
  useReturn(() => GroupBuyPage.hasBegunPurchase && void page.load())
  return (
    <main className="flex size-full flex-col bg-white text-14 text-ink">
      <header className="shrink-0 border-b border-line pt-[env(safe-area-inset-top)]">
        <Toolbar
          centerTitle
          className="h-48"
          leading={<BackButton {...(onExit && { onExit })} />}
          title={<h1 className="truncate">{title}</h1>}
        />
      </header>
      <div className="min-h-0 grow overflow-hidden">
        {content ? (
          <Scroller className="pb-[max(16px,env(safe-area-inset-bottom))]">
            <RefreshIndicator onRefresh={() => page.load()} />
            {content.blocks.map((block) => (
              <BlockView key={block.key} block={block} page={page} />
            ))}
          </Scroller>
        ) : failure ? (
          <ErrorLoadingPage message={textOf(failure)} onRetry={() => void page.load()} />
        ) : (
          <div role="status" aria-label="Đang tải">
            {loading}
          </div>
        )}
      </div>
      {foot}
    </main>
  )
}
