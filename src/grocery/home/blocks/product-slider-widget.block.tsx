/*
 * Draws an offer as a row of products under a heading with the time left. getProductsSlider loads
 * them and useBlockContent decides between placeholder, row and nothing. HomeBloc supplies the
 * theme's colour and the sourcePageId, and is asked to reload when the time runs out. Product only
 * draws; its taps come back as callbacks, which the block turns into openFromBlock or
 * startMission.
 */
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { BlockHeading } from '@/grocery/base/blocks/block-heading'
import { BlockLoading } from '@/grocery/base/blocks/block-loading'
import type { BlockProps } from '@/grocery/base/blocks/block-props'
import { BlockSurface } from '@/grocery/base/blocks/block-surface'
import { getProductsSlider } from '@/grocery/base/blocks/get-products-slider'
import { Impression } from '@/grocery/base/blocks/impression'
import { openFromBlock, trackBlockSeen } from '@/grocery/base/blocks/open-from-block'
import { useBlockContent } from '@/grocery/base/blocks/use-block-content'
import {
  getImageWithResolution,
  isShowSharedMission,
  promotionPercentIntValue,
} from '@/grocery/base/goods/product-display'
import type { ProductEntity } from '@/grocery/base/goods/product-entity'
import { startMission } from '@/grocery/base/listing/listing-sheets'
import { MissionLabel } from '@/grocery/base/listing/mission-label'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { SidewaysList } from '@/grocery/base/ui/sideways-list'
import { formatCurrencyD } from '@/platform/format/money'
import { useProvided } from '@/platform/state/provide'
import { useBloc } from '@/platform/state/use-bloc'
import { HomeBloc } from '../home-bloc'

/** An offer's products in a row; the home is put together anew when its time is over. */
export default function ProductSlider(props: BlockProps) {
  const { block } = props
  const home = useProvided(HomeBloc)
  // Selecting just the colour spares the row a render when other home state changes; without a
  // theme this is undefined and the separator gets no colour.
  const themeColor = useBloc(home, { select: ({ theme }) => theme?.themeColor })
  const content = useBlockContent(
    props,
    () => getProductsSlider(block),
    (products) => products.length > 0,
  )
  if (content.kind === 'loading') return <BlockLoading height={251} className="px-12 pb-8" />
  if (content.kind === 'hidden') return null

  const { title, backgroundColor, remainingTime } = block
  // A block with colours of its own is a card: inset by 12, with tiles 100 wide. Without them it
  // lies flat on the page with tiles of 116, of which 8 on either side is padding, so the picture
  // gets 116 - 16 = 100 in both cases.
  const isCard = backgroundColor.length > 0
  return (
    <Impression {...content} onSeen={() => trackBlockSeen(block)}>
      <BlockSurface colors={backgroundColor} className={`mb-8 rounded-8 ${isCard ? 'mx-12' : ''}`}>
        <BlockHeading
          title={title}
          remainingTime={remainingTime}
          onTimeOut={() => void home.reloadAppConfig()}
          // The theme's colour is meant for the theme's ground.
          separatorColor={themeColor && !isCard ? hexToColor(themeColor) : undefined}
          onTap={() => openFromBlock(block, title.moreLabelLink)}
          className={`py-12 ${isCard ? 'px-8' : 'px-16'}`}
        />
        <SidewaysList className={`h-203 px-12 ${isCard ? 'gap-16' : 'gap-8'}`}>
          {content.value.map((product, position) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the same product may come twice
            <li key={position} className={`shrink-0 ${isCard ? 'w-100' : 'w-116'}`}>
              <Product
                product={product}
                isWide={!isCard}
                onTap={(link) => openFromBlock(block, link)}
                onShareMission={() =>
                  void startMission(product, position, { pageId: 'og_home', sourcePageId: home.sourcePageId })
                }
              />
            </li>
          ))}
        </SidewaysList>
      </BlockSurface>
    </Impression>
  )
}

interface ProductProps {
  product: ProductEntity
  /**
   * Adds the side padding that goes with the 116 wide tile; the two must change together.
   */
  isWide: boolean
  onTap: (link: string) => void
  onShareMission: () => void
}

/**
 * The name's button stretches its ::after over the article, the nearest positioned ancestor, and
 * so makes the whole tile open the product. The mission label sits in a relative box further on,
 * which puts it above that layer; without it a tap on the label would open the product instead.
 */
function Product({ product, isWide, onTap, onShareMission }: ProductProps) {
  const { name, finalPrice, price, trackingInternal, sharedMission } = product
  // At 0 the old price and the percentage are both left out; 20 gives the struck price followed by
  // -20%.
  const percent = promotionPercentIntValue(product)
  // No deeplink becomes an empty link, and the button then does nothing.
  const link = trackingInternal?.deeplink ?? ''
  return (
    <article className={`relative flex h-full flex-col rounded-8 bg-white pb-4 ${isWide ? 'px-8' : ''}`}>
      <GroceryPicture
        url={getImageWithResolution(product)}
        width={100}
        height={100}
        fit="cover"
        className="rounded-8"
      />
      <button
        type="button"
        onClick={() => link && onTap(link)}
        className="mt-4 line-clamp-2 h-36 shrink-0 text-left leading-18 text-body after:absolute after:inset-0"
      >
        {name}
      </button>
      <p className="mt-4 truncate text-16 leading-20 font-bold text-brand">{formatCurrencyD(finalPrice)}</p>
      {percent !== 0 && (
        <p className="mt-4 flex items-baseline gap-4 text-12 leading-14 text-brand">
          <del className="text-11 text-faint">{formatCurrencyD(price)}</del>-{percent}%
        </p>
      )}
      {isShowSharedMission(product) && (
        <div className="relative mt-auto">
          <MissionLabel
            mission={sharedMission}
            isShowMessage={false}
            onTap={onShareMission}
            className="pt-8 text-12"
          />
        </div>
      )}
    </article>
  )
}
