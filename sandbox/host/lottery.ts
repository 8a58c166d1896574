/*
 * Opens the lottery's page, waits until the buyer closes it and answers with the address it would
 * end on.
 */
import type { HostAnswers } from '@/platform/host/contract'
import { buyerIsBack, openNatively } from '../host-state'

/** The buyer takes two tickets, unless the page only lists what they booked. */
async function chooseTickets([{ params }]: [{ params: { url: string } }]) {
  openNatively('Tickets of the lottery', params.url)
  await buyerIsBack()
  const order = {
    billcode: 'BC/0100',
    order_id: 'ML-0100',
    trans_amount: '22000',
    amount: '20000',
    fee: '2000',
    check_sum: 'c0ffee',
  }
  // An address ending in /mua-ve gets the order as its query, starting with billcode=BC%2F0100;
  // any other ends in a bare question mark.
  const isSale = params.url.endsWith('/mua-ve')
  return { result: `https://mobilott.example/xong?${isSale ? new URLSearchParams(order) : ''}` }
}

export default { '/channel/bilvo': { actionGoToVietlot: chooseTickets } } satisfies HostAnswers
