/*
 * Draws the menu of the assistant: a glow, a dark disc, the items and a button to close it, all
 * mirrored to the side on which the assistant rests. The parts stay mounted while closed and move
 * by CSS between a closed and an open form, so both directions are animated. Whether it is open
 * comes from the bloc and the side from its place; a press on an item goes back to the bloc and
 * then on to the link.
 */
import { useMemo } from 'react'
import { openPage } from '@/grocery/base/grocery-pages'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { LiteHtml } from '@/grocery/base/ui/lite-html'
import { useProvided } from '@/platform/state/provide'
import { useBloc } from '@/platform/state/use-bloc'
import { AssistantBloc, menuHeight } from './assistant-bloc'
import type { AssistantItemEntity } from './assistant-entity'
import type { AssistantPosition } from './assistant-place'
import { AssistantRemainingTime } from './assistant-remaining-time'
import { menuRadius } from './menu-radius'
import { softGlow } from './soft-glow'

interface AssistantMenuProps {
  items: readonly AssistantItemEntity[]
  /** Of the screen. */
  width: number
}

/** Unfolds above the button, on a dark disc that grows out of it. */
export function AssistantMenu({ items, width }: AssistantMenuProps) {
  const bloc = useProvided(AssistantBloc)
  const isOpen = useBloc(bloc, { select: (state) => state.isMenuOpen })
  const side = useBloc(bloc.place.position)
  // Both discs take their size from this radius, and the items take it as the greatest width of
  // their text.
  const radius = useMemo(() => menuRadius(items, width), [items, width])
  const look = { isOpen, side }
  // The dark disc's centre ends at half the menu's height, so it spreads evenly above and below.
  const middle = menuHeight(items.length) / 2
  // The closing layer reaches a screen's height below and above the column's lower edge, since the
  // column itself may stand anywhere on the screen. With three items the heights are 56 · 3 - 4 =
  // 164, then 108 and 52: the first is on top, and the last stays clear of the closing button,
  // which is 36 high.
  return (
    <>
      {/* Everything beside the menu closes it. */}
      {isOpen && (
        <div
          className="pointer-events-auto absolute inset-x-0 -bottom-[100vh] h-[200vh]"
          onPointerDown={(event) => event.currentTarget.setPointerCapture(event.pointerId)}
          onClick={() => bloc.closeMenu()}
          aria-hidden="true"
        />
      )}
      {items.length > 0 && (
        <>
          <Disc
            {...look}
            className="bg-[radial-gradient(closest-side,#1c8717,transparent)]"
            from={{ radius: 1.5 * width, inset: -width / 2, height: width / 6 - 78 }}
            to={{
              radius: (4 * radius) / 3,
              inset: 76 - radius / 3 - Math.max(16, radius / 15),
              height: 28 * items.length - radius / 3 + Math.max(24, radius / 10),
            }}
          />
          <Disc
            {...look}
            className="bg-ink/89"
            from={{ radius: 24, inset: 76, height: 24 }}
            to={{ radius, inset: 76, height: middle }}
          />
          <ul>
            {items.map((item, place) => (
              <AssistantItem
                // biome-ignore lint/suspicious/noArrayIndexKey: entries are known by their place
                key={place}
                {...look}
                item={item}
                height={56 * (items.length - place) - 4}
                maxWidth={radius}
              />
            ))}
          </ul>
        </>
      )}
      <button
        type="button"
        onClick={() => bloc.closeMenu()}
        className={`pointer-events-auto absolute bottom-0 h-36 w-90 rounded-24 bg-white text-12 font-bold ${softGlow} ${side === 'right' ? 'right-16' : 'left-16'} ${fading(isOpen)}`}
      >
        Đóng
      </button>
    </>
  )
}

/**
 * Visibility is part of the transition, so what closes stays visible until it has faded, and then
 * takes no more taps or focus.
 */
const fading = (isShown: boolean) =>
  `transition-[opacity,transform,visibility] duration-250 ease-in-out ${isShown ? '' : 'invisible opacity-0'}`

interface Circle {
  radius: number
  /** Of its centre, from the screen's edge on the assistant's side and from the button's lower edge. */
  inset: number
  /**
   * May be negative, for a centre below the button's lower edge.
   */
  height: number
}

