/*
 * Draws each kind of home block as the sample configuration describes it, next to variants that
 * are loading, recoloured or not part of the home. Block gives it a ground and waits for the
 * configuration; Configured finds the first widget of the asked type, lays the changes over it and
 * draws it with a HomeBloc of its own. All blocks share one request for the configuration. Card
 * stands apart and builds a single product from the sample goods.
 */
import { type ReactNode, Suspense, use, useEffect, useReducer, useState } from 'react'
import { LargeProductCard } from '@/grocery/base/blocks/large-product-card'
import { HomeItem } from '@/grocery/base/goods/home-item'
import { HomeItemTitle } from '@/grocery/base/goods/home-item-title'
import { ProductEntity } from '@/grocery/base/goods/product-entity'
import { getConfigs } from '@/grocery/home/home-api'
import { HomeBloc } from '@/grocery/home/home-bloc'
import { HomeBlock } from '@/grocery/home/home-block'
import { C2CFlashSale } from '@/grocery/payment/result/c2c-flash-sale'
import type { JsonObject } from '@/platform/json/json-object'
import { rootNavigator } from '@/platform/navigation/navigator'
import { RouteContext } from '@/platform/navigation/route-context'
import { Provide } from '@/platform/state/provide'
import { findGoods } from '../../answers/grocery/goods'
import { scene } from '../../answers/grocery/home-scenes'
import { emoji } from '../../pictures'

/**
 * Does two jobs: it replaces a block's path, and Configured compares against it to know that the
 * block is meant to stay loading. Spread it last, as after deals, or the other path wins.
 */
const never = { path: '/sample/never' }
const plain = { backgroundColor: [], backgroundImage: '' }
/** These follow an order; the home has none. */
const deals = {
  path: '/api/v2/flash-sale/c2c',
  // With draw present, the configuration isn't searched for the type, so a block the home lacks
  // can still be shown.
  draw: (block: HomeItem) => <C2CFlashSale block={block} />,
  header: { iconImage: emoji('party-popper'), titleText: 'Đặt hàng xong, săn thêm deal nhé' },
  title: HomeItemTitle.make({
    iconImage: scene({
      ...{ width: 363, height: 72, ground: ['#EE2624', '#EE6C0E'] },
      drawings: [
        ['high-voltage', 0.7, 0.5, 0.8],
        ['shopping-bags', 2.5, 0.5, 0.8],
        ['high-voltage', 4.3, 0.5, 0.8],
      ],
    }),
    titleText: 'Deal chớp nhoáng',
    moreLabel: 'Xem tất cả',
    moreLabelColor: '#0F62FE',
  }),
  remainingTime: 4200,
}

export default {
  'Slide info': <Block type="SlideInfoWidget" ground="#0B8A66" />,
  'Slide info: loading': <Block type="SlideInfoWidget" {...never} />,
  Categories: <Block type="CategoryWigdet" ground="#BFF0DA" />,
  'Categories: loading': <Block type="CategoryWigdet" {...never} />,
  Banners: <Block type="BannerWidget" />,
  'Banners: loading': <Block type="BannerWidget" {...never} />,
  'Product slider': <Block type="ProductSliderWidget" />,
  'Product slider: without colours': <Block type="ProductSliderWidget" {...plain} ground="#BFF0DA" />,
  'Product slider: loading': <Block type="ProductSliderWidget" {...never} />,
  'Basic product slider': <Block type="ProductSliderBasicWidget" />,
  'Product cards': <Block type="ProductCardsWidget" ground="#BFF0DA" />,
  'Product card: an offer that runs out, a mission, in the cart': (
    <div className="@container -m-16 flex gap-8 overflow-hidden bg-[#bff0da] p-12">
      <Card name="tao do" />
      <Card name="ca chua bi" more={{ quantity_in_cart: '12' }} />
      <Card name="gao thom" more={{ top_left_badge: emoji('1st-place-medal'), final_price: '1350000' }} />
    </div>
  ),
  'Product cards: loading': <Block type="ProductCardsWidget" {...never} />,
  'Economy packs': <Block type="MembershipPackageWidget" />,
  'Live stream': <Block type="LiveStreamWidget" />,
  'C2C flash sale': <Block type="C2CDealWidget" {...deals} />,
  'C2C flash sale: loading': <Block type="C2CDealWidget" {...deals} {...never} />,
} satisfies Record<string, ReactNode>

/**
 * Takes the first product that the name finds and lays more over it, so { quantity_in_cart: '12' }
 * changes that field and keeps the rest. The fields carry the names and string values of the raw
 * answer because ProductEntity.read comes after.
 */
function Card({ name, more }: { name: string; more?: JsonObject }) {
  const act = () => {}
  const product = ProductEntity.read({ ...findGoods(name)[0], ...more })
  return <LargeProductCard product={product} onTap={act} onStep={act} onShareMission={act} />
}

/**
 * Any field of a HomeItem can be given to replace the configured one. ground and draw are taken
 * out before the rest is laid over the block.
 */
interface BlockProps extends Partial<HomeItem> {
  type: string
  /** What the home's page has there. */
  ground?: string
  draw?: (block: HomeItem) => ReactNode
}

/**
 * Made once, outside the components, because use needs the same promise on each render. A call
 * inside Configured would make a new one each time and suspend again and again.
 */
const configs = getConfigs()

/** A block as the sample configuration has it, from edge to edge. */
function Block(props: BlockProps) {
  // The Suspense has no fallback, so only the ground shows until the configuration is there.
  return (
    <div className="-m-16" style={{ background: props.ground }}>
      <Suspense>
        <Configured {...props} />
      </Suspense>
    </div>
  )
}

function Configured({ ground, draw, ...changes }: BlockProps) {
  // Kept while the rounds below go by; only what is under Provide starts again.
  const [home] = useState(() => new HomeBloc())
  // Blocks that load for ever give up after ten seconds.
  const [round, beginAgain] = useReducer((last: number) => last + 1, 0)
  const isLoading = changes.path === never.path
  // Each new round changes the key on Provide, which mounts the block afresh at nine seconds,
  // ahead of the limit of ten. For other blocks the timer ticks without effect. Clearing it on
  // unmount keeps it from running on.
  useEffect(() => {
    const timer = setInterval(() => isLoading && beginAgain(), 9000)
    return () => clearInterval(timer)
  }, [isLoading])

  const { top: route } = rootNavigator
  const answer = use(configs)
  // Three cases: an empty item to be filled by the changes, the configured widget, or false or
  // undefined when the request failed or no widget has the type. The last ends in the message
  // below.
  const found = draw
    ? HomeItem.make()
    : answer.ok && answer.value.widgets.find(({ type }) => type === changes.type)
  if (!found || !route) return 'The sample configuration lacks it'
  // The changes win. 'Slide info: loading' keeps the configured colours and title but asks at
  // '/sample/never'.
  const block = { ...found, ...changes }
  return (
    <RouteContext value={{ navigator: rootNavigator, route }}>
      <Provide key={round} blocs={[home]}>
        {draw ? draw(block) : <HomeBlock block={block} load={1} />}
      </Provide>
    </RouteContext>
  )
}
