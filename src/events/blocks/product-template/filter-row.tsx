import type { ProductFilter } from '../../base/products/product-filter'
import { DropDown } from '../../base/ui/drop-down'

interface FilterRowProps {
  filters: readonly ProductFilter[]
  /** Hears a filter's name and the text of the option. */
  onChoose: (name: string, option: string) => void
}

/** What a list can be narrowed down by. */
export const FilterRow = ({ filters, onChoose }: FilterRowProps) =>
  filters.length > 0 && (
    <div className="mb-8 flex gap-8 overflow-x-auto overscroll-x-contain text-14 [scrollbar-width:none] [&::-webkit-scrollbar]:hidden">
      {filters.map(({ name, label, options }) => (
        <DropDown
          key={name}
          label={label}
          hint={label}
          options={options.map(({ text }) => text)}
          chosen={options.find(({ isActive }) => isActive)?.text}
          onChoose={(option) => onChoose(name, option)}
          className="h-36 shrink-0"
        />
      ))}
    </div>
  )

export const chooseOption = (
  filters: readonly ProductFilter[],
  name: string,
  chosen: string,
): readonly ProductFilter[] =>
  filters.map((filter) =>
    filter.name === name
      ? {
          ...filter,
          options: filter.options.map((option) => ({ ...option, isActive: option.text === chosen })),
        }
      : filter,
  )
