import type { Draw, Station, TicketToCheck } from '../lottery-api'

/** Only tickets of the north have a symbol beside their number. */
export const isNorthern = (station: Station | undefined): boolean => station?.type === 10

/** What is wrong with a ticket's number. */
export function numberFault(number: string, station: Station | undefined): string | undefined {
  if (!station) return /^\d{5,6}$/.test(number) ? undefined : 'Dãy số không hợp lệ'
  const length = isNorthern(station) ? 5 : 6
  return number.length === length ? undefined : `Dãy gồm ${length} số`
}

/** A symbol that was typed before another station was chosen isn't the ticket's. */
export const ticketToCheck = (ticket: TicketToCheck): TicketToCheck => ({
  ...ticket,
  symbol: isNorthern(ticket.station) ? ticket.symbol : '',
})

export interface Prize {
  title: string
  numbers: readonly string[]
}

/** The prizes that a draw had, each with its own title. */
export const prizesOf = (draw: Draw): Prize[] =>
  titles.flatMap(([name, title]) => {
    const numbers = draw[name]
    return numbers ? [{ title, numbers }] : []
  })

const titles = [
  ['specialCode', 'Mã ĐB'],
  ['specialPrize', 'Đặc biệt'],
  ['firstPrize', 'Nhất'],
  ['secondPrize', 'Nhì'],
  ['thirdPrize', 'Ba'],
  ['fourthPrize', 'Tư'],
  ['fifthPrize', 'Năm'],
  ['sixthPrize', 'Sáu'],
  ['seventhPrize', 'Bảy'],
  ['eighthPrize', 'Tám'],
] as const
