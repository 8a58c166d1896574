import { type WagonPlan, wagonPlans } from './wagon-plans'

export type Cell =
  | { kind: 'seat'; number: number; looksForward: boolean }
  | { kind: 'berth'; number: number }
  | { kind: 'table' | 'wall' | 'space' }

/** What stands where in a wagon, line by line as it is seen from above. */
export interface WagonMap {
  kind: WagonPlan['kind']
  decks: readonly (readonly (readonly Cell[])[])[]
}

/** The map of wagons with that layout; the railway may have some that aren't known here. */
export function wagonMap(layout: number | undefined): WagonMap | undefined {
  const plan = wagonPlans[layout ?? 0]
  return (
    plan && {
      kind: plan.kind,
      decks: plan.decks.map((deck) =>
        deck
          .trim()
          .split('\n')
          .map((line) => line.trim().split(/ +/).map(cellOf)),
      ),
    }
  )
}

function cellOf(sign: string): Cell {
  if (sign === '=') return { kind: 'table' }
  if (sign === '-') return { kind: 'wall' }
  const number = Number(sign.replace(/\D/, ''))
  if (!number) return { kind: 'space' }
  if (sign.startsWith('^') || sign.startsWith('v')) {
    return { kind: 'seat', number, looksForward: sign.startsWith('^') }
  }
  return { kind: 'berth', number }
}
