/** Classes for a ribbon whose end is cut off askew. */
export const skewedEnd = '[clip-path:polygon(0_0,100%_0,90%_100%,0_100%)]'

/** Classes for the two halves of a voucher: together they have a round notch at each end of the seam. */
export const notchedRight =
  'mask-[radial-gradient(circle_6px_at_100%_0,#0000_97%,#000),radial-gradient(circle_6px_at_100%_100%,#0000_97%,#000)] mask-intersect'
export const notchedLeft =
  'mask-[radial-gradient(circle_6px_at_0_0,#0000_97%,#000),radial-gradient(circle_6px_at_0_100%,#0000_97%,#000)] mask-intersect'
