interface TicketDividePainterProps {
  lineColor: string
  /** The colour of the page behind the ticket. */
  circleColor?: string
  drawLine?: boolean
  circleRadius?: number
  strokeWidth?: number
  dashLength?: number
  /** Dashes left out at each end. */
  skipDashes?: number
  className?: string
}

/** The tear line across a ticket, with half a disc cut out of either edge. */
export function TicketDividePainter({
  lineColor,
  circleColor = lineColor,
  drawLine = true,
  circleRadius = 8,
  strokeWidth = 0.8,
  dashLength = 6,
  skipDashes = 0,
  className = 'h-14',
}: TicketDividePainterProps) {
  const inset = skipDashes * dashLength
  const disc = { width: 2 * circleRadius, height: 2 * circleRadius, backgroundColor: circleColor }
  return (
    <div className={`relative ${className}`}>
      {['left-0 -translate-x-1/2', 'right-0 translate-x-1/2'].map((place) => (
        <span
          key={place}
          className={`absolute top-1/2 -translate-y-1/2 rounded-full ${place}`}
          style={disc}
        />
      ))}
      {drawLine && (
        <svg
          className="absolute inset-y-0 h-full overflow-visible"
          style={{ left: inset, width: `calc(100% - ${2 * inset}px)` }}
          aria-hidden="true"
        >
          <line
            x2="100%"
            y1="50%"
            y2="50%"
            stroke={lineColor}
            strokeWidth={strokeWidth}
            strokeDasharray={dashLength}
            strokeLinecap="round"
          />
        </svg>
      )}
    </div>
  )
}
