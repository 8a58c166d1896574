/** A fine line of 40 dashes, however wide it is. */
export const DashedLineDivider = ({ className = '' }: { className?: string }) => (
  <hr
    className={`h-1 border-0 ${className}`}
    style={{
      // Dashes and the gaps of 6 fill the width exactly; the round-off keeps the last dash.
      background: `repeating-linear-gradient(90deg, #cecece 0 ${dash}, transparent 0 calc(${dash} + 6px))`,
    }}
  />
)

const dash = 'calc((100% - 234px) / 40)'

interface RowDividerProps {
  color?: string
  height?: number
  /** Its margins. */
  className?: string
}

/** A solid band between rows. */
export const RowDivider = ({ color = 'var(--color-line)', height = 1, className = '' }: RowDividerProps) => (
  <hr className={`border-0 ${className}`} style={{ height, backgroundColor: color }} />
)
