/*
 * Draws the envelope as a stack of layers and lets the card come out from between them. The lid
 * and the front are there twice, once behind the card and once before it, and the order of the
 * elements decides what covers what. Each layer has its names in `data-part`. When the contents
 * arrive, the whole scene is handed to one of two motions, one for a card and one for a message,
 * and the end of either is reported to the parent.
 */
import { type ReactNode, useEffectEvent, useLayoutEffect, useRef } from 'react'
import { HtmlView } from '@/common/ui/media/html-view'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { openEnvelope, peepOut } from './envelope-motion'
import { PictureButton } from './picture-button'
import { RedEnvelopeContent } from './red-envelope-content'
import { RedEnvelopePartnerAvatar } from './red-envelope-partner-avatar'
import type { RedEnvelopeButton, RedEnvelopePopupEntity } from './red-envelope-popup-entity'
import type { RedEnvelopePopupPick } from './red-envelope-popup-pick'
import { Sparkles } from './sparkles'

interface RedEnvelopeProps {
  popup: RedEnvelopePopupEntity
  /** Once it is there, the envelope opens. */
  picked: RedEnvelopePopupPick | undefined
  onTapOpen: () => void
  onTapUsage: (button: RedEnvelopeButton) => void
  /**
   * Gets the button that came with the message, not the one of the closed envelope.
   */
  onTapException: (button: RedEnvelopeButton) => void
  /** The envelope has gone and left a card of this height, or has stayed with a message. */
  onFinished: (cardHeight?: number) => void
}

/** The envelope, and the card that comes out of it. Only the part of it that says why it is empty comes out otherwise. */
export function RedEnvelope(props: RedEnvelopeProps) {
  const { popup, picked, onTapOpen, onTapUsage, onTapException } = props
  const { images, partner, action } = popup
  const scene = useRef<HTMLDivElement>(null)
  // Calls the parent's latest callback without being a dependency of the effect below, so a new
  // callback from a parent's render doesn't start the motion again.
  const finish = useEffectEvent((cardHeight?: number) => props.onFinished(cardHeight))
  // Undefined before the contents are there as well as when they hold a gift, so it can't tell a
  // closed envelope from an opened one by itself. That is why the button at the bottom asks for
  // `picked` too.
  const exception = picked?.exceptionInfo.message ? picked.exceptionInfo : undefined

  // A layout effect runs when the card is in the document but not yet painted, so the motion can
  // set its first position before the buyer sees it. What the motion returns becomes the effect's
  // cleanup, for new contents or an unmount.
  useLayoutEffect(() => {
    if (!picked || !scene.current) return
    const isEmpty = picked.exceptionInfo.message !== ''
    return isEmpty
      ? peepOut(scene.current, () => finish())
      : openEnvelope(scene.current, (height) => finish(height))
  }, [picked])

  // One element used in two places, behind the card and before it; React mounts a separate copy
  // for each.
  const lid = (
    <GroceryPicture url={images.boxTop} placeholder={null} className="h-[calc(79*var(--unit))] w-full" />
  )
  // The layer behind the card has no greeting, and neither has the one before it once there is a
  // message. The coin's middle then lies on the front's top edge; with a greeting it is a little
  // lower.
  const front = (greeting?: ReactNode) => (
    <>
      <GroceryPicture url={images.boxBottom} fit="fill" placeholder={null} className="size-full" />
      {greeting}
      <div className={`absolute inset-x-0 flex justify-center ${greeting ? 'top-4' : 'top-0'}`}>
        <GroceryPicture
          url={images.iconCoin}
          placeholder={null}
          className="w-[calc(64*var(--unit))] -translate-y-1/2"
        />
      </div>
    </>
  )
  // The popup reckons with this height of 300 units when it places its close button. The layers
  // before the card let taps through, or the buttons on it couldn't be reached.
  return (
    <div ref={scene} className="relative h-[calc(300*var(--unit))] w-[calc(230*var(--unit))]">
      <Sparkles part="cover-front" places={aroundEnvelope} size={36} />
      <div data-part="back" className="absolute inset-x-0 top-0">
        <GroceryPicture url={images.boxBack} fit="fill" placeholder={null} className="w-full" />
      </div>
      <div data-part="back lower-lid" className="absolute inset-x-0 top-0">
        <div data-part="lid" className="origin-top">
          {lid}
        </div>
      </div>
      <div data-part="front" className={frontPlace}>
        {front()}
      </div>
      <div
        data-part="card"
        className="pointer-events-none absolute inset-0 flex items-center justify-center *:pointer-events-auto"
      >
        {exception ? (
          <div className={`${cardLook} h-[calc(189*var(--unit))] w-[calc(100%-24px)] px-12 pt-12`}>
            <HtmlView html={exception.message} className="text-center text-14 leading-18 text-ink" />
          </div>
        ) : (
          picked && <RedEnvelopeContent picked={picked} className={cardLook} onTapUsage={onTapUsage} />
        )}
      </div>
      <div data-part="cover" className="pointer-events-none absolute inset-x-0 top-0">
        <div data-part="lid" className="origin-top">
          {lid}
        </div>
      </div>
      <div data-part="front cover-front" className={`pointer-events-none ${frontPlace}`}>
        {front(
          !exception && (
            <div className="absolute inset-x-8 top-[calc(75.5*var(--unit))] flex flex-col items-center text-center text-white">
              <p className="text-[calc(12*var(--unit))] font-medium">{partner.label}</p>
              <div className="mt-[calc(18*var(--unit))] mb-[calc(12*var(--unit))]">
                <RedEnvelopePartnerAvatar url={partner.avatar} size="calc(32 * var(--unit))" />
              </div>
              <p className="line-clamp-2 text-14 font-bold">{partner.name}</p>
            </div>
          ),
        )}
      </div>
      {(!picked || exception) && (
        <div className="absolute inset-x-0 bottom-24 flex justify-center">
          {exception ? (
            <PictureButton
              button={exception.action}
              onTap={onTapException}
              className="h-40 font-black text-[#d52220]"
            />
          ) : (
            <PictureButton button={action} onTap={onTapOpen} className="h-40 font-black text-[#d52220]" />
          )}
        </div>
      )}
    </div>
  )
}

/**
 * Begins halfway down the lid, which is 79 units high, and is 300 - 39.5 = 260.5 units high
 * itself.
 */
const frontPlace = 'absolute inset-x-0 top-[calc(39.5*var(--unit))] bottom-0'
const cardLook = 'rounded-16 bg-linear-to-b from-[#fdf5de] to-[#fbe7b7]'

/**
 * Plain numbers are pixels and don't grow with the phone. Negative ones put a star outside the
 * envelope: at -60, one 36 wide ends 24 short of its edge.
 */
const aroundEnvelope = [
  { left: '20%', top: -40 },
  { left: -60, top: 86 },
  { right: -60, top: 80 },
]
