/*
 * Draws one tab for each category and marks the current one in two ways. The icon follows the
 * controller's `index`, which makes React draw again when it changes. The border and the text
 * colour follow the CSS variable `--tab`, inherited from above the tile, so they can stand between
 * two tiles during a drag.
 */
import { TabBar } from '@/common/ui/frame/tab-bar'
import type { TabController } from '@/common/ui/frame/tab-controller'
import { ImageEx } from '@/common/ui/media/image-ex'
import { useBloc } from '@/platform/state/use-bloc'
import type { SaleCategory } from '../../base/products/sale-records'

interface CategoryFilterProps {
  /**
   * In the order of the controller's tabs, since a category's place here is compared with `index`.
   */
  categories: readonly SaleCategory[]
  tabs: TabController
  className?: string
}

/** A sale's categories as tiles. The red border passes from one to the next as the pages follow the finger. */
export function CategoryFilter({ categories, tabs, className = '' }: CategoryFilterProps) {
  const { index } = useBloc(tabs)
  return (
    <TabBar
      controller={tabs}
      isScrollable
      label="Nhóm sản phẩm"
      className={`h-106 bg-surface px-14 py-8 ${className}`}
      tabClassName="px-2 py-1"
    >
      {categories.map(({ id, name, iconActive, iconInactive }, place) => {
        // The other icon of the pair is the placeholder while the right one loads.
        const [icon, other] = place === index ? [iconActive, iconInactive] : [iconInactive, iconActive]
        // With `--tab` at 1.25, place 1 gets 0.75 and place 2 gets 0.25; place 0 would get -0.25
        // and is held at 0.
        return (
          <span
            key={id}
            className="relative flex h-full w-80 flex-col items-center gap-12 rounded-4 bg-white px-4 pt-12 text-12 leading-14"
            style={{
              // 1 where the pages stand, 0 from the next place on.
              '--near': `clamp(0, 1 - max(var(--tab) - ${place}, ${place} - var(--tab)), 1)`,
              color: 'color-mix(in srgb, var(--color-brand) calc(100% * var(--near)), var(--color-body))',
            }}
          >
            <span className="absolute inset-0 rounded-4 border border-brand opacity-(--near)" />
            <ImageEx
              url={icon}
              className="size-24 shrink-0"
              loadingPlaceHolder={<ImageEx url={other} className="size-24" />}
            />
            <span className="line-clamp-2 w-full text-center">{name}</span>
          </span>
        )
      })}
    </TabBar>
  )
}
