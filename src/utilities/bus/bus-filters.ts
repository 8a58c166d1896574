import { bool, list, maybe, one, raw, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

const End = record({ value: maybe.real() })

const FilterItem = record({
  /** Numbers for operators. */
  id: raw(),
  title: text(),
  name: text(),
  rating: maybe.real(),
  tripCount: maybe.int('trip_count'),
})
export type FilterItem = Of<typeof FilterItem>

/** A group of choices that narrow a search. */
export const BusFilter = record({
  id: text(),
  /** "slider", "list" or "bus-company". */
  type: text(),
  title: text(),
  /** Leads to more choices if `hasMore`. */
  subtitle: text(),
  hasMore: bool('subtitleAction'),
  description: text(),
  /** A slider with two ends. */
  multi: bool(),
  min: one(End),
  max: one(End),
  interval: maybe.real(),
  unit: text(),
  items: list(FilterItem),
  /** Its name in events; one without it isn't told. */
  eventName: text('fireBaseId'),
})
export type BusFilter = Of<typeof BusFilter>

export const BusFilters = record({
  /** How many trips the choices leave. */
  available: maybe.int(),
  groups: list(BusFilter, 'filters'),
})
export type BusFilters = Of<typeof BusFilters>

/** What is chosen, by the groups' ids: two numbers for a slider, else the items' ids. */
export type FilterChoices = ReadonlyMap<string, readonly unknown[]>

export const noChoices: FilterChoices = new Map()

export const writeChoices = (choices: FilterChoices) => [...choices].map(([id, option]) => ({ id, option }))
