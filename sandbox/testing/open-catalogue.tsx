import { HttpResponse, http, type RequestHandler } from 'msw'
import { render } from 'vitest-browser-react'
import { GrelbyStationInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { savedCart } from '@/grocery/base/cart/saved-cart'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { eventsAt } from '@/grocery/base/tracking/events-at'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import cart from '../answers/grocery/cart'
import catalogue from '../answers/grocery/catalogue'
import { quantitiesInCart } from '../answers/grocery/goods'
import homeBlocks from '../answers/grocery/home-blocks'
import { answerWith } from './answer-with'

/** For tests: opens a link into the catalogue, above an empty page. */
export async function openCatalogue(link: string, ...answers: readonly RequestHandler[]) {
  session.grelbyStation.update(GrelbyStationInfo.make({ code: 'HN1', regionId: '1' }))
  quantitiesInCart.clear()
  savedCart.update({ products: new Map(), selected: new Map() })
  const host = fakeHost()
  const service = answerWith(...answers, ...catalogue, ...cart, ...homeBlocks, ...unimportant)
  rootNavigator.restart(<p>Trước đó</p>)
  const screen = await render(
    <div style={{ height: 812 }}>
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  void goToUrl(`/grelby/${link}`)
  return {
    screen,
    card: (name: string) => screen.getByRole('article', { name, exact: true }),
    /** The queries of the requests to an address, with these of their parameters. */
    asked: (path: string, ...names: readonly string[]) =>
      service.requests
        .map(({ url }) => new URL(url))
        .filter(({ pathname }) => pathname.endsWith(path))
        .map(({ searchParams }) => names.map((name) => searchParams.get(name) ?? '-').join(' ')),
    answerNow: service.add,
    /** What one tracker was told, by the event's name. */
    eventsOf: async (name: string) =>
      (await eventsAt(host)).flatMap(([tracker, event, values]) =>
        tracker === 'firebase' && event === name ? [values] : [],
      ),
  }
}

const unimportant = [
  http.get('*/zv_resource/*', () => HttpResponse.error()),
  http.get('*/customer-wallet/voucher-suggestion', () => HttpResponse.error()),
  http.get('*/config/app', () => HttpResponse.error()),
]
