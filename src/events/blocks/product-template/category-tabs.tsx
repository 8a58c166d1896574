import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { FilterOption } from '../../base/products/product-filter'

export const CategoryTabsData = record({
  options: list(FilterOption, 'categories'),
  background: text('background_color'),
  color: text('text_color'),
  activeBackground: text('background_active_color'),
  activeColor: text('text_active_color'),
})

export type CategoryTabsData = Of<typeof CategoryTabsData>

interface CategoryTabsProps {
  data: CategoryTabsData
  /** The value of one of them. */
  chosen: string
  onChoose: (category: FilterOption) => void
}

/** The groups that a list's products fall into. */
export const CategoryTabs = ({ data, chosen, onChoose }: CategoryTabsProps) =>
  data.options.length > 0 && (
    <div className="mb-8 flex gap-8 overflow-x-auto overscroll-x-contain [scrollbar-width:none] [&::-webkit-scrollbar]:hidden">
      {data.options.map((category) => {
        const isChosen = category.value === chosen
        const [background, color] = isChosen
          ? [data.activeBackground, data.activeColor]
          : [data.background, data.color]
        return (
          <button
            key={category.value}
            type="button"
            aria-pressed={isChosen}
            onClick={() => isChosen || onChoose(category)}
            className="h-36 shrink-0 rounded-full px-16 font-medium text-14 whitespace-nowrap"
            style={{
              background: hexToColor(background, isChosen ? 'var(--color-brand)' : 'white'),
              color: hexToColor(color, isChosen ? 'white' : 'var(--color-body)'),
            }}
          >
            {category.text}
          </button>
        )
      })}
    </div>
  )
