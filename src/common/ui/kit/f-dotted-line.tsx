interface FDottedLineProps {
  /** The longer side is the line; `100%` makes it as long as its place. With both given, a box is outlined. */
  width?: number | '100%'
  height?: number | '100%'
  /** A CSS colour. */
  color?: string
  strokeWidth?: number
  dashLength?: number
  /** Between two dashes. */
  lineSpace?: number
}

/** A dashed line. One of a known length has whole dashes only, at least two. */
export function FDottedLine({
  width = 0,
  height = 0,
  color = 'var(--color-line-strong)',
  strokeWidth = 0.75,
  dashLength = 5,
  lineSpace = 2,
}: FDottedLineProps) {
  const box = { width: width || thin, height: height || thin }
  const stroke = { stroke: color, strokeWidth, strokeDasharray: `${dashLength} ${lineSpace}` }
  const isLying = box.width === '100%' || (box.height !== '100%' && box.width > box.height)
  const end = lastDashEnd(isLying ? box.width : box.height, dashLength + lineSpace)
  return (
    <svg {...box} className="block shrink-0 overflow-visible" aria-hidden="true">
      {width && height ? (
        <rect {...box} {...stroke} fill="none" />
      ) : (
        end !== 0 && <line {...(isLying ? { x2: end } : { y2: end })} {...stroke} />
      )}
    </svg>
  )
}

// What a side measures that isn't given.
const thin = 0.75

function lastDashEnd(length: number | '100%', pitch: number): number | '100%' {
  if (length === '100%') return length
  const dashes = Math.floor(length / pitch)
  return dashes < 2 ? 0 : dashes * pitch
}
