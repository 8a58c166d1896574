import { formatCurrencyD } from '@/platform/format/money'
import { safeParseToInt } from '@/platform/format/number'
import { hourText } from '@/platform/format/time-texts'
import { maybe } from '@/platform/json/fields'
import { decimalText } from '@/platform/json/text-form'
import type { BusFilter, FilterChoices } from '../bus-filters'

type Chosen = readonly unknown[]

/** What is chosen in each group that the service offers: links bring texts, and bounds that no slider has. */
export function withAllGroups(choices: FilterChoices, groups: readonly BusFilter[]): FilterChoices {
  const all = new Map(choices)
  for (const group of groups) {
    const chosen = choices.get(group.id) ?? []
    if (group.type === 'slider') all.set(group.id, rangeOf(group, chosen))
    else if (group.type === 'list') all.set(group.id, chosen.map(asNumber))
    else if (group.type === 'bus-company') all.set(group.id, chosen.map(asNumber).filter(Number.isInteger))
  }
  return all
}

const asNumber = (id: unknown) => safeParseToInt(id) ?? id

/** The two ends of a slider. One that has a single thumb reaches to its maximum. */
export function rangeOf({ multi, min, max }: BusFilter, chosen: Chosen = []): readonly [number, number] {
  const [least, most] = [min.value ?? 0, max.value ?? 0]
  if (!multi && chosen.length !== 2) return [least, most]
  const [lower = least, upper = most] = chosen.map((end) => maybe.real().read(end))
  const highest = multi ? Math.min(Math.max(upper, least), most) : most
  return [Math.min(Math.max(lower, least), highest), highest]
}

/** The steps of a slider; without an interval it has none. They are counted from 0, whatever its minimum. */
export function stepsOf({ interval = 0, max }: BusFilter): number | undefined {
  return interval > 0 ? Math.trunc((max.value ?? 0) / interval) || undefined : undefined
}

export function endText({ unit }: BusFilter, value: number): string {
  if (unit === 'currency') return formatCurrencyD(value)
  if (unit === 'time') return hourText(value)
  return unit === 'number' ? String(Math.trunc(value)) : decimalText(value)
}

export const isChosen = (chosen: Chosen, id: unknown) => chosen.some((one) => String(one) === String(id))

export const toggled = (chosen: Chosen, id: unknown): Chosen =>
  isChosen(chosen, id) ? chosen.filter((one) => String(one) !== String(id)) : [...chosen, id]
