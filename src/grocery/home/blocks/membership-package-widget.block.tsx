/*
 * Lists prepaid packs as cards in a sideways row, or draws nothing when the answer has no packs.
 * The records describe the answer from the inside out: a product, a pack with its products and
 * tracking, then the list of packs. MembershipPackage loads them through getBlock and
 * useBlockContent and gives each one to EconomyPack, which shows the first few products and hands
 * a tap to openPack.
 */
import { BlockLoading } from '@/grocery/base/blocks/block-loading'
import type { BlockProps } from '@/grocery/base/blocks/block-props'
import { BlockSurface } from '@/grocery/base/blocks/block-surface'
import { getBlock } from '@/grocery/base/blocks/get-block'
import { useBlockContent } from '@/grocery/base/blocks/use-block-content'
import { nested, rows } from '@/grocery/base/goods/product-fields'
import { TrackingInternal } from '@/grocery/base/goods/tracking-internal'
import { openPage } from '@/grocery/base/grocery-pages'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { SidewaysList } from '@/grocery/base/ui/sideways-list'
import { formatCurrencyD } from '@/platform/format/money'
import { int, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { PlainBlockHeading } from '../structure/plain-block-heading'

const EconomyProductEntity = record({ image: text(), finalPrice: int('final_price') })
type EconomyProductEntity = Of<typeof EconomyProductEntity>

/**
 * The id is both the React key in the list, so it must differ from pack to pack, and the packageId
 * of the detail page.
 */
const EconomyPackEntity = record({
  id: text(),
  name: text(),
  savingIcon: text('saving_icon'),
  savingText: text('saving_text'),
  products: rows(nested(EconomyProductEntity)),
  orderNumber: text('order_number'),
  trackingInternal: nested(TrackingInternal, 'tracking_internal'),
})
type EconomyPackEntity = Of<typeof EconomyPackEntity>

const EconomyPacks = record({ packs: rows(nested(EconomyPackEntity), 'list') })

/** Packs of several deliveries that are paid at once and cost less. */
export default function MembershipPackage(props: BlockProps) {
  const { block } = props
  const content = useBlockContent(
    props,
    () =>
      getBlock(block, {
        path: '/saving-campaigns/list',
        as: EconomyPacks,
        cacheTag: 'og_home_membership',
      }),
    ({ packs }) => packs.length > 0,
  )
  if (content.kind === 'hidden') return null

  // A background colour wins over the picture: BlockSurface gets the picture only when the list of
  // colours is empty.
  const { title, backgroundColor, backgroundImage } = block
  return (
    <div className="pb-16">
      {content.kind === 'loading' ? (
        <BlockLoading hasHeader height={179} className="px-8" />
      ) : (
        <BlockSurface
          colors={backgroundColor}
          image={backgroundColor.length > 0 ? '' : backgroundImage}
          testId="home_economy_pack_widget_label"
          className="bg-white"
        >
          <PlainBlockHeading title={title} onTap={() => void goToUrl(title.moreLabelLink)} />
          <SidewaysList className="gap-12 px-16 pb-16">
            {content.value.packs.map((pack) => (
              <li key={pack.id} className="shrink-0">
                <EconomyPack pack={pack} />
              </li>
            ))}
          </SidewaysList>
        </BlockSurface>
      )}
    </div>
  )
}

/**
 * Three is also what the card has room for: 249 wide less 12 and 11 of padding and 2 of border
 * leaves 224, which is three tiles of 72, border included, and two gaps of 4. Change the one and
 * the other has to follow.
 */
const mostProducts = 3

/**
 * The last tile carries the count of what was cut off: with 5 products the tile at place 2 gets 5
 * - 3 = 2 and shows +2; with 3 it gets 0, and with fewer that place isn't reached. The parts are
 * spans because a button may hold only phrasing content.
 */
const EconomyPack = ({ pack }: { pack: EconomyPackEntity }) => (
  <button
    type="button"
    onClick={() => openPack(pack)}
    className="w-249 rounded-8 border border-line bg-white py-12 pr-11 pl-12 text-left"
  >
    <span className="flex items-center gap-4 text-12 leading-16 font-bold text-brand">
      <GroceryPicture url={pack.savingIcon} placeholder={null} width={16} height={16} className="shrink-0" />
      <span className="truncate">{pack.savingText}</span>
    </span>
    <span className="mt-3 block truncate text-16 leading-22 font-bold text-ink">{pack.name}</span>
    <span className="mt-10 flex gap-4">
      {pack.products.slice(0, mostProducts).map((product, place) => (
        <EconomyProduct
          // biome-ignore lint/suspicious/noArrayIndexKey: a pack may hold a product twice
          key={place}
          product={product}
          hidden={place === mostProducts - 1 ? pack.products.length - mostProducts : 0}
        />
      ))}
    </span>
  </button>
)

interface EconomyProductProps {
  product: EconomyProductEntity
  /** So many more products stand behind this one. */
  hidden: number
}

/**
 * The count lies over the whole tile, picture and price, so the tile must stay relative; zero or
 * less draws no count.
 */
const EconomyProduct = ({ product: { image, finalPrice }, hidden }: EconomyProductProps) => (
  <span className="relative overflow-hidden rounded-8 border border-line">
    <GroceryPicture url={image} width={70} height={70} fit="cover" />
    <span className="block py-4 pl-8 text-12 leading-14 font-bold text-brand">
      {formatCurrencyD(finalPrice)}
    </span>
    {hidden > 0 && (
      <span className="absolute inset-0 flex items-center justify-center bg-muted/40 text-16 font-bold text-white">
        +{hidden}
      </span>
    )}
  </span>
)

/**
 * The pack's own deeplink goes first; the detail page is opened only when there is none.
 */
function openPack({ id, orderNumber, trackingInternal: { deeplink } }: EconomyPackEntity): void {
  if (deeplink) void goToUrl(deeplink)
  else void openPage('ogEconomyPackDetail', { packageId: id, orderNumber, sourcePageId: 'og_home' })
}
