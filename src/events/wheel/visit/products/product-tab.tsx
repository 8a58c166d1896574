/*
 * Shows one time slot's products in a scroller of its own, with a clock above them. The game's
 * wheel gives the slot's id, and a chosen tab loads its list for that id whenever it is chosen or
 * the id changes. The list's status then decides between placeholders, a retry, an empty notice
 * and the products, and its nextPage decides what stands below them.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { LongList } from '@/common/ui/scroll/long-list'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { Scroller } from '@/common/ui/scroll/scroller'
import { useBloc, useSignal } from '@/platform/state/use-bloc'
import type { WheelGame } from '../../base/wheel-game'
import type { Wheel } from '../../base/wheel-records'
import { SaleCountdown } from '../../kit/countdown'
import { ComingProduct, LoadingProduct, SellingProduct } from './product-cards'
import type { ProductReminders } from './product-reminders'
import type { ProductList } from './wheel-products'

interface ProductTabProps {
  game: WheelGame
  list: ProductList
  reminders: ProductReminders
  /** Of the next time slot, not the open one. */
  isComing: boolean
  /** Whether the buyer has this tab open, and whether they can see it. */
  isChosen: boolean
  /**
   * Says whether the page of products is shown at all, so a tab can be chosen and still be out of
   * sight.
   */
  isInSight: boolean
}

/** The products of a time slot. Pulling them down at their top brings the wheel back. */
export function ProductTab({ game, list, reminders, isComing, isChosen, isInSight }: ProductTabProps) {
  const [scroll] = useState(() => new ScrollController())
  const wheel = useBloc(game, { select: (state) => state.wheel })
  // Only a nextPage of 'waiting' gives the long list an onEnd, so scrolling does not repeat a
  // request that failed; a tap on the line below does that.
  const { status, items, nextPage } = useBloc(list)
  // 0 where the wheel names no such slot, which shows the empty notice once the list is neither
  // loading nor failed.
  const slotId = slotOf(wheel, isComing)

  // What is left changes quickly: who comes back to a tab sees its first page anew.
  useEffect(() => {
    // The tab that is not chosen requests nothing until the buyer turns to it.
    if (!isChosen) return
    scroll.jumpTo(0)
    // A new slotId also runs this effect, so an open tab moves on to the new slot's products by
    // itself.
    loadAnew(list, slotId)
  }, [isChosen, slotId, list, scroll])
  // A prize may make them cheaper.
  useSignal(game.loaded, (reason) => reason === 'told' && isChosen && loadAnew(list, slotId))
  useEffect(() => {
    // Starts the tab at its top on the next visit; the top is also where pulling down leads back
    // to the wheel.
    if (!isInSight) scroll.jumpTo(0)
  }, [isInSight, scroll])

  return (
    <Scroller controller={scroll} className="overscroll-auto!">
      {/* The last products can be drawn up from under the floating buttons. */}
      <div className="min-h-full px-16 pt-16 pb-[calc(220px+env(safe-area-inset-bottom))]">
        <Clock game={game} isComing={isComing} />
        {status === 'loading' ? (
          <Places count={6} />
        ) : status === 'failed' ? (
          <Action onTap={() => void list.load()}>Có lỗi xảy ra, vui lòng thử lại ↻</Action>
        ) : items.length === 0 || slotId === 0 ? (
          <p className="whitespace-pre-line pt-50 text-center text-14 text-white leading-18">
            {isComing
              ? 'Rất tiếc, hiện tại chưa có sản phẩm. \nBạn vui lòng trở lại sau nhé'
              : 'Rất tiếc, tất cả sản phẩm đã hết hàng. \nBạn vui lòng trở lại sau nhé.'}
          </p>
        ) : (
          <>
            <LongList
              items={items}
              keyOf={list.keyOf}
              columns={2}
              gap={8}
              onEnd={nextPage === 'waiting' ? () => void list.loadMore() : undefined}
              label={isComing ? 'Sắp bán' : 'Đang bán'}
            >
              {(product) =>
                isComing ? (
                  <ComingProduct product={product} wheel={wheel} reminders={reminders} />
                ) : (
                  <SellingProduct product={product} />
                )
              }
            </LongList>
            {nextPage === 'failed' ? (
              <Action onTap={() => void list.loadMore()}>Nhấn vào để tải thêm sản phẩm</Action>
            ) : nextPage === 'none' ? (
              <p className="pt-16 text-center text-14 text-white leading-18">
                Bạn đã đến cuối danh sách sản phẩm
              </p>
            ) : (
              <div className="pt-8">
                <Places count={2} />
              </div>
            )}
          </>
        )}
      </div>
    </Scroller>
  )
}

/**
 * Chooses between renewing a list and loading it for a slot. A new list has filter 0, so slot 3 is
 * loaded with load(3); coming back to it finds 'loaded' and 3, and refreshes. When slot 4 follows,
 * the filter differs and load(4) runs. A list that failed or is still loading goes through load
 * too, even for the same slot.
 */
function loadAnew(list: ProductList, slotId: number): void {
  const { filter, status } = list.state
  if (status === 'loaded' && filter === slotId) void list.refresh()
  else void list.load(slotId)
}

/**
 * Maps a missing id to 0, the filter for which a list fetches an empty page without asking the
 * service.
 */
const slotOf = ({ meta }: Wheel, isComing: boolean) => (isComing ? meta.nextSlotId : meta.slotId) ?? 0

/** Until the open slot ends, or the next one begins. */
function Clock({ game, isComing }: { game: WheelGame; isComing: boolean }) {
  // The coming tab counts down to nextOpensAt and the open one to slotChangesAt. Slot 0 has no
  // time, so the clock stays away even if the game holds one.
  const endsAt = useBloc(game, {
    select: ({ wheel, slotChangesAt, nextOpensAt }) => {
      if (slotOf(wheel, isComing) === 0) return undefined
      return isComing ? nextOpensAt : slotChangesAt
    },
  })
  // A moment already past draws nothing. The time is read during the render, so this check is made
  // again only when the clock renders anew.
  if (endsAt === undefined || endsAt <= Date.now()) return
  return (
    <div className="mb-16 flex items-center justify-center gap-12 font-bold text-12 text-white">
      {isComing ? 'Bắt đầu trong' : 'Kết thúc sau'}
      <SaleCountdown endsAt={endsAt} />
    </div>
  )
}

/**
 * Stands in for products in the same two columns: six while the first page loads, two below the
 * list for a further page.
 */
const Places = ({ count }: { count: number }) => (
  <div role="status" aria-label="Đang tải" className="grid grid-cols-2 gap-8">
    {Array.from({ length: count }, (_, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: they are all the same
      <LoadingProduct key={place} />
    ))}
  </div>
)

/**
 * Serves both failures: of the first page, where it takes the list's place, and of a further one,
 * where it stands below the products already loaded.
 */
const Action = ({ onTap, children }: { onTap: () => void; children: ReactNode }) => (
  <button type="button" className="mx-auto block p-16 text-14 text-white leading-18" onClick={onTap}>
    {children}
  </button>
)
