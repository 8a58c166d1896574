/*
 * Plugs the lottery into the frame for services; `satisfies` checks the shape while keeping the
 * precise types of the members.
 */
import type { Service } from '../base/frame/services'
import { LotteryTab } from './home/lottery-tab'
import { ResultFacts } from './order/ticket-facts'
import { TicketPage } from './order/ticket-page'

export default {
  Tab: LotteryTab,
  returnTo: 'tien-ich',
  ResultInfo: ResultFacts,
  ticketOf: (order, category) => <TicketPage order={order} category={category} />,
} satisfies Service
