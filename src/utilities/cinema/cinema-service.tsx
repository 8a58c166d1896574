import type { Service } from '../base/frame/services'
import { openPage, PageView } from '../base/utility-pages'
import { CinemaHome } from './films/cinema-home'
import { lastPaidCinema } from './last-paid'
import { CinemaResult } from './tickets/cinema-result'
import { ticketIn } from './tickets/cinema-ticket'
import { remindOfShowing } from './tickets/remind-of-showing'
import { trackPurchase } from './track-cinemas'

export default {
  Tab: CinemaHome,
  async open(link) {
    // The other screens need a film, a cinema or an order, which no link carries: for those it opens the home.
    switch (link.searchParams.get('screen')) {
      case 'film_list':
        return { page: <PageView page="films" args={{ tab: 'showing' }} /> }
      case 'film_cinema_picker':
        return { page: <PageView page="cinemas" args={{}} /> }
      case 'film_my_ticket':
        return { page: <PageView page="cinemaTickets" args={{}} /> }
      default:
        return undefined
    }
  },
  showTickets: () => void openPage('cinemaTickets'),
  ResultInfo: CinemaResult,
  onStatus(order) {
    const paid = lastPaidCinema.state?.orderId === order.id ? lastPaidCinema.state : undefined
    trackPurchase(order, paid)
    if (order.status === 'success') remindOfShowing(order, paid)
  },
  ticketOf({ metadata = {}, orderStatus }) {
    // No cinema takes the code of a ticket whose price was given back.
    const status = orderStatus === 'PAYMENTREFUND' ? 'fail' : 'success'
    return <PageView page="cinemaTicket" args={{ ticket: ticketIn(metadata, status) }} />
  },
} satisfies Service
