/*
 * Draws the round button with its picture and count, and hands its drags to the place and its taps
 * to the bloc. It fades out while the menu is open or a notification is shown, and its picture
 * pales as the place moves it off the screen.
 */
import { useRef } from 'react'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { useProvided } from '@/platform/state/provide'
import { useBloc } from '@/platform/state/use-bloc'
import { AssistantBloc } from './assistant-bloc'
import type { AssistantEntity } from './assistant-entity'
import { useMotion } from './use-motion'
import { usePan } from './use-pan'

/** Half off the screen it is half see-through; the menu and the notifications take its place. */
export function AssistantButton({ assistant: { image, notificationCount } }: { assistant: AssistantEntity }) {
  const bloc = useProvided(AssistantBloc)
  const isMenuOpen = useBloc(bloc, { select: (state) => state.isMenuOpen })
  const isBubbleShown = useBloc(bloc.bubbles, { select: ({ isShown }) => isShown })
  const button = useRef<HTMLButtonElement>(null)
  // The paleness goes on this inner span. An inline opacity on the button itself would override
  // the class that hides it, and would trail behind the finger because of the button's transition.
  const face = useRef<HTMLSpanElement>(null)
  const { place } = bloc
  // A hiding of 0 gives opacity 1, one of 0.5 gives 0.7, and 1 gives 0.4, so the button never
  // vanishes by this alone.
  useMotion(face, place.x, (x) => ({ opacity: `${1 - 0.6 * place.hidingAt(x)}` }))
  usePan(button, {
    onStart: () => place.onButtonPanStart(),
    onMove: (moved) => place.onButtonPanUpdate(moved),
    onEnd: (speed) => place.onButtonPanEnd(speed),
  })
  return (
    <button
      ref={button}
      type="button"
      aria-label="Trợ lý"
      aria-expanded={isMenuOpen}
      onClick={() => bloc.onAssistantButtonPressed()}
      className={`pointer-events-auto absolute bottom-0 left-0 size-68 touch-pinch-zoom transition-[opacity,visibility] duration-250 ease-in-out ${isMenuOpen || isBubbleShown ? 'invisible opacity-0' : ''}`}
    >
      <span ref={face} className="block size-full">
        <GroceryPicture url={image} width={68} height={68} />
        {notificationCount > 0 && (
          <span
            className={`absolute right-0 bottom-12 flex h-16 items-center justify-center rounded-full bg-brand text-12 font-medium text-white ${notificationCount < 10 ? 'w-16' : 'w-20'}`}
          >
            {notificationCount}
          </span>
        )}
      </span>
    </button>
  )
}
