/*
 * Gives each state of a seat its caption and colours, for the legend, which lists them in the
 * order written here, and for lookOf, which picks one for a seat.
 */
import { seatStatus } from '../seat'

/**
 * The caption's line break shows only where white space is kept, as the legend does.
 */
export interface SeatLook {
  /** On two lines. */
  caption: string
  className: string
}

export const seatLooks = {
  free: { caption: 'Chỗ\ntrống', className: 'border-[#cfd2d4] bg-white' },
  sold: { caption: 'Đã\nbán', className: 'border-[#f1514f] bg-[#fef2f2]' },
  chosen: { caption: 'Đang\nchọn', className: 'border-[#55ba78] bg-[#f5fbf7]' },
  beingSold: { caption: 'Đang\nbán', className: 'border-[#ffc600] bg-[#fffcf0]' },
  longerWay: { caption: 'Chặng\ndài hơn', className: 'border-[#8179c9] bg-[#ecebf7]' },
} satisfies Record<string, SeatLook>

export function lookOf(status: number | undefined, isChosen: boolean): SeatLook {
  // This has to come first: a chosen seat still has the status free.
  if (isChosen) return seatLooks.chosen
  switch (status) {
    case seatStatus.free:
      return seatLooks.free
    case seatStatus.beingSold:
      return seatLooks.beingSold
    case seatStatus.longerWay:
      return seatLooks.longerWay
    // A missing or unknown status looks sold, so that such a seat doesn't seem to be on offer.
    default:
      return seatLooks.sold
  }
}
