/*
 * Lays out dishes in three columns and tells the caller which are tapped or seen, and when more
 * are wanted. The caller owns the dishes and the paging: canLoadMore decides whether the list ends
 * in a loader that calls onLoadMore or in a line saying that nothing is left. While there are no
 * dishes yet, the caller can show the separate loading grid, which has the same columns, gaps and
 * padding.
 */
import { useRef } from 'react'
import { LongList } from '@/common/ui/scroll/long-list'
import { DishBadge } from '@/grocery/shared/dishes/dish-badge'
import type { DishEntity } from '@/grocery/shared/dishes/dish-entity'
import { OGImage } from '@/grocery/shared/kit/og-image'
import { WidgetListingEnd, WidgetLoadMore } from '@/grocery/shared/listing/listing-footers'
import { useSeenRows } from '@/grocery/shared/listing/use-seen-rows'

interface WidgetDishListingProps {
  dishes: readonly DishEntity[]
  canLoadMore: boolean
  /**
   * The position counts dishes, not rows, from 0: the first dish of the third row has position 6.
   */
  onTap: (dish: DishEntity, position: number) => void
  onSeen: (position: number) => void
  onLoadMore: () => void
}

/** Dishes, three to a row. */
export function WidgetDishListing({
  dishes,
  canLoadMore,
  onTap,
  onSeen,
  onLoadMore,
}: WidgetDishListingProps) {
  const list = useRef<HTMLDivElement>(null)
  // Goes on the wrapper of each dish, which also carries the position in data-position. The
  // observer and the wrappers must agree on that attribute.
  const watch = useSeenRows(list, dishes, { onSeen })
  // Cells are keyed by position, so a dish that comes twice causes no clash. Dishes added at the
  // end leave the cells before them alone, whereas a new order would give existing cells other
  // dishes.
  return (
    <div ref={list} className="px-12 py-8">
      <LongList items={dishes} keyOf={(_, position) => position} columns={3} gap={12} label="Món ăn">
        {(dish, position) => (
          <div ref={watch} data-position={position}>
            <WidgetDishItem dish={dish} onTap={() => onTap(dish, position)} />
          </div>
        )}
      </LongList>
      {canLoadMore ? (
        <WidgetLoadMore onNear={onLoadMore} rows={`${dishes.length}`} />
      ) : (
        <WidgetListingEnd text="Không còn món ăn nào" />
      )}
    </div>
  )
}

/**
 * The image has an empty alt because the name stands below it as text; otherwise screen readers
 * would say it twice.
 */
const WidgetDishItem = ({ dish, onTap }: { dish: DishEntity; onTap: () => void }) => (
  <button type="button" onClick={onTap} className="relative block w-full py-8 text-left">
    <OGImage url={dish.image} alt="" fit="cover" className="aspect-square w-full rounded-4" />
    <span className="mt-4 block leading-18 text-body">{dish.name}</span>
    {dish.badgeInfo && <DishBadge badge={dish.badgeInfo} className="top-0 -right-8" />}
  </button>
)

/** The shapes of the dishes that are to come. */
export const WidgetDishListingLoading = () => (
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
