/*
 * Shows the shop's cover and, in a row below it, logo, name, rating and followers. Loaded details
 * give a Profile whose row and buttons can be tapped; kept info alone gives the same Row with mere
 * signs or a retry; with neither there is an error line or a shimmer. Each of these is 84 pixels
 * high below a picture of 7 to 3, the same measures that fold.ts reckons with, so they have to
 * change together.
 */
import type { ReactNode } from 'react'
import { Domain } from '@/common/services/domain'
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import { Icon } from '@/common/ui/media/icon'
import { ImageEx } from '@/common/ui/media/image-ex'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { actionChatWithShop, actionDeepLinkZorvo } from '@/platform/host/native-methods'
import { segment } from '@/platform/http/address'
import { useProvided } from '@/platform/state/provide'
import { useBloc } from '@/platform/state/use-bloc'
import { handOver } from '../base/hand-over'
import { Shop } from '../base/shop'
import type { ShopInfo } from '../base/shop-info'
import { shortCount } from '../base/short-amounts'
import { useFollowing } from './use-following'

/** The shop's picture, and below it who the shop is. Until the server has told, what the device knew stands there. */
export function ShopHeader() {
  const { details, keptInfo, hasNoDetails } = useBloc(useProvided(Shop))
  // Loaded details win over kept info, and both may be missing. With info but no cover the default
  // banner is drawn; without info the area stays plain, since it isn't known yet whether the shop
  // has a cover.
  const info = details?.info ?? keptInfo
  return (
    <div className="bg-white">
      <div className="relative aspect-[7/3] overflow-hidden bg-surface">
        {info?.cover ? (
          <ImageEx url={info.cover} fit="cover" className="size-full" />
        ) : (
          info && <ZVResourceImage image="banner_default" fit="cover" className="size-full" />
        )}
        <div className={`absolute inset-0 ${details ? 'bg-black/20' : 'bg-black/30'}`} />
      </div>
      {details ? (
        <Profile info={details.info} />
      ) : info ? (
        <Row info={info}>{hasNoDetails ? <Retry /> : <ComingButtons />}</Row>
      ) : hasNoDetails ? (
        <div className="flex h-84 items-center justify-between gap-16 px-16 text-14 text-body">
          Không tải được thông tin Shop.
          <Retry />
        </div>
      ) : (
        <ComingProfile />
      )}
    </div>
  )
}

function Retry() {
  // Two kinds of failure lead here: after hasFailed the shop has to start again, otherwise only
  // its details are loaded anew. The state is read at the tap and not while rendering, so the
  // choice fits what has happened since.
  const shop = useProvided(Shop)
  return (
    <button
      type="button"
      className="h-44 shrink-0 text-14 font-medium text-brand"
      onClick={() => void (shop.state.hasFailed ? shop.start() : shop.loadDetails())}
    >
      Thử lại
    </button>
  )
}

/**
 * The same squares as in Profile but without buttons around them: the row keeps its layout, and
 * there is nothing to tap before the details have come.
 */
const ComingButtons = () => (
  <>
    <Square>
      <ChatSign />
    </Square>
    <Square>
      <Heart />
    </Square>
  </>
)

/**
 * Mounted only once the details are there, so useFollowing, and with it the request for the
 * voucher, starts no earlier than that.
 */
function Profile({ info }: { info: ShopInfo }) {
  const shop = useProvided(Shop)
  const { isFollowing, follow } = useFollowing(shop)
  const track = (button: string) => shop.track('shophome_button', { button })
  const { merchantId, chatId } = info

  const openInfo = () => {
    // Without a merchantId no address can be built, so the tap does nothing and isn't tracked
    // either.
    if (!merchantId) return
    track('Info')
    void actionDeepLinkZorvo(`${Domain.WEB_URL()}shop/${segment(merchantId)}/thong-tin-shop`)
  }
  const chat = () => {
    // The chat needs both ids. A shop that lacks one still shows the button, but a tap on it has
    // no effect.
    if (!merchantId || !chatId) return
    track('Chat')
    void actionChatWithShop(chatId, merchantId)
  }
  return (
    <Row info={info} onTap={() => handOver(openInfo)} hasStatus>
      <BouncingButton
        label="Chat với Shop"
        scaleFactor={0.9}
        className="relative"
        onPressed={() => handOver(chat)}
      >
        <Square>
          <ChatSign />
        </Square>
      </BouncingButton>
      <BouncingButton
        label="Theo dõi Shop"
        aria-pressed={isFollowing}
        scaleFactor={0.9}
        className="relative"
        onPressed={follow}
      >
        <Square>
          <Heart isFull={isFollowing} />
        </Square>
      </BouncingButton>
    </Row>
  )
}

interface RowProps {
  info: ShopInfo
  /**
   * Left out while there is only kept info: the row then has no button of its own.
   */
  onTap?: () => void
  /** Shows whether the shop is online. */
  hasStatus?: boolean
  /** The buttons. */
  children: ReactNode
}

/**
 * The info button covers the whole row, and the text above it lets taps through with
 * pointer-events-none. Buttons passed as children have to be positioned, as those in Profile are
 * with "relative": only then do they lie above the info button, which comes earlier in the row.
 * Unpositioned ones would lie below it and lose their taps.
 */
