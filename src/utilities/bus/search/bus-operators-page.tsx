/*
 * Lets the buyer tick bus operators in a list narrowed by a typed name, and hands the ticked ids
 * back to whoever opened the page. The ticks live in local state that starts from the `chosen`
 * prop, and this code passes them on only through the bottom button, which gives them to `close`.
 * The typed text decides only which rows are drawn, so an operator hidden by it stays chosen and
 * is still counted and returned.
 */
import { useState } from 'react'
import { AppBar } from '@/common/ui/frame/app-bar'
import { CheckBox } from '@/common/ui/input/check-box'
import { SearchField } from '@/common/ui/input/search-field'
import { AnimatedSize } from '@/common/ui/kit/animated-size'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { CloseButton } from '@/common/ui/kit/close-button'
import { HighlightText } from '@/common/ui/media/highlight-text'
import { Scroller } from '@/common/ui/scroll/scroller'
import { decimalText } from '@/platform/json/text-form'
import { useClose } from '@/platform/navigation/use-route'
import type { FilterItem } from '../bus-filters'
import { matchFilter } from '../match-filter'
import { CountedText } from './counted-text'
import { isChosen, toggled } from './filter-choices'
import { Star } from './signs'

interface BusOperatorsPageProps {
  /**
   * An operator without a `tripCount` counts as 0 and shows no number after its name; one without
   * a `rating` shows no star.
   */
  operators: readonly FilterItem[]
  /**
   * Ids, compared as text by `isChosen`, so '12' and 12 stand for the same operator.
   */
  chosen: readonly unknown[]
}

/** The operators whose trips a search keeps. */
export default function BusOperatorsPage({ operators, chosen: opened }: BusOperatorsPageProps) {
  // The type is that of the ids handed back. An empty array is a result as well: it says that
  // every tick was removed.
  const close = useClose<readonly unknown[]>()
  // The prop only seeds this state, so a later change of it is not taken over while the page is
  // mounted. `toggled` and the clearing button both put a new array in place, which leaves the
  // opener's own list unaltered.
  const [chosen, setChosen] = useState(opened)
  // Kept exactly as typed for the field and for `matchFilter`; only the highlighted keyword is
  // trimmed.
  const [typed, setTyped] = useState('')
  // The line with the count exists only while something is chosen. Rows are keyed by `String(id)`
  // because an id is of unknown type, which agrees with how `isChosen` tells ids apart.
  return (
    <div className="flex size-full flex-col bg-[#f2f2f2]">
      <AppBar title="Lọc nhà xe" leading={<CloseButton className="m-12" />} />
      <AnimatedSize duration={500}>
        {chosen.length > 0 && (
          <CountedText
            before="Đã chọn "
            count={chosen.length}
            after=" nhà xe"
            duration={300}
            trailing={
              <button type="button" onClick={() => setChosen([])} className="-my-8 shrink-0 py-8 text-info">
                Bỏ chọn
              </button>
            }
          />
        )}
      </AnimatedSize>
      <div className="m-16 mb-0 rounded-8 bg-white p-8">
        <SearchField value={typed} onChange={setTyped} hint="Tìm kiếm nhà xe" />
      </div>
      <Scroller className="my-16 min-h-0 grow px-16">
        <ul className="rounded-8 bg-white px-16 empty:hidden">
          {operators
            .filter(({ name }) => matchFilter(name, typed))
            .map(({ id, name, tripCount = 0, rating }) => (
              <li key={String(id)} className="border-line border-b last:border-0">
                <CheckBox
                  isChecked={isChosen(chosen, id)}
                  onChange={() => setChosen(toggled(chosen, id))}
                  className="flex items-center gap-12 py-14 text-14"
                >
                  <span className="min-w-0 grow text-utility-ink">
                    <HighlightText
                      parts={[{ text: name, highlightClassName: 'font-bold text-success' }]}
                      keyword={typed.trim()}
                      className="text-utility-ink!"
                    />
                    {tripCount >= 1 && ` (${tripCount})`}
                  </span>
                  {rating !== undefined && (
                    <span className="flex shrink-0 items-center gap-2 text-utility-ink">
                      <Star />
                      {decimalText(rating)}
                    </span>
                  )}
                </CheckBox>
              </li>
            ))}
        </ul>
      </Scroller>
      <BottomButton label="Đồng ý" onTap={() => close(chosen)} />
    </div>
  )
}
