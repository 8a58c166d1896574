import { rootNavigator } from '@/platform/navigation/navigator'
import { Route } from '@/platform/navigation/route'
import { homeAt, linkTo } from '../../base/frame/addresses'
import { backTo } from '../../base/frame/back-to'
import { PageView } from '../../base/utility-pages'

/** Leads to the utilities' home, which takes the game's place when the buyer didn't come from there. */
export async function leaveGame(game: Route): Promise<void> {
  const { state } = rootNavigator
  const place = state.indexOf(game)
  if (place < 0) return
  const isBelow = state.some(({ address }) => address !== undefined && homeAt(address) === 'tien-ich')
  if (isBelow) return backTo('tien-ich')
  const home = new Route(<PageView page="utilitiesHome" args={{}} />, { address: linkTo('tien-ich/') })
  rootNavigator.arrange([...state.slice(0, place), home])
}