interface DiscProps {
  isOpen: boolean
  side: AssistantPosition
  /**
   * The look while closed; it only feeds the transform, never the box.
   */
  from: Circle
  to: Circle
  className: string
}

/** Is as large as in the end from the start, and only drawn in another size: the browser needn't paint it anew. */
function Disc({ isOpen, side, from, to, className }: DiscProps) {
  // An inset grows away from the edge, which is leftwards on the right side, hence the sign. From
  // -200 to -20 on the right, the disc starts 180px further right.
  const across = (to.inset - from.inset) * (side === 'right' ? 1 : -1)
  // Scales about the centre, and the shift stands first so that it isn't scaled along. For a
  // radius of 24 that grows to 240 the scale is 0.1. The final radius must not be 0, as it
  // divides.
  const start = `translate(${across}px, ${to.height - from.height}px) scale(${from.radius / to.radius})`
  return (
    <div
      className={`absolute rounded-full ${className} ${fading(isOpen)}`}
      style={{
        width: 2 * to.radius,
        height: 2 * to.radius,
        bottom: to.height - to.radius,
        [side]: to.inset - to.radius,
        transform: isOpen ? 'none' : start,
      }}
    />
  )
}

interface AssistantItemProps {
  item: AssistantItemEntity
  isOpen: boolean
  side: AssistantPosition
  /** Above the button's lower edge. */
  height: number
  /**
   * Limits the text alone; the icon comes on top of it.
   */
  maxWidth: number
}

function AssistantItem({ item, isOpen, side, height, maxWidth }: AssistantItemProps) {
  const bloc = useProvided(AssistantBloc)
  const { primaryMessage, secondaryMessage, icon, notificationCount } = item
  // At 40 the picture fills the white circle, at 24 it leaves a rim.
  const iconSize = largeIcons.includes(item.type) ? 40 : 24
  const press = () => {
    const { type, deeplink } = item
    // The game lies above the open menu.
    if (type === 'qelt_35') return void openPage('QeltWebViewPage', { deeplink })
    bloc.onAssistantItemPressed(item)
    void goToUrl(deeplink)
  }
  const isRight = side === 'right'
  // Closed, the items all lie on each other at the lower edge, with their text pushed 80px towards
  // the side; opening lifts each to its own height. The row is reversed on the left, so the icon
  // is next to the screen's edge on both sides.
  return (
    <li
      className={`absolute bottom-0 ${isRight ? 'right-16' : 'left-16'} ${fading(isOpen)}`}
      style={{ transform: isOpen ? `translateY(${-height}px)` : 'none' }}
    >
      <button
        type="button"
        onClick={press}
        className={`pointer-events-auto flex h-40 items-center gap-8 text-14 leading-18 text-white ${isRight ? '' : 'flex-row-reverse'}`}
      >
        <span
          className={`flex flex-col gap-2 transition-transform duration-250 ease-in-out ${isRight ? 'items-end text-end' : 'items-start text-start'}`}
          style={{ maxWidth, transform: isOpen ? 'none' : `translateX(${isRight ? 80 : -80}px)` }}
        >
          {primaryMessage !== '' && <LiteHtml html={primaryMessage} className="max-w-full truncate" />}
          {secondaryMessage !== '' && (
            <span className="flex max-w-full items-center">
              <LiteHtml html={secondaryMessage} className="min-w-0 truncate" />
              <AssistantRemainingTime item={item} isShown={isOpen} />
            </span>
          )}
        </span>
        <span className="relative flex size-40 shrink-0 items-center justify-center rounded-full bg-white">
          <GroceryPicture
            url={icon}
            width={iconSize}
            height={iconSize}
            fit="cover"
            className="rounded-full"
          />
          {notificationCount > 0 && (
            <span className="absolute -top-4 -right-4 flex size-16 items-center justify-center rounded-full bg-brand text-12 font-medium">
              {notificationCount}
            </span>
          )}
        </span>
      </button>
    </li>
  )
}

const largeIcons = ['order_rating', 'delivery_today', 'waiting_for_payment']
