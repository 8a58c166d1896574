import {
  type CSSProperties,
  createContext,
  isValidElement,
  type Key,
  type ReactNode,
  use,
  useMemo,
  useRef,
  useState,
} from 'react'
import { tolmiTracking } from '@/common/tracking/digital-goods/tolmi-tracking'
import { NetworkAware } from '@/platform/device/network-aware'
import { hideKeyboard } from '@/platform/navigation/use-route'
import { useBloc, useBlocListener } from '@/platform/state/use-bloc'
import { after } from '@/platform/time/timer'
import { useKeyboardInset } from '../popup/use-keyboard-inset'
import { ScrollController } from '../scroll/scroll-controller'
import { decelerate } from '../scroll/tween'
import { useStyleVariables } from '../scroll/use-style-variables'
import { BannerFold } from './banner-fold'
import { FadingAppBar, fadingGradient } from './fading-app-bar'
import { FoldingTabs } from './folding-tabs'
import { TabBar } from './tab-bar'
import { useTabs } from './use-tabs'

/** What may differ from tab to tab. */
type Slot<T> = T | ((tabIndex: number) => T)

interface BannerPageProps {
  title?: Slot<ReactNode>
  leading?: ReactNode
  actions?: Slot<readonly ReactNode[]>
  /** The CSS background of the round ground behind the leading view and each action. */
  actionBackground?: string
  /** A CSS colour behind the app bar and the content. */
  appBarBackgroundColor?: string
  /** Stands still below the app bar while the content scrolls over it. */
  banner?: Slot<ReactNode>
  /** Lies under everything. */
  bannerBackground?: ReactNode
  /** The page, where there are no tabs. It brings its own scroller, unless there is a banner. */
  children?: ReactNode
  /** The labels of the tabs; without them their pages have no bar. */
  tabs?: readonly ReactNode[] | undefined
  /** One page for each tab, without a scroller of its own. */
  pages?: Slot<readonly ReactNode[]>
  /** The tab to show first, and to go to when it changes. */
  tabIndex?: number
  /** A CSS colour behind the body or the pages. */
  tabViewBackground?: string
  /** The tabs share the width instead of scrolling sideways. */
  isExpanded?: boolean
  centerTitle?: boolean
  isLeftTitle?: boolean
  /** Keeps the app bar red, however far the page is scrolled. */
  bypassOpacityCheck?: boolean
}

/**
 * The frame of the digital goods' pages: an app bar that turns red as the content is scrolled over a banner, and tabs
 * that stay below it and keep their scroll places.
 */
