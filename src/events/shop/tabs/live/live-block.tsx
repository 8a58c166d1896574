/*
 * Shows up to ten live streams of the shop in a strip on the home tab, under a title that leads to
 * the live tab if the menu has one. BlockItems fetches them and hands them to the markup, which
 * fills the row up to three places with placeholder pictures labelled as upcoming. A tap on a
 * stream is tracked before its page opens.
 */
import { ImageEx } from '@/common/ui/media/image-ex'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { useProvided } from '@/platform/state/provide'
import { openProduct } from '../../base/open-product'
import { Shop } from '../../base/shop'
import type { ShopBlockOf } from '../../base/shop-blocks'
import { fetchLiveStreams, type LiveStream } from '../../base/shop-products'
import { BlockItems } from '../blocks/block-items'
import { SeeAllTitle } from '../blocks/see-all-title'
import { Strip } from '../blocks/strip'
import { LiveSketch } from '../sketches'
import { fromShop, trackStream } from './live-link'
import { LiveStatus, statusInBlock, upcoming } from './live-status'

/** The first live streams. Empty places say that more are to come. */
export const LiveBlock = ({ block }: { block: ShopBlockOf<'zor_live'> }) => (
  <BlockItems source={block} fetch={fetchLiveStreams} sketch={<LiveSketch />} foldsIn={400}>
    {(streams) => (
      <section
        aria-label="Lumvra"
        className="mx-16 my-8 overflow-hidden rounded-8 bg-linear-to-b from-[#a61a19] to-brand pb-12"
      >
        <SeeAllTitle tabType="menu_item_zor_live">
          <ImageEx
            url="assets/shop_home/title_zor_live.png"
            packageName="event"
            className="h-20"
            loadingPlaceHolder={<span className="text-16 leading-20 font-bold">Lumvra</span>}
          />
        </SeeAllTitle>
        <Strip>
          {streams.slice(0, 10).map((stream, place) => (
            <li key={stream.id || place} className={slot}>
              <Stream stream={stream} />
            </li>
          ))}
          {emptySlots.slice(streams.length).map((place) => (
            <li key={place} className={slot}>
              <ZVResourceImage image="img_fake_lumvra" fit="cover" className="size-full bg-line" />
              <div className={shade}>
                <LiveStatus status={upcoming} />
              </div>
            </li>
          ))}
        </Strip>
      </section>
    )}
  </BlockItems>
)

/**
 * Reads the status with statusInBlock, not statusInTab: a status of 1, for instance, is upcoming
 * here but live in the tab.
 */
function Stream({ stream }: { stream: LiveStream }) {
  const shop = useProvided(Shop)
  const open = () => {
    trackStream(shop, stream)
    // Replaces an origin that the link already names, unlike the cards of the live tab: from=home
    // becomes from=shophome.
    openProduct(fromShop(stream.link, { always: true }))
  }
  return (
    <button type="button" onClick={open} className="block size-full text-left active:opacity-50">
      <ImageEx url={stream.image} fit="cover" fadeIn={450} className="size-full" />
      <span className={shade}>
        <LiveStatus status={statusInBlock(stream)} views={stream.views} />
        <span className="line-clamp-2 text-14 leading-18 text-white">{stream.title}</span>
      </span>
    </button>
  )
}

/**
 * Cut from the front by the number of streams: one stream leaves the second and third place, three
 * or more leave none. Words as keys can't clash with streams that are keyed by their place.
 */
const emptySlots = ['first', 'second', 'third']
/**
 * Its relative position anchors the shade, which would otherwise spread over a larger ancestor.
 */
const slot = 'relative h-155 w-103 shrink-0 overflow-hidden rounded-8 bg-white/20'
const shade =
  'absolute inset-0 flex flex-col justify-between bg-[linear-gradient(#0000007f,#0000_30%,#0000_55%,#000000a1)] p-6'
