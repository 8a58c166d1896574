import { type ReactNode, useLayoutEffect, useRef, useState } from 'react'

interface TicketCardProps {
  children: ReactNode
  /**
   * Where the ticket is torn: a share of its width, or of its height when the parts lie above each other. Above 1 it
   * counts pixels.
   */
  position: number
  isVertical?: boolean
  separatorColor: string
  shadowColor?: string
  border?: TicketBorder
}

export interface TicketBorder {
  color: string
  width: number
  isDotted?: boolean
}

/** A paper ticket: a notch at either end of its tear line, and the shadow of that shape. */
export function TicketCard({
  children,
  position: told,
  isVertical = false,
  separatorColor,
  shadowColor = '#9e9e9e80',
  border,
}: TicketCardProps) {
  const element = useRef<HTMLDivElement>(null)
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 })
  useLayoutEffect(() => {
    const { current } = element
    if (!current) return
    const measure = () => setSize({ width: current.offsetWidth, height: current.offsetHeight })
    measure()
    const observer = new ResizeObserver(measure)
    observer.observe(current)
    return () => observer.disconnect()
  }, [])

  const position = told > 1 ? told / ((isVertical ? height : width) || told) : told
  const outline = ticketPath(width, height, position, isVertical)
  const tear = isVertical
    ? `M13 ${height * position}H${width - 11}`
    : `M${width * position} ${notch}V${height - notch}`
  return (
    <div ref={element} className="relative" style={{ filter: `drop-shadow(0 3px 4px ${shadowColor})` }}>
      <div style={{ clipPath: `path("${outline}")` }}>{children}</div>
      <svg
        className="pointer-events-none absolute inset-0 size-full overflow-visible"
        fill="none"
        aria-hidden="true"
      >
        {border && (
          <path
            d={outline}
            stroke={border.color}
            strokeWidth={border.width}
            strokeDasharray={border.isDotted ? 5 : undefined}
          />
        )}
        <path d={tear} stroke={separatorColor} strokeWidth="1.2" strokeDasharray="5" />
      </svg>
    </div>
  )
}

const notch = 8

/** A vertical ticket has square corners, any other round ones. */
function ticketPath(width: number, height: number, position: number, isVertical: boolean): string {
  const arc = (isInwards: boolean, x: number, y: number) =>
    `A${notch} ${notch} 0 0 ${isInwards ? 0 : 1} ${x} ${y}`
  if (isVertical) {
    const place = height * position
    const [start, end] = [Math.max(place - notch, 0), place + notch]
    return `M0 0V${start}${arc(false, 0, end)}V${height}H${width}V${end}${arc(false, width, start)}V0z`
  }
  const place = width * position
  const [start, end] = [Math.max(place - notch, 0), place + notch]
  const [right, bottom] = [width - notch, height - notch]
  const top = `M0 ${notch}${arc(false, notch, 0)}H${start}${arc(true, end, 0)}H${right}${arc(false, width, notch)}`
  const base = `V${bottom}${arc(false, right, height)}H${end}${arc(true, start, height)}H${notch}${arc(false, 0, bottom)}`
  return `${top}${base}z`
}
