/**
 * Draws a rule as a filled `hr` without a border; `shapes` fixes the thickness and the full width
 * of the lying ones, while only `LineVertical` takes its length from `height`, through the inline
 * style.
 */
export type DividerSize = 'HorizontalLine' | 'HorizontalFilled' | 'LineVertical'

interface DividerProps {
  size?: DividerSize
  /** Of the vertical line. */
  height?: number
}

export const Divider = ({ size = 'HorizontalLine', height = 10 }: DividerProps) => (
  <hr
    className={`shrink-0 border-0 bg-line ${shapes[size]}`}
    style={{ height: size === 'LineVertical' ? height : undefined }}
  />
)

const shapes: Record<DividerSize, string> = {
  HorizontalLine: 'h-1 w-full',
  HorizontalFilled: 'h-8 w-full',
  LineVertical: 'w-1',
}
