/**
 * Draws a rule whose look comes from a table of classes by size. Height is set inline for the
 * vertical line alone, as it would override the height classes of the horizontal ones.
 */
export type ZvdsDividerSize = 'HorizontalLine' | 'HorizontalFilled' | 'LineVertical'

interface ZvdsDividerProps {
  size?: ZvdsDividerSize
  /** Of the vertical line. */
  height?: number
}

export const ZvdsDivider = ({ size = 'HorizontalLine', height = 10 }: ZvdsDividerProps) => (
  <hr
    className={`shrink-0 border-0 bg-line ${shapes[size]}`}
    style={{ height: size === 'LineVertical' ? height : undefined }}
  />
)

const shapes: Record<ZvdsDividerSize, string> = {
  HorizontalLine: 'h-1 w-full',
  HorizontalFilled: 'h-8 w-full',
  LineVertical: 'w-1',
}
