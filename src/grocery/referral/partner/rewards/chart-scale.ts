interface ChartScale {
  /** The value at the upper edge. */
  top: number
  /** Where lines are drawn. */
  steps: readonly number[]
}

/** Leaves room above the highest bar, and divides the height into some five round steps. */
export function chartScale(values: readonly number[]): ChartScale {
  const top = Math.max(...values, 0) * 1.25 || 1
  const least = Math.max(top / 5, 1)
  const power = 10 ** Math.floor(Math.log10(least))
  const step = ([1, 2, 5].find((digit) => digit * power >= least) ?? 10) * power
  return { top, steps: Array.from({ length: Math.floor(top / step) + 1 }, (_, at) => at * step) }
}
