import { HttpResponse, http, type RequestHandler } from 'msw'
import type { ComponentType } from 'react'
import { render } from 'vitest-browser-react'
import { GrelbyStationInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import type { BlockProps } from '@/grocery/base/blocks/block-props'
import { HomeItem } from '@/grocery/base/goods/home-item'
import { eventsAt } from '@/grocery/base/tracking/events-at'
import { HomeBloc } from '@/grocery/home/home-bloc'
import { HomeBlock } from '@/grocery/home/home-block'
import { fakeHost } from '@/platform/host/fake-host'
import type { JsonObject } from '@/platform/json/json-object'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { Cubit } from '@/platform/state/cubit'
import { Provide } from '@/platform/state/provide'
import { useBloc } from '@/platform/state/use-bloc'
import { answerWith } from './answer-with'

interface Options {
  answers?: readonly RequestHandler[]
  /** The first configuration is the one that was kept from the last opening. */
  isFromCache?: boolean
  host?: Parameters<typeof fakeHost>[0]
  /** Draws them as another page does. */
  Block?: ComponentType<BlockProps>
}

/** For tests: a page with these blocks, as a configuration lists them. */
export async function openBlocks(
  blocks: readonly JsonObject[],
  { answers = [], isFromCache = false, host: methods, Block = HomeBlock }: Options = {},
) {
  session.grelbyStation.update(GrelbyStationInfo.make({ code: 'HN1', regionId: '1' }))
  const host = fakeHost(methods)
  const { requests } = answerWith(...answers, icons)
  const home = new HomeBloc({ sourcePageId: 'og_start' })
  const page = new Cubit({ load: 1, isFromCache, redraws: 0 })
  rootNavigator.restart(
    <Provide blocs={[home]}>
      <Blocks blocks={blocks} page={page} Block={Block} />
    </Provide>,
  )
  const screen = await render(
    <div style={{ height: 812 }}>
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  return {
    screen,
    requests,
    /** How often the blocks have asked for this address. */
    askedFor: (path: string) => requests.filter(({ url }) => url.includes(path)).length,
    home,
    host,
    /** The next configuration, from the server. */
    reload: () => page.update(({ load, redraws }) => ({ load: load + 1, redraws, isFromCache: false })),
    redraw: () => page.update((state) => ({ ...state, redraws: state.redraws + 1 })),
    /** What one tracker was told, by the event's name. */
    eventsOf: async (name: string) =>
      (await eventsAt(host)).flatMap(([tracker, event, values]) =>
        tracker === 'firebase' && event === name ? [values] : [],
      ),
  }
}

const icons = http.get('*/zv_resource/*', () => HttpResponse.error())

interface BlocksProps {
  blocks: readonly JsonObject[]
  page: Cubit<{ load: number; isFromCache: boolean; redraws: number }>
  Block: ComponentType<BlockProps>
}

function Blocks({ blocks, page, Block }: BlocksProps) {
  const { load, isFromCache } = useBloc(page)
  return (
    <div className="size-full overflow-y-auto">
      {blocks.map((block, index) => (
        <Block
          // biome-ignore lint/suspicious/noArrayIndexKey: they never change their places
          key={index}
          load={load}
          block={{
            ...HomeItem.read(block),
            cachedParams: { index, isCache: !isFromCache, isCachedConfig: isFromCache },
          }}
        />
      ))}
    </div>
  )
}
