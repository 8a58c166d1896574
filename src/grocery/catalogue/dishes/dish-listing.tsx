/*
 * Lays out dishes in a grid, watches which of them come into view and asks for more near the end.
 * It holds no data itself: dishes and canLoadMore come from the caller, and taps, sightings and
 * the need for another page go back through callbacks. A loading version with the same three
 * columns and spacing stands in before the first page.
 */
import { useRef } from 'react'
import { LongList } from '@/common/ui/scroll/long-list'
import { useSeenRows } from '@/common/ui/scroll/use-seen-rows'
import { DishBadge } from '@/grocery/base/dishes/dish-badge'
import type { DishEntity } from '@/grocery/base/dishes/dish-entity'
import { ListingEnd, LoadingMore } from '@/grocery/base/listing/listing-footers'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'

interface DishListingProps {
  dishes: readonly DishEntity[]
  /**
   * Chooses the footer: true keeps the loader that calls onLoadMore when it comes near, false puts
   * the closing text in its place.
   */
  canLoadMore: boolean
  onTap: (dish: DishEntity, position: number) => void
  /**
   * Gets the position in the whole list, not in the row: the first dish of the second row is 3.
   */
  onSeen: (position: number) => void
  onLoadMore: () => void
}

/** Dishes, three to a row. */
export function DishListing({ dishes, canLoadMore, onTap, onSeen, onLoadMore }: DishListingProps) {
  const list = useRef<HTMLDivElement>(null)
  // The returned ref goes on a wrapper around each dish, which carries its place in data-position;
  // list is the element around them all.
  const watch = useSeenRows(list, dishes, { onSeen })
  // The loader is given the number of dishes as text, so its rows value changes whenever a page is
  // added, for example from 20 to 40.
  return (
    <div ref={list} className="px-12 py-8">
      <LongList items={dishes} keyOf={(_, position) => position} columns={3} gap={12} label="Món ăn">
        {(dish, position) => (
          <div ref={watch} data-position={position}>
            <DishItem dish={dish} onTap={() => onTap(dish, position)} />
          </div>
        )}
      </LongList>
      {canLoadMore ? (
        <LoadingMore onNear={onLoadMore} rows={`${dishes.length}`} />
      ) : (
        <ListingEnd text="Không còn món ăn nào" />
      )}
    </div>
  )
}

/**
 * The whole tile is one button. It is positioned so that the badge can hang over its right edge,
 * and a dish without badgeInfo gets none.
 */
const DishItem = ({ dish, onTap }: { dish: DishEntity; onTap: () => void }) => (
  <button type="button" onClick={onTap} className="relative block w-full py-8 text-left">
    <GroceryPicture url={dish.image} alt="" fit="cover" className="aspect-square w-full rounded-4" />
    <span className="mt-4 block leading-18 text-body">{dish.name}</span>
    {dish.badgeInfo && <DishBadge badge={dish.badgeInfo} className="top-0 -right-8" />}
  </button>
)

/** The shapes of the dishes that are to come. */
export const DishListingLoading = () => (
  <div
    role="status"
    aria-label="Đang tải món ăn"
    className="grid animate-pulse grid-cols-3 gap-12 px-12 py-8"
  >
    {Array.from({ length: 15 }, (_, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: they are all the same
      <div key={place} className="py-8 *:rounded-4 *:bg-line-strong">
        <div className="aspect-square" />
        <div className="mt-12 h-12 w-[56%]" />
      </div>
    ))}
  </div>
)
