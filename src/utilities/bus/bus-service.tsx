import type { Service } from '../base/frame/services'
import { openPage, PageView } from '../base/utility-pages'

export default {
  Tab: (props) => <PageView page="busHome" args={props} />,
  showTickets: () => void openPage('busTickets'),
} satisfies Service
