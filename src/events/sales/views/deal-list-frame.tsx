import { type ReactNode, useEffect, useRef, useState } from 'react'
import { useNearViewport } from '@/common/ui/scroll/use-near-viewport'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { useBloc } from '@/platform/state/use-bloc'
import type { SaleProducts } from '../sale-products'
import { ListEnd } from './list-end'
import { type LoadingCardProps, LoadingCards } from './sale-loading'
import { useReconnection } from './use-reconnection'

interface DealListFrameProps {
  products: SaleProducts
  /** Whether this is the list on show. */
  isChosen: boolean
  placeholder: LoadingCardProps
  /** The cards; `hasMore` when others will follow them. */
  children: (hasMore: boolean) => ReactNode
}

/** Loads a sale's deals as the buyer comes to them, and tells when there are no more or they can't be had. */
export function DealListFrame({ products, isChosen, placeholder, children }: DealListFrameProps) {
  const { status, items, nextPage } = useBloc(products)
  useEffect(() => {
    if (isChosen) void products.open()
  }, [isChosen, products])
  const [first] = useState(products)
  useReconnection(() => {
    if (isChosen && status === 'failed') void products.load()
    if (isChosen && nextPage === 'failed') void products.loadMore()
  })
  const hasMore = nextPage === 'waiting' || nextPage === 'loading'
  return (
    <>
      {/* One that a finger pulls into sight loads already; one that takes its place later waits for the buyer. */}
      {products === first && <InSight onNear={() => void products.open()} />}
      {status === 'loading' && <LoadingCards {...placeholder} count={4} />}
      {status === 'failed' && (
        <div className="h-400">
          <ErrorLoadingPage onRetry={() => void products.load()} />
        </div>
      )}
      {status === 'loaded' && children(hasMore)}
      {nextPage === 'waiting' && (
        <InSight key={`${isChosen}`} onNear={() => isChosen && void products.loadMore()} />
      )}
      {nextPage === 'failed' && (
        <button
          type="button"
          className="mx-auto block p-16 text-14 text-info"
          onClick={() => void products.loadMore()}
        >
          Không tải được dữ liệu. Thử lại
        </button>
      )}
      {status === 'loaded' && nextPage === 'none' && <ListEnd count={items.length} />}
    </>
  )
}

/** Calls once when its place is seen, or is no more than two screens below. */
function InSight({ onNear }: { onNear: () => void }) {
  const element = useRef<HTMLDivElement>(null)
  useNearViewport(element, onNear, { margin: 1400 })
  return <div ref={element} />
}
