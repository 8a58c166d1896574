import { BlockLoading } from '@/grocery/base/blocks/block-loading'
import type { BlockProps } from '@/grocery/base/blocks/block-props'
import { BlockSurface } from '@/grocery/base/blocks/block-surface'
import { getBlock } from '@/grocery/base/blocks/get-block'
import { Impression } from '@/grocery/base/blocks/impression'
import { useBlockContent } from '@/grocery/base/blocks/use-block-content'
import { DishBadge } from '@/grocery/base/dishes/dish-badge'
import { type DishEntity, Dishes } from '@/grocery/base/dishes/dish-entity'
import { openPage } from '@/grocery/base/grocery-pages'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { trackDishClick, trackDishImpression, trackDishView } from '@/grocery/base/tracking/dish-events'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { SidewaysList } from '@/grocery/base/ui/sideways-list'
import { EndOfList } from '../../structure/end-of-list'
import { PlainBlockHeading } from '../../structure/plain-block-heading'

const pageId = 'og_home'

/** Dishes to cook; each leads to its ingredients. */
export default function RecommendedDish(props: BlockProps) {
  const { title, backgroundColor, backgroundImage } = props.block
  const content = useBlockContent(
    props,
    () =>
      getBlock(props.block, {
        path: '/dish/dishes',
        query: { page: 0, limit: 20 },
        as: Dishes,
        cacheTag: 'og_dishes',
      }),
    ({ dishes }) => dishes.length > 0,
  )
  if (content.kind === 'loading') return <BlockLoading height="calc(100px*16/9 + 52px)" hasHeader />
  if (content.kind === 'hidden') return null

  // Unlike other blocks, dishes count as seen from the cache, too.
  const sighting = { load: content.load, isFromCache: false }
  const openMore = () => void goToUrl(title.moreLabelLink)
  return (
    <Impression {...sighting} onSeen={() => trackDishView({ pageId })}>
      <BlockSurface
        colors={backgroundColor}
        image={backgroundColor.length > 0 ? '' : backgroundImage}
        testId="recommend_dish_widget_label"
        className="mb-16 bg-white"
      >
        <PlainBlockHeading title={title} onTap={openMore} />
        <SidewaysList className="gap-8 pr-20 pb-16 pl-16">
          {content.value.dishes.map((dish, position) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the same dish may come twice
            <li key={position} className="shrink-0">
              <Impression {...sighting} onSeen={() => trackDishImpression(valuesOf(dish, position))}>
                <Dish dish={dish} position={position} />
              </Impression>
            </li>
          ))}
          <li className="shrink-0">
            <EndOfList onTap={openMore} />
          </li>
        </SidewaysList>
      </BlockSurface>
    </Impression>
  )
}

function Dish({ dish, position }: { dish: DishEntity; position: number }) {
  const { id, name, image, badgeInfo } = dish
  const open = () => {
    trackDishClick(valuesOf(dish, position))
    void openPage('WidgetDishProductBottomSheet', { dishId: id, dishName: name, pageId })
  }
  return (
    <button type="button" onClick={open} className="relative block w-100 pt-4 text-left">
      <span className="block overflow-hidden rounded-4">
        {/* The pictures' edges are left out. */}
        <GroceryPicture url={image} fit="cover" className="aspect-9/16 w-full scale-125" />
      </span>
      <span className="mt-4 line-clamp-2 h-36 leading-18 text-body">{name}</span>
      {badgeInfo && <DishBadge badge={badgeInfo} className="top-0 -right-4" />}
    </button>
  )
}

const valuesOf = ({ id, trackingInternal: { blockId } }: DishEntity, position: number) => ({
  pageId,
  dishId: id,
  blockId,
  position,
})
