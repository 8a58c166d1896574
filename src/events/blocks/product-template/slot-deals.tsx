/*
 * Shows a flash sale within an event page: a row of slots, a countdown and the products of the
 * chosen slot. The session is kept with the moment it arrived, because its waits are in seconds
 * counted from then, and each deadline is that moment plus a wait. When the session's own wait is
 * over, Deadline has a new session fetched and the first slot chosen again. Deals is keyed by the
 * slot's id, so another slot starts with a fresh paged list.
 */
import { useEffectEvent, useState } from 'react'
import { useCountdown } from '@/common/ui/countdown/use-countdown'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import { router } from '@/platform/navigation/router'
import { mapResult } from '@/platform/result/result'
import { PagedList } from '@/platform/state/paged-list'
import { useOwnBloc } from '@/platform/state/use-bloc'
import { BlockRetry } from '../../base/blocks/block-retry'
import { useBlockContent } from '../../base/blocks/use-block-content'
import { useEventPageState, useReload } from '../../base/page/use-event-page'
import { ProductCardGallery } from '../../base/product-card/product-card-gallery'
import { fetchSaleSession, fetchSlotDeals } from '../../base/products/sale-api'
import type { SaleSlot } from '../../base/products/sale-records'
import { slotTime, slotTitle } from '../../base/products/slot-texts'
import { PagedGrid } from '../../base/ui/paged-grid'
import { cardDataOf } from '../products/product-card'
import { TrackedProduct } from '../products/tracked-product'
import { SaleClock } from '../sales/sale-clock'
import { flashSaleLink } from '../sales/sale-links'
import { SoldBar } from '../sales/sold-bar'
import { useNextSlot } from '../sales/use-next-slot'

interface SlotDealsProps {
  /** Tells the slots. */
  url: string
  /**
   * Goes on to TrackedProduct, which sends it to analytics as block_name.
   */
  block: string | undefined
}

/** The flash sale on an event's page: its slots, and the products of the chosen one. */
export function SlotDeals({ url, block }: SlotDealsProps) {
  // A place in the slots and not an id, so it means something else once the session is replaced.
  const [chosen, setChosen] = useState(0)
  const themeColor = useEventPageState(({ content }) => content?.info.themeColor)
  const { content, load } = useBlockContent(async () => {
    const answer = await fetchSaleSession('flash', { url })
    // The time is taken here, once for each answer. Taken while rendering, it would push the
    // deadlines back with every render.
    return mapResult(answer, (session) => ({ session, toldAt: Date.now() }))
  })
  const { session, toldAt } = content.status === 'loaded' ? content.value : {}
  // Milliseconds: a session told at 1,000,000 with a wait of 90 seconds changes at 1,090,000. It
  // stays undefined until the session is loaded.
  const changesAt = session && toldAt ? toldAt + session.waitTime * 1000 : undefined
  // When the wait is over, fetches the slots again and then goes back to the first, as the old
  // place may point at another slot by now.
  const changeSlots = useNextSlot(changesAt, async () => {
    await load()
    setChosen(0)
  })
  if (content.status === 'loading') return <ShimmerContainer className="h-108" />
  if (content.status === 'failed') return <BlockRetry onRetry={load} />
  // A place beyond the end of a shorter session falls back to the first slot. A session without
  // slots draws nothing.
  const slot = session?.slots[chosen] ?? session?.slots[0]
  if (!session || !slot || toldAt === undefined) return null

  // Just the first slot can be the one on sale, and only if the session names a current one.
  // Comparing the objects works because slot was taken from this same array. The clock's label
  // follows from it: time to the end when selling, time to the start otherwise.
  const isSelling = session.currentSlot !== '' && slot === session.slots[0]
  return (
    <section aria-label="Flash sale">
      <div
        role="tablist"
        className="flex overflow-x-auto overscroll-x-contain bg-ink-soft text-white [scrollbar-width:none] [&::-webkit-scrollbar]:hidden"
      >
        {session.slots.map((own, place) => (
          <button
            key={own.id ?? place}
            type="button"
            role="tab"
            aria-selected={own === slot}
            onClick={() => setChosen(place)}
            className="h-48 min-w-80 grow px-8 text-12 leading-16"
            style={own === slot ? { background: hexToColor(themeColor, 'var(--color-brand)') } : {}}
          >
            <b className="block text-16 leading-20">{slotTime(own)}</b>
            {slotTitle(own, session)}
          </button>
        ))}
      </div>
      <div className="flex h-48 items-center justify-center gap-8 bg-[#eee] text-14 text-[#686868]">
        {isSelling ? 'KẾT THÚC TRONG' : 'BẮT ĐẦU TRONG'}
        <SaleClock
          key={slot.id}
          endsAt={toldAt + slot.waitTime * 1000}
          background="var(--color-brand)"
          color="white"
        />
      </div>
      {changesAt !== undefined && <Deadline at={changesAt} onEnd={changeSlots} />}
      <Deals key={slot.id} slot={slot} block={block} />
    </section>
  )
}

/** Whichever slot the buyer looks at, all of them change when the first one ends. */
function Deadline({ at, onEnd }: { at: number; onEnd: () => void }) {
  // The hook sits in a component of its own because SlotDeals may return early and has no time to
  // count to before loading. Here it is mounted only with a known deadline.
  useCountdown(at, onEnd)
  return null
}

function Deals({ slot, block }: { slot: SaleSlot; block: string | undefined }) {
  const { id, parameters } = slot
  // Lets the list's fetch read the id and parameters of the latest render, though the list itself
  // was made earlier.
  const fetch = useEffectEvent((page: number) => fetchSlotDeals({ slot: id, parameters, page }))
  const deals = useOwnBloc(
    () =>
      new PagedList({
        fetch: (page) => fetch(page),
        itemsOf: ({ products }) => products,
        // A page of fewer than 12 products is taken for the last. With 24 products the second page
        // is still full, so a third may be asked for and brings none.
        hasMore: ({ products }) => products.length >= 12,
        idOf: (product) => product.id,
      }),
  )
  // Asks again for the products of the slot being looked at; the choice of slot stays.
  useReload(() => void deals.refresh())
  return (
    <div className="p-8">
      <PagedGrid
        list={deals}
        empty={<p className="p-24 text-center text-14 text-body">Không tìm thấy sản phẩm nào!</p>}
      >
        {(product, place) => (
          <TrackedProduct
            product={product}
            position={place}
            block={block}
            onTap={() => router.showDelay(flashSaleLink(product, { slotId: id }))}
            className="size-full rounded-8 bg-white"
          >
            <ProductCardGallery
              layout={{ hasPromotion2: true, hasPriceOld: true }}
              data={{
                ...cardDataOf(product),
                progress: (
                  <SoldBar
                    product={product}
                    track="#f47c7b"
                    fill="linear-gradient(to right, var(--color-brand), #f47900)"
                  />
                ),
              }}
            />
          </TrackedProduct>
        )}
      </PagedGrid>
    </div>
  )
}
