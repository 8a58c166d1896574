import type { Service } from '../base/frame/services'
import { openPage, PageView } from '../base/utility-pages'
import { CinemaHome } from './films/cinema-home'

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
} satisfies Service
