import { rootNavigator } from '@/platform/navigation/navigator'
import type { Place } from '../base/frame/back-to'

/** Where another trip is chosen: the list as the buyer has left it, or the form of the search. */
export const tripsPlace = (): Place =>
  rootNavigator.state.findLast(({ name }) => name === 'busTrips') ?? 'tien-ich/ve-xe'
