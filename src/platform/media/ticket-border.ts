import type { CSSProperties } from 'react'

interface TicketBorder {
  /** How far from the right edge the notches have their middle. */
  notch?: number
  borderWidth?: number
  borderColor?: string
  fillColor?: string
}

/**
 * The style of a box that looks like a ticket: rounded corners, and a half-round notch in its upper and lower edge.
 * The box may have any size above that of its corners and notches.
 */
export function ticketBorder({
  notch = 59,
  borderWidth = 0.75,
  borderColor = '#cfd2d4',
  fillColor = '#f2f4f4',
}: TicketBorder = {}): CSSProperties {
  // A drawing of the smallest ticket, of which the browser stretches what lies between the corners and the notches.
  // The line runs along the edge, half of it outside of the box.
  const outside = borderWidth / 2
  const right = notch + edge
  const [width, height] = [edge + 2 + right, 2 * edge + 2]
  const outline = [
    `M${radius} 0H${width - notch - radius}a10 10 0 0 0 20 0H${width - radius}`,
    `Q${width} 0 ${width} 10V${height - radius}Q${width} ${height} ${width - radius} ${height}`,
    `H${width - notch + radius}a10 10 0 0 0-20 0H${radius}Q0 ${height} 0 ${height - radius}V10Q0 0 10 0z`,
  ].join('')
  const [fullWidth, fullHeight] = [width + borderWidth, height + borderWidth]
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" width="${fullWidth}" height="${fullHeight}" viewBox="${-outside} ${-outside} ${fullWidth} ${fullHeight}"><path d="${outline}" fill="${fillColor}" stroke="${borderColor}" stroke-width="${borderWidth}" paint-order="stroke"/></svg>`
  const slices = [edge, right, edge, edge].map((slice) => slice + outside)
  return {
    borderImage: `url("data:image/svg+xml,${encodeURIComponent(drawing)}") ${slices.join(' ')} fill / ${slices.join('px ')}px / ${outside}px`,
  }
}

// Of the corners and of the notches.
const radius = 10
// What isn't stretched: a little more, as browsers round.
const edge = radius + 2
