/*
 * Draws the current notification as a message with a bell, beside a small button that closes it.
 * What to show, and when, comes from the bubbles; the side comes from the place. A tap asks the
 * bloc for a link to follow, while a drag begins and ends in the bloc but moves the same place
 * that the button uses.
 */
import { useRef } from 'react'
import { Switcher } from '@/common/ui/kit/switcher'
import { Icon } from '@/common/ui/media/icon'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { useProvided } from '@/platform/state/provide'
import { useBloc } from '@/platform/state/use-bloc'
import { AssistantBloc } from './assistant-bloc'
import type { AssistantNotification } from './assistant-entity'
import { AssistantRemainingTime } from './assistant-remaining-time'
import { softGlow } from './soft-glow'
import { usePan } from './use-pan'

/** What the assistant says by itself. A finger that drags it away gets hold of the button. */
export function AssistantNotificationItem({ maxWidth }: { maxWidth: number }) {
  const bloc = useProvided(AssistantBloc)
  const { place, bubbles } = bloc
  const { isShown, notification, round, lag } = useBloc(bubbles)
  const isRight = useBloc(place.position) === 'right'
  const bubble = useRef<HTMLDivElement>(null)
  // Kept from the finger's touch until the drag starts; a ref, as nothing drawn depends on it.
  const distance = useRef(0)
  usePan(bubble, {
    onDown: (x) => {
      // With the button at 320 and the finger at 300 this is 65.
      distance.current = place.x.place + 45 - x
    },
    onStart: () => bloc.onNotificationPanStart(distance.current),
    onMove: (moved) => place.onButtonPanUpdate(moved),
    onEnd: (speed) => bloc.onNotificationPanEnd(speed),
  })
  const press = () => {
    const link = bloc.onNotificationPressed()
    // Without a link there is nowhere to go, and the tap ends with what the bloc has done.
    if (link) void goToUrl(link)
  }
  // Here distance is the parameter, not the ref above. Hidden on the right, 80 moves the message
  // 80px out to the right and -16 moves the bell 16px inwards; on the left both are mirrored.
  const away = (distance: number) => `translateX(${isShown ? 0 : isRight ? distance : -distance}px)`
  // The lag shifts the bubble against the row that carries it. A new round has a new key and so a
  // fresh Switcher, while within a round only the message's key changes. Hiding keeps the
  // notification in the state, so the text is still there while it fades.
  return (
    <div
      ref={bubble}
      className={`absolute bottom-0 touch-pinch-zoom transition-[opacity,visibility] duration-250 ease-in-out ${isRight ? '-right-64' : 'left-10'} ${isShown ? 'pointer-events-auto' : 'invisible opacity-0'}`}
      style={{ transform: `translateX(${lag}px)` }}
    >
      {notification && (
        <button type="button" onClick={press} className="relative block">
          <span className={moving} style={{ transform: away(80) }}>
            <Switcher key={round}>
              <Message key={keyOf(notification)} {...{ notification, isShown, isRight, maxWidth }} />
            </Switcher>
          </span>
          <span
            className={`absolute bottom-0 flex size-48 items-center justify-center rounded-full bg-white ${softGlow} ${moving} ${isRight ? 'right-0' : 'left-0'}`}
            style={{ transform: `${away(-16)} scale(${isShown ? 1 : 1.2})` }}
          >
            <Bell />
          </span>
        </button>
      )}
      <button
        type="button"
        aria-label="Đóng thông báo"
        onClick={() => bubbles.onCloseCurrentNotification()}
        className={`absolute -top-16 p-4 pt-12 ${isRight ? '-right-12 pr-12' : '-left-12 pl-12'}`}
      >
        <span className="flex size-16 items-center justify-center rounded-full bg-black text-white">
          <Icon name="close" className="size-12" />
        </span>
      </button>
    </div>
  )
}

/**
 * A transform has no effect on an inline span, hence the block.
 */
const moving = 'block transition-transform duration-250 ease-in-out'

/**
 * Leaves out the remaining time: the same message fetched again with less time left keeps its
 * element.
 */
const keyOf = ({ message, deeplink }: AssistantNotification) => `${message} ${deeplink}`

interface MessageProps {
  notification: AssistantNotification
  isShown: boolean
  isRight: boolean
  maxWidth: number
}

/**
 * The padding of 56 on the bell's side leaves room for its 48 and a gap of 8. Only the text
 * shrinks when the width runs out; the icon keeps its size and goes to the end away from the bell.
 */
const Message = ({ notification, isShown, isRight, maxWidth }: MessageProps) => (
  <span
    className={`flex h-48 w-max items-center rounded-24 bg-ink text-14 font-bold text-white ${isRight ? 'pr-56 pl-8' : 'pr-8 pl-56'}`}
    style={{ maxWidth }}
  >
    <span className="min-w-0 truncate">{notification.message}</span>
    <AssistantRemainingTime item={notification} isShown={isShown} />
    <span className={`shrink-0 ${isRight ? 'order-first mr-8' : 'ml-8'}`}>
      <GroceryPicture url={notification.icon} width={36} height={36} fit="cover" className="rounded-full" />
    </span>
  </span>
)

const Bell = () => (
  <svg
    viewBox="0 0 24 24"
    className="size-24 text-ink"
    fill="none"
    stroke="currentColor"
    strokeWidth="1.5"
    strokeLinecap="round"
    strokeLinejoin="round"
    aria-hidden="true"
  >
    <path d="M6 10a6 6 0 0 1 12 0c0 5 2 6.5 2 6.5H4S6 15 6 10ZM10 20a2.2 2.2 0 0 0 4 0" />
  </svg>
)
