/*
 * A sheet with one radio row per sort order, which hands the chosen order back to whoever opened
 * it. Tapping a row closes the sheet with that row's key, and this becomes the result of
 * `chooseSort`.
 */
import { Radio, RadioGroup } from '@/common/ui/input/radio-group'
import { CloseButton } from '@/common/ui/kit/close-button'
import { showSheet } from '@/common/ui/popup/show-sheet'
import { useClose } from '@/platform/navigation/use-route'
import type { Sort } from './search-api'

/**
 * The order of the keys is the order of the rows, and the Record type demands a name for each
 * Sort.
 */
export const sortNames: Record<Sort, string> = { up_desc: 'Đề cử', near_by_desc: 'Shop gần nhất' }

/** Lets the buyer choose how the results are sorted. */
export const chooseSort = (sort: Sort) => showSheet<Sort>(<SortSheet sort={sort} />, { label: title })

const title = 'Sắp xếp theo'

function SortSheet({ sort }: { sort: Sort }) {
  // Typed with Sort so that only a sort order can be passed back through the sheet.
  const close = useClose<Sort>()
  return (
    <>
      <header className="flex h-48 items-center border-b border-line">
        <CloseButton className="mx-16" />
        <h2 className="text-16 font-bold text-ink">{title}</h2>
      </header>
      <RadioGroup label={title} closesOnChoice className="flex flex-col py-8">
        {(Object.keys(sortNames) as Sort[]).map((other) => (
          <Radio
            key={other}
            isChosen={other === sort}
            onChoose={() => close(other)}
            className={`h-48 items-center gap-12 px-16 ${other === sort ? 'bg-surface' : ''}`}
          >
            {sortNames[other]}
          </Radio>
        ))}
      </RadioGroup>
    </>
  )
}
