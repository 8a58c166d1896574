import type { TicketInfo } from '@/checkout/base/checkout-model'
import { DateTime } from '@/platform/format/date-time'
import { readInt } from '@/platform/json/readers'

/** From when to when an e-voucher is valid, where the service tells both. */
export function validityOf(ticket: TicketInfo | undefined): { from: DateTime; to: DateTime } | undefined {
  if (!ticket?.startDate || !ticket.endDate) return undefined
  const moment = (seconds: string) => new DateTime(readInt(seconds) * 1000)
  return { from: moment(ticket.startDate), to: moment(ticket.endDate) }
}

/** The days to choose from, as date fields take them: none has passed, and without a validity there is no last one. */
export function choosableDays(ticket: TicketInfo | undefined): { min: string; max?: string } {
  const { from, to } = validityOf(ticket) ?? {}
  const today = DateTime.now()
  const first = from && from > today ? from : today
  return { min: first.format(pattern), ...(to && { max: to.format(pattern) }) }
}

/** A day within them; nothing for another one, as some keyboards let it be typed. */
export function choosableDay(text: string, ticket: TicketInfo | undefined): DateTime | undefined {
  const { min, max = text } = choosableDays(ticket)
  return text >= min && text <= max ? DateTime.parse(text) : undefined
}

const pattern = 'yyyy-MM-dd'
