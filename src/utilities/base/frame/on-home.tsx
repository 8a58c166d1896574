import { type ReactNode, useLayoutEffect } from 'react'
import { Route } from '@/platform/navigation/route'
import { useNavigator, useRoute } from '@/platform/navigation/use-route'
import { PageView } from '../utility-pages'
import { homeAt, linkTo } from './addresses'

/** A page that has the utilities' home below it: "back" leads there, also where the app opened the page itself. */
export function OnHome({ children }: { children: ReactNode }) {
  const navigator = useNavigator()
  const route = useRoute()
  useLayoutEffect(() => {
    const place = navigator.state.indexOf(route)
    const below = navigator.state[place - 1]
    if (place < 0 || (below?.address && homeAt(below.address) === 'tien-ich')) return
    const home = new Route(<PageView page="utilitiesHome" args={{}} />, { address: linkTo('tien-ich/') })
    navigator.arrange(navigator.state.toSpliced(place, 0, home))
  }, [navigator, route])
  return children
}