export function BannerPage({
  title,
  leading,
  actions,
  actionBackground,
  appBarBackgroundColor,
  banner,
  bannerBackground,
  children,
  tabs: labels,
  pages,
  tabIndex = 0,
  tabViewBackground,
  isExpanded = false,
  centerTitle,
  isLeftTitle,
  bypassOpacityCheck = false,
}: BannerPageProps) {
  const keys = (drawn(pages, tabIndex) ?? [undefined]).map(keyOf)
  const tabs = useTabs(keys.length, tabIndex, keys)
  const { index } = useBloc(tabs)
  const [scroll] = useState(() => new ScrollController())
  const [fold] = useState(() => new BannerFold(scroll))
  const frame = useMemo(() => frameOf(scroll, fold), [scroll, fold])
  const hasBanner = banner !== undefined
  const page = useRef<HTMLDivElement>(null)
  useKeyboardInset(page)
  const fading = { fold, isRed: bypassOpacityCheck }

  useBlocListener(tabs, ({ isChanging }) => {
    if (!isChanging) return
    hideKeyboard()
    tolmiTracking.countActionPage++
  })

  return (
    <FrameContext value={frame}>
      <div ref={page} className="relative flex size-full flex-col overflow-clip pb-(--keyboard)">
        <div className="absolute inset-0">{bannerBackground}</div>
        <Fading {...fading} className="relative">
          <FadingAppBar
            title={drawn(title, index)}
            leading={leading}
            actions={drawn(actions, index)}
            actionBackground={actionBackground}
            decoration={appBarBackgroundColor}
            centerTitle={centerTitle}
            isLeftTitle={isLeftTitle}
          />
        </Fading>
        <div className="relative min-h-0 grow" style={{ background: appBarBackgroundColor }}>
          {hasBanner && <RedGround {...fading} />}
          {hasBanner || pages ? (
            <FoldingTabs
              tabs={tabs}
              keys={keys}
              scroll={scroll}
              isSwipeable={false}
              unfolds
              header={
                hasBanner && (
                  <div ref={fold.attach} className="sticky top-0">
                    {drawn(banner, index)}
                    <RedGround {...fading} />
                  </div>
                )
              }
              bar={
                labels && (
                  <TabBar
                    controller={tabs}
                    isScrollable={!isExpanded}
                    className="h-48 border-line border-b bg-white"
                    tabClassName="px-16 text-14 text-body aria-selected:font-bold aria-selected:text-brand"
                    indicator={<div className="absolute inset-x-0 bottom-0 h-2 bg-[#d0021b]" />}
                  >
                    {labels}
                  </TabBar>
                )
              }
            >
              {(drawn(pages, index) ?? [children]).map((page, at) => (
                <div key={keys[at]} className="flex grow flex-col" style={{ background: tabViewBackground }}>
                  {page}
                </div>
              ))}
            </FoldingTabs>
          ) : (
            <div className="size-full bg-[#f2f2f2]">{children}</div>
          )}
        </div>
        <NetworkAware actionLabel="Cài đặt" />
      </div>
    </FrameContext>
  )
}

/** Moves the nearest frame around a view; nothing outside of one. */
export function useBannerPage(): Frame | undefined {
  return use(FrameContext)
}

type Frame = ReturnType<typeof frameOf>

const FrameContext = createContext<Frame | undefined>(undefined)

function frameOf(scroll: ScrollController, fold: BannerFold) {
  const slow = { duration: 800, easing: decelerate }
  return {
    scrollToBanner: () => fold.scrollToBanner(),
    scrollToTop: () => fold.scrollToTop(),
    /** After a delay, in milliseconds. */
    scrollToBottom(delay: number) {
      after(delay, () => void scroll.animateTo(scroll.maxOffset, slow))
    },
    /** Brings a view of the page right below the tabs, after a delay in milliseconds. */
    scrollToPart(view: Element | null, delay: number) {
      after(delay, () => {
        if (!view || !scroll.current) return
        const pinned = Number.parseFloat(getComputedStyle(view).getPropertyValue('--pinned')) || 0
        const way = view.getBoundingClientRect().top - scroll.current.getBoundingClientRect().top - pinned
        void scroll.animateTo(scroll.offset + way, slow)
      })
    },
  }
}

/** A page belongs to its tab by its own key, or else by its place. */
const keyOf = (page: ReactNode, place: number): Key =>
  isValidElement(page) && page.key !== null ? page.key : place

const drawn = <T,>(slot: Slot<T> | undefined, tabIndex: number) =>
  slot instanceof Function ? slot(tabIndex) : slot

interface FadingProps {
  fold: BannerFold
  /** Whatever the banner does. */
  isRed: boolean
  className: string
  style?: CSSProperties
  children?: ReactNode
}

/** Knows by its style variable `--opacity` how far the banner is covered. */
function Fading({ fold, isRed, ...props }: FadingProps) {
  const element = useRef<HTMLDivElement>(null)
  useStyleVariables(element, fold.changed, () => ({ '--opacity': isRed ? 1 : fold.opacity }))
  return <div ref={element} {...props} />
}

const RedGround = (props: Pick<FadingProps, 'fold' | 'isRed'>) => (
  <Fading
    {...props}
    className="pointer-events-none absolute inset-0 opacity-(--opacity)"
    style={{ background: fadingGradient }}
  />
)
