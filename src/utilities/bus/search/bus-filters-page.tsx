/*
 * Lets the buyer narrow a search for trips and hands the choices back when the page closes. A
 * `TripFilters` holds the filter groups, the choices and the number of trips found; each change
 * goes to it and the page redraws from its state. The page shows a spinner, an error or the form
 * by its status, and the groups in the form are drawn by their type. Operators beyond those listed
 * are picked on a page of their own, whose answer returns through the same `choose`.
 */
import { useEffect } from 'react'
import { AppBar } from '@/common/ui/frame/app-bar'
import { CheckBox } from '@/common/ui/input/check-box'
import { AnimatedSize } from '@/common/ui/kit/animated-size'
import { BaseCardWithTitle } from '@/common/ui/kit/base-card'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { CloseButton } from '@/common/ui/kit/close-button'
import { Icon } from '@/common/ui/media/icon'
import { Scroller } from '@/common/ui/scroll/scroller'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { useClose } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { openPage } from '../../base/utility-pages'
import type { BusFilter, FilterChoices } from '../bus-filters'
import type { BusOrder } from '../bus-order'
import { trackFilters } from '../track-buses'
import { CountedText } from './counted-text'
import { endText, isChosen, rangeOf, stepsOf, toggled } from './filter-choices'
import { RangeSlider } from './range-slider'
import { TripFilters } from './trip-filters'

interface BusFiltersPageProps {
  order: BusOrder
  choices: FilterChoices
}

export default function BusFiltersPage({ order, choices: opened }: BusFiltersPageProps) {
  const close = useClose<FilterChoices>()
  // Starts from the choices the page was opened with, so coming back to it shows what was chosen
  // before.
  const filters = useOwnBloc(() => new TripFilters(order, opened))
  useEffect(() => void filters.load(), [filters])
  const { status, choices, found, operators } = useBloc(filters)
  const { groups, available = 0 } = found

  // The choices become the page's result; tracking also gets the groups, which tell what the
  // choices belong to.
  const apply = () => {
    close(choices)
    trackFilters(groups, choices)
  }
  // Opens the full list of operators with the number of trips beside each. One at a time, so that
  // a second tap doesn't open a second page.
  const pickOperators = useOneAtATime(async (group: BusFilter) => {
    // The ids are compared as text, because those of a group's items have no known type: 12 and
    // "12" would miss each other as keys of a Map. An operator that isn't among the items gets an
    // undefined count.
    const counts = new Map(group.items.map(({ id, tripCount }) => [String(id), tripCount]))
    const chosen = await openPage('busOperators', {
      operators: operators.map((one) => ({ ...one, tripCount: counts.get(String(one.id)) })),
      chosen: filters.state.choices.get(group.id) ?? [],
    })
    // Leaving the page without an answer keeps the choices. An empty list is an answer too and
    // gets through, so the operators can be cleared.
    if (chosen) filters.choose(group, chosen)
  })

  // Only `loading` and `failed` replace the form, as there is nothing to fill in yet. While
  // `counting` the form stays in place, and when the count fails (`uncounted`) it can still be
  // used and applied, with a retry that repeats just the count.
  const content = () => {
    if (status === 'loading') return <CentredSpinner />
    if (status === 'failed') return <ErrorLoadingPage onRetry={() => void filters.load()} />
    // `inert` keeps the keyboard out of the form as well during a count; the dark layer further
    // down only covers it from taps.
    return (
      <div inert={status === 'counting'} className="flex size-full flex-col">
        <AnimatedSize duration={500}>
          {status === 'uncounted' ? (
            <p role="alert" className="flex items-center justify-between px-16 py-10 text-14 text-muted">
              Không tải được dữ liệu.
              <button type="button" onClick={() => void filters.count()} className="-my-8 py-8 text-info">
                Thử lại
              </button>
            </p>
          ) : (
            <CountedText before="Tìm thấy " count={available} after=" chuyến xe" duration={500} />
          )}
        </AnimatedSize>
        <Scroller className="grow p-16">
          <div className="flex flex-col gap-16">
            {groups.map((group) => (
              <BaseCardWithTitle
                key={group.id}
                title={group.title}
                trailing={
                  group.hasMore &&
                  group.subtitle && (
                    <button
                      type="button"
                      onClick={() => group.type === 'bus-company' && pickOperators(group)}
                      className="-my-8 flex items-center gap-4 py-8 text-14 text-info"
                    >
                      {group.subtitle}
                      <Icon name="chevronDown" className="size-16 -rotate-90" />
                    </button>
                  )
                }
              >
                <Group
                  group={group}
                  chosen={choices.get(group.id) ?? []}
                  onChange={(chosen) => filters.choose(group, chosen)}
                />
              </BaseCardWithTitle>
            ))}
          </div>
        </Scroller>
        <BottomButton label="Xem kết quả" onTap={apply} />
      </div>
    )
  }

  // The dark layer is there all the time so that its opacity can fade both ways; while hidden it
  // lets taps through. It covers just the part below the app bar, so closing and resetting stay
  // within reach during a count.
  return (
    <div className="flex size-full flex-col bg-[#f2f2f2]">
      <AppBar
        title="Bộ lọc"
        leading={<CloseButton className="m-12" />}
        actions={[
          <button key="reset" type="button" onClick={() => void filters.reset()} className="p-16 text-14">
            Đặt lại
          </button>,
        ]}
      />
      <div className="relative min-h-0 grow">
        {content()}
        <div
          className={`absolute inset-0 bg-black/45 transition-opacity duration-200 ${status === 'counting' ? '' : 'pointer-events-none opacity-0'}`}
        >
          {status === 'counting' && <CentredSpinner />}
        </div>
      </div>
    </div>
  )
}

interface GroupProps {
  group: BusFilter
  /**
   * What these are depends on the type of the group: the range for a slider, the ids of the ticked
   * items for a list.
   */
  chosen: readonly unknown[]
  onChange: (chosen: readonly unknown[]) => void
}

/**
 * Draws a group by its type and reports the whole new choice, not just what changed.
 */
function Group({ group, chosen, onChange }: GroupProps) {
  const { type, title, min, max, multi, items, description } = group
  // A limit without a value counts as 0. `rangeOf` turns the choice into the slider's value, and
  // `multi` decides whether the slider has an upper handle.
  if (type === 'slider') {
    return (
      <RangeSlider
        label={title}
        min={min.value ?? 0}
        max={max.value ?? 0}
        steps={stepsOf(group)}
        value={rangeOf(group, chosen)}
        hasUpper={multi}
        textOf={(value) => endText(group, value)}
        onChange={onChange}
      />
    )
  }
  if (type === 'list') {
    return (
      <ul className="px-12 pb-4">
        {items.map(({ id, title }) => (
          <li key={String(id)}>
            <CheckBox
              isChecked={isChosen(chosen, id)}
              onChange={() => onChange(toggled(chosen, id))}
              className="flex items-center gap-12 py-10 text-14 text-utility-ink"
            >
              {title}
            </CheckBox>
          </li>
        ))}
      </ul>
    )
  }
  // A group of another type can't be chosen from here: its description stands in its place.
  return <p className="px-12 pb-12 text-14 text-muted">{description}</p>
}
