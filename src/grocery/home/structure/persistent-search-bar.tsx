/*
 * Draws the row with the search field, the QR code and the profile, and places it by two flags of
 * the home's state. Whether it is pinned decides between scrolling with the blocks and sticking;
 * whether it is shown decides if it sticks below the app bar or behind it. The place changes at
 * once through CSS classes, and useSlide then animates from the old place to the new one.
 */
import { type RefObject, useLayoutEffect, useRef } from 'react'
import { later } from '@/common/ui/frame/later'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { openPage } from '@/grocery/base/grocery-pages'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { trackClick } from '@/grocery/base/tracking/product-events'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { useProvided } from '@/platform/state/provide'
import { useBloc } from '@/platform/state/use-bloc'
import type { Config } from '../config'
import { HomeBloc } from '../home-bloc'
import type { HomeScroll } from './home-scroll'
import { Profile } from './profile'
import { CollapsedThemePicture } from './theme-pictures'

interface PersistentSearchBarProps {
  config: Config
  scroll: HomeScroll
  /** The picture that the guide to the buyer's QR code points at. */
  qrCode: RefObject<HTMLButtonElement | null>
}

/**
 * Scrolls with the blocks near the top. Further down it comes out from under the app bar when the buyer turns back, and
 * goes there again.
 */
export function PersistentSearchBar({ config, scroll, qrCode }: PersistentSearchBarProps) {
  const home = useProvided(HomeBloc)
  const { theme, avatar, rankIcon, isSearchBarShown, isSearchBarPinned, isPrompted } = useBloc(home, {
    select: ({ theme, avatar, rankIcon, isSearchBarShown, isSearchBarPinned, prompt }) => ({
      ...{ theme, avatar, rankIcon, isSearchBarShown, isSearchBarPinned, isPrompted: prompt !== undefined },
    }),
  })
  const bar = useRef<HTMLDivElement>(null)
  useSlide(bar, scroll, { isShown: isSearchBarShown, isPinned: isSearchBarPinned })
  // With --app-bar at 79px, a shown bar sticks at 79px and a hidden one at 31px. There its 48px
  // end exactly at the app bar's lower edge, and the app bar's higher z-index covers it.
  const place = !isSearchBarPinned
    ? 'relative'
    : isSearchBarShown
      ? 'sticky top-(--app-bar)'
      : 'sticky top-[calc(var(--app-bar)-48px)]'
  // With a theme, the bar needs a background of its own only while pinned, when blocks pass below
  // it; otherwise the home's background shows through. The picture is moved up by --app-bar so
  // that, in the shown place, it lines up with the one behind the page.
  return (
    <div ref={bar} className={`z-2 flex h-48 shrink-0 items-start px-12 ${place}`}>
      {theme ? (
        isSearchBarPinned && (
          <div className="absolute inset-0 overflow-hidden bg-[#147309]">
            <div className="absolute inset-x-0 -top-(--app-bar)">
              <CollapsedThemePicture theme={theme} />
            </div>
          </div>
        )
      ) : (
        <div className="absolute inset-0 bg-[#147309]" />
      )}
      <div className="relative flex h-40 w-full items-center">
        {isPrompted && <HomeSuggestTooltips />}
        <SearchField pinHeader={config.pinHeader} picture={theme?.searchBarTheme.trailingImage} />
        <QRCodeIcon link={config.affiliateTooltip.deepLink} ref={qrCode} />
        <Profile avatar={avatar} rankIcon={rankIcon} />
      </div>
    </div>
  )
}

const HomeSuggestTooltips = later(
  async () => (await import('../popups/home-suggest-tooltips')).HomeSuggestTooltips,
)

/** Lets a pinned bar slide to where its new state has put it. A turn on the way goes on from there. */
function useSlide(
  bar: RefObject<HTMLElement | null>,
  scroll: HomeScroll,
  state: { isShown: boolean; isPinned: boolean },
): void {
  // Starts with the first state, so the first run finds no difference and nothing slides on mount.
  const last = useRef(state)
  const { isShown, isPinned } = state
  // A layout effect starts the animation before the browser paints. Later, the bar would flash at
  // its new place for a frame.
  useLayoutEffect(() => {
    const before = last.current
    // Stored before the early return, so that changes that don't slide still count as the last
    // state.
    last.current = { isShown, isPinned }
    // Slides only between shown and hidden while the bar stays pinned. Pinning and unpinning must
    // not move it visibly.
    if (!isPinned || !before.isPinned || before.isShown === isShown) return
    // The bar already stands at its new place, so the shift leads back to the old one. With an
    // offset of 48, a bar moved from 31px to 79px starts at -48px, which is 31px again.
    const way = isShown ? -scroll.searchBarOffset : scroll.searchBarOffset
    // Adding lets a turn halfway go on without a jump. Halfway in, the bar is seen at 79 - 24 =
    // 55px; hiding puts it at 31px with a new shift of +48px, and together with the running -24px
    // that is 55px again.
    bar.current?.animate([{ transform: `translateY(${way}px)` }, { transform: 'none' }], {
      duration: 250,
      composite: 'add',
    })
  }, [bar, scroll, isShown, isPinned])
}

interface SearchFieldProps {
  /** What the search page suggests. */
  pinHeader: string
  /** The season's, at the field's end. */
  picture: string | undefined
}

const SearchField = ({ pinHeader, picture }: SearchFieldProps) => (
  <button
    type="button"
    data-testid="home_search_app_bar_label"
    onClick={() => void openPage('ogSearch', { pinHeader })}
    className={`mr-12 flex h-40 min-w-0 grow items-center rounded-4 bg-surface pl-12 text-left text-muted ${picture ? '' : 'pr-8'}`}
  >
    <ZVResourceImage image="icon24_search" width={24} height={24} iconColor="currentColor" />
    <span className="ml-12 min-w-0 grow truncate">Tìm sản phẩm</span>
    {picture && <GroceryPicture url={picture} placeholder={null} height={38} className="shrink-0" />}
  </button>
)

/** Opens the code with which the buyer invites friends. */
function QRCodeIcon({ link, ref }: { link: string; ref: RefObject<HTMLButtonElement | null> }) {
  const open = () => {
    void goToUrl(link)
    trackClick({ clickType: 'click_qr_icon', button: 'qr_icon' })
  }
  // Without a link there is no button, the ref stays null and the guide to the QR code ends
  // without showing anything.
  return (
    link && (
      <button
        ref={ref}
        type="button"
        aria-label="Mã QR của tôi"
        onClick={open}
        className="mr-12 shrink-0 text-white"
      >
        <ZVResourceImage image="icon16_qrcode" width={28} height={28} iconColor="currentColor" />
      </button>
    )
  )
}