const Row = ({ info, onTap, hasStatus = false, children }: RowProps) => (
  <div className="relative flex h-84 items-center gap-8 px-16">
    {onTap && (
      // Below the other buttons: a tap on one of those is theirs alone.
      <button
        type="button"
        aria-label={`Thông tin ${info.name}`}
        className="absolute inset-0 active:bg-black/5"
        onClick={onTap}
      />
    )}
    <div className="pointer-events-none relative flex min-w-0 grow items-center gap-8">
      <Logo info={info} hasStatus={hasStatus} />
      <div className="min-w-0 grow">
        <div className="flex items-center gap-4">
          <span className="truncate text-14 font-bold text-body">{info.name}</span>
          <Kind {...info} />
          <Icon name="chevronDown" className="size-12 -rotate-90 text-muted" />
        </div>
        <div className="mt-4 flex items-center gap-8 text-11 whitespace-nowrap text-body">
          <Rating rating={info.rating} />
          <span className="h-16 w-1 shrink-0 bg-[#dadada]" />
          <span className="truncate">
            {info.followers === 0 ? 'Chưa có theo dõi' : `${shortCount(info.followers)} người theo dõi`}
          </span>
        </div>
      </div>
    </div>
    {children}
  </div>
)

/**
 * The fallback picture also replaces an empty logo address, which ?? would let through. With
 * hasStatus set, whatever isn't "online" is shown and read out as offline.
 */
const Logo = ({ info, hasStatus }: { info: ShopInfo; hasStatus: boolean }) => (
  <div className="relative size-52 shrink-0">
    <ImageEx
      url={info.logo || 'assets/shop_home/default_avatar.png'}
      packageName="event"
      fit="cover"
      className="size-52 rounded-full bg-surface"
    />
    {hasStatus && (
      <span
        role="img"
        aria-label={info.onlineStatus === 'online' ? 'Đang online' : 'Đang offline'}
        className={`absolute right-0 bottom-0 size-12 rounded-full border-2 border-white ${info.onlineStatus === 'online' ? 'bg-success' : 'bg-[#c7cee6]'}`}
      />
    )}
  </div>
)

/** What kind of shop it is, as a picture; most have none. */
function Kind({ type, level, isDevaRore }: ShopInfo) {
  // Levels 3 to 5 have the pictures 1 to 3, so level 4 gives "shop_uy_tin_lv2". Levels outside
  // that range have none.
  const trusted = level >= 3 && level <= 5 ? `shop_uy_tin_lv${level - 2}` : undefined
  // At most one picture is shown: type 2 comes before isDevaRore, and that before the level. A
  // shop of type 2 with level 5 therefore shows "ic_korvel".
  const picture = type === 2 ? 'ic_korvel' : isDevaRore ? 'deva_rore' : trusted
  return (
    picture && (
      <ImageEx url={`assets/shop_home/${picture}.png`} packageName="event" className="h-12 w-auto shrink-0" />
    )
  )
}

/**
 * A rating of 0 means that there is none yet. Others get one decimal, which is dropped when it is
 * zero, and a comma: 4.56 becomes "4,6/5", while 4.96 is rounded to "5.0" and shown as "5/5".
 */
function Rating({ rating }: { rating: number }) {
  if (rating === 0) return 'Chưa có đánh giá'
  return (
    <span className="flex items-center gap-2">
      <svg viewBox="0 0 24 24" className="size-12 text-[#ffc600]" fill="currentColor" aria-hidden="true">
        <path d="M12 1.500l3.200 6.900 7.300.9-5.400 5.100 1.400 7.400L12 18.200l-6.500 3.600 1.400-7.400L1.500 9.300l7.300-.9z" />
      </svg>
      {`${rating.toFixed(1).replace('.0', '').replace('.', ',')}/5`}
    </span>
  )
}

const Square = ({ children }: { children: ReactNode }) => (
  <span className="flex size-32 items-center justify-center rounded-4 bg-line text-body">{children}</span>
)

/**
 * The dots in the bubble are strokes only 0.1 long. The round line caps widen them into dots;
 * without strokeLinecap they would shrink to thin slivers.
 */
const ChatSign = () => (
  <svg
    viewBox="0 0 24 24"
    className="size-16"
    fill="none"
    stroke="currentColor"
    strokeWidth="2.500"
    aria-hidden="true"
  >
    <path
      d="M3 4h18v13h-9l-5 4v-4H3zM8 10.500h.1M12 10.500h.1M16 10.500h.1"
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </svg>
)

/**
 * Both states share one outline. Following fills it and lays a white tick over it, so that the
 * state can be told by more than its colour.
 */
const Heart = ({ isFull = false }: { isFull?: boolean }) => (
  <svg viewBox="0 0 24 24" className={`size-16 ${isFull ? 'text-brand' : ''}`} aria-hidden="true">
    <path
      d="M12 21C5 15.500 2 12 2 8a5.500 5.500 0 0 1 10-3.200A5.500 5.500 0 0 1 22 8c0 4-3 7.500-10 13z"
      fill={isFull ? 'currentColor' : 'none'}
      stroke="currentColor"
      strokeWidth="2.500"
    />
    {isFull && <path d="M8 11l3 3 5-5.500" fill="none" stroke="white" strokeWidth="2.500" />}
  </svg>
)

/**
 * Repeats the height, padding, logo size and two squares of Row, so that little moves when the
 * real one takes its place.
 */
const ComingProfile = () => (
  <div className="flex h-84 items-center gap-8 px-16">
    <ShimmerContainer {...shades} className="size-52 shrink-0 rounded-full" />
    <div className="grow">
      <ShimmerContainer {...shades} className="h-16 rounded-4" />
      <ShimmerContainer {...shades} className="mt-8 h-12 rounded-4" />
    </div>
    <ShimmerContainer {...shades} className="size-32 rounded-4" />
    <ShimmerContainer {...shades} className="size-32 rounded-4" />
  </div>
)

/**
 * May stand below the components that use it, because they read it only when they render, after
 * the whole module has been evaluated.
 */
const shades = { color: 'var(--color-line-strong)', highlightColor: 'var(--color-line)' }
