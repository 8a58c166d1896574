/*
 * Creates the assistant's bloc, has it fetch again on login, logout and the other signals of the
 * home, and draws the assistant when the answer says to show it. A measuring layer fills the home
 * and passes its size to the bloc's place, and nothing is drawn before that has given a width.
 * From then on the place's x and y move the drawn parts, while the menu and the bubbles read the
 * same bloc through Provide.
 */
import { type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { isShowing, voucherSuggestion } from '@/grocery/base/payment-bar/voucher-suggestion-cubit'
import { Provide } from '@/platform/state/provide'
import { useBloc, useBlocListener, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { AssistantBloc } from './assistant-bloc'
import { AssistantButton } from './assistant-button'
import type { AssistantEntity } from './assistant-entity'
import { AssistantMenu } from './assistant-menu'
import { AssistantNotificationItem } from './assistant-notification-item'
import type { AssistantPlace } from './assistant-place'
import { homeMoments } from './home-moments'
import { useMotion } from './use-motion'

/** Floats above the home, wherever the buyer puts it, and leads to what waits for them. */
export function AssistantBubble({ isLiveStreamShowing }: { isLiveStreamShowing: boolean }) {
  const bloc = useOwnBloc(() => new AssistantBloc())
  const layer = useRef<HTMLDivElement>(null)
  const width = useScreen(layer, bloc.place)
  const { assistant, isMenuOpen } = useBloc(bloc)

  useEffect(() => bloc.fetchAssistant(), [bloc])
  // Has no dependency list, so the bloc's plain field is brought up to date after each render.
  useEffect(() => {
    bloc.isLiveStreamShowing = isLiveStreamShowing
  })
  useSignal(pubSub.syncDataAfterLoggedIn, bloc.fetchAssistant)
  useSignal(pubSub.syncDataAfterLogout, bloc.fetchAssistant)
  useSignal(pubSub.luckyMoneyPopupClosed, bloc.fetchAssistant)
  useSignal(pubSub.homeFocusGained, bloc.fetchAssistant)
  useSignal(pubSub.homeFocusLost, () => bloc.leave())
  useSignal(homeMoments, (moment) => {
    if (moment === 'reloaded') bloc.fetchAssistant()
    else if (moment === 'scrollStarted') bloc.place.onStartScroll()
    else bloc.place.onEndScroll()
  })

  return (
    <div
      ref={layer}
      // The open menu lies above all that the home draws, the season's pictures included.
      className={`pointer-events-none absolute inset-0 contain-strict pt-[env(safe-area-inset-top)] pb-[env(safe-area-inset-bottom)] ${isMenuOpen ? 'z-5' : ''}`}
    >
      {width > 0 && assistant?.isShow && (
        <Provide blocs={[bloc]}>
          <Assistant {...{ bloc, assistant, width }} />
        </Provide>
      )}
    </div>
  )
}

interface AssistantProps {
  bloc: AssistantBloc
  assistant: AssistantEntity
  width: number
}

function Assistant({ bloc, assistant, width }: AssistantProps) {
  const { x, y } = bloc.place
  // The column carries everything up and down, the row only the button and its bubble sideways.
  // The menu stays outside the row, so a drag across doesn't shift it.
  const column = useRef<HTMLDivElement>(null)
  const row = useRef<HTMLDivElement>(null)
  useMotion(column, y, (place) => ({ transform: `translateY(${-place}px)` }))
  useMotion(row, x, (place) => ({ transform: `translateX(${place}px)` }))
  return (
    <div ref={column} className="absolute inset-x-0 bottom-0 will-change-transform">
      <AssistantMenu items={assistant.items} width={width} />
      <div ref={row} className="absolute bottom-0 left-0 will-change-transform">
        {assistant.items.length > 0 && <AssistantButton assistant={assistant} />}
        <AssistantNotificationItem maxWidth={width - 32} />
      </div>
    </div>
  )
}

/** Tells the assistant's place of the screen that it has, and answers its width. */
function useScreen(layer: RefObject<HTMLElement | null>, place: AssistantPlace): number {
  const [width, setWidth] = useState(0)
  // A ref, so that the observer reads the latest value without being set up anew.
  const isRaised = useRef(isShowing(voucherSuggestion.state))
  useLayoutEffect(() => {
    if (!layer.current) return
    const observer = new ResizeObserver(([entry]) => {
      if (!entry) return
      // The content rect leaves out the padding. A layer 800 high with paddings of 20 and 10 gives
      // top 20 and bottom 790, and adding the lower padding makes 800 again.
      const { width, height, top, bottom } = entry.contentRect
      // An empty measurement, as of a layer that isn't laid out, leaves the last good one in
      // force.
      if (width <= 0 || height <= 0) return
      const { paddingBottom } = getComputedStyle(entry.target)
      const safe = { top, bottom: Number.parseFloat(paddingBottom) }
      place.setScreen({ width, height: bottom + safe.bottom, ...safe }, isRaised.current ? voucherHeight : 0)
      setWidth(width)
    })
    observer.observe(layer.current)
    return () => observer.disconnect()
  }, [layer, place])
  // The payment bar is higher while it suggests a voucher.
  useBlocListener(voucherSuggestion, (state) => {
    // The state can change without the voucher appearing or going; a second shift by the same 40
    // would then add up.
    if (isShowing(state) === isRaised.current) return
    isRaised.current = isShowing(state)
    place.animateVerticalByOffset(isRaised.current ? voucherHeight : -voucherHeight)
  })
  return width
}

const voucherHeight = 40
