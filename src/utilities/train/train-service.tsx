import type { Service } from '../base/frame/services'
import { openPage, PageView } from '../base/utility-pages'

export default {
  Tab: (props) => <PageView page="trainHome" args={props} />,
  showTickets: () => void openPage('trainTickets'),
} satisfies Service
