/*
 * Covers the home with a dark layer and a closed envelope, fetches the contents when the buyer
 * taps it, and shows an error panel instead when that fails. A successful answer goes down as the
 * picked contents, which set the envelope's motion going. When the motion ends, the envelope calls
 * back with the card's height or with none, and that decides where the close button returns and
 * whether confetti falls.
 */
import { type CSSProperties, useState } from 'react'
import { WideButton } from '@/common/ui/kit/buttons'
import { CloseButton } from '@/common/ui/kit/close-button'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { Confetti } from '@/common/ui/motion/confetti'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { isLogin, login } from '@/grocery/base/core/buyer'
import { genderTitle } from '@/grocery/base/core/grocery-shared'
import { Flare } from '@/grocery/base/effects/flare'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { outcomeOf } from '@/platform/http/outcome-of'
import type { JsonObject } from '@/platform/json/json-object'
import { useClose } from '@/platform/navigation/use-route'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { useCelebration } from '../use-celebration'
import { RedEnvelope } from './red-envelope'
import { pickRedEnvelope } from './red-envelope-api'
import type { RedEnvelopeButton, RedEnvelopePopupEntity } from './red-envelope-popup-entity'
import type { RedEnvelopePopupPick } from './red-envelope-popup-pick'

interface RedEnvelopePopupProps {
  popup: RedEnvelopePopupEntity
  /** The campaign's, for opening the envelope. */
  parameters: JsonObject
  /** Called when the popup has closed. */
  onTapUsage: (button: RedEnvelopeButton) => void
}

/** A partner's envelope over the home, for the buyer to open. */
export function RedEnvelopePopup({ popup, parameters, onTapUsage }: RedEnvelopePopupProps) {
  const close = useClose()
  // Undefined both before the first tap and after a success. The two failures look the same to the
  // buyer but end differently: only after 'unsent' does the closed envelope come back.
  const [picking, setPicking] = useState<'running' | 'failed' | 'unsent'>()
  const [picked, setPicked] = useState<RedEnvelopePopupPick>()
  // Where the close button stands, measured from the middle of the screen; undefined takes it
  // away. The envelope is 300 units high, so 150 units reach its top edge and 96px go beyond it.
  const [closeTop, setCloseTop] = useState<string | undefined>('calc(50% - 150 * var(--unit) - 96px)')
  const { isCelebrating, celebrate } = useCelebration()

  const open = useOneAtATime(async () => {
    // Nothing has been set yet, so a buyer who gives up the login finds the envelope as it was and
    // can tap again.
    if (!isLogin() && !(await login())) return
    setPicking('running')
    const answer = await pickRedEnvelope(parameters)
    if (!answer.ok) return setPicking(outcomeOf(answer.failure) === 'notSent' ? 'unsent' : 'failed')
    setPicking(undefined)
    // The close button leaves in the same render that brings the contents, and is back only when
    // the motion reports its end.
    setCloseTop(undefined)
    setPicked(answer.value)
  })
  // Without a height the envelope has stayed with its message, so the button goes above it and
  // there is no confetti. A card 612px high puts the button's top at 306 + 76 = 382px above the
  // middle.
  const finish = (cardHeight?: number) => {
    if (cardHeight === undefined) return setCloseTop('calc(50% - 262 * var(--unit))')
    setCloseTop(`calc(50% - ${cardHeight / 2 + 76}px)`)
    celebrate()
  }

  return (
    <main
      className="relative flex size-full items-center justify-center overflow-hidden bg-black/54"
      style={unit}
    >
      {picking === 'failed' || picking === 'unsent' ? (
        // What an offline phone couldn't open is still there.
        <RedEnvelopeError onClose={() => (picking === 'unsent' ? setPicking(undefined) : close())} />
      ) : (
        <>
          <Flare url={popup.images.bgFlare} />
          <RedEnvelope
            popup={popup}
            picked={picked}
            onTapOpen={open}
            onTapUsage={(button) => {
              close()
              onTapUsage(button)
            }}
            onTapException={({ action, deepLink }) => {
              close()
              // With another action, the button of an empty envelope just closes the popup.
              if (action === 'go-to-deep-link') void goToUrl(deepLink)
            }}
            onFinished={finish}
          />
          {closeTop !== undefined && (
            <div className="absolute right-24 mt-32 text-white" style={{ top: closeTop }}>
              <CloseButton data-testid="close_speacial_label" />
            </div>
          )}
          <Confetti isPlaying={isCelebrating} count={15} height={0.2} />
          {picking === 'running' && (
            <div className="absolute inset-0">
              <CentredSpinner />
            </div>
          )}
        </>
      )}
    </main>
  )
}

/** A pixel of the design, which is 375 wide and grows with the phone. */
const unit = { '--unit': 'calc(min(100vw, 430px) / 375)' } as CSSProperties

const RedEnvelopeError = ({ onClose }: { onClose: () => void }) => (
  <section role="alert" className="w-334 max-w-[calc(100%-32px)] rounded-8 bg-white">
    <div className="flex justify-center">
      <ZVResourceImage image="img_asset_mascot_error" height={200} />
    </div>
    <div className="p-16 text-ink">
      <h1 className="text-16 font-bold">Đã có lỗi xảy ra</h1>
      <p className="mt-12 mb-24 text-14">Xin vui lòng thử lại {genderTitle()} nhé.</p>
      <WideButton label="Đã hiểu" onTap={onClose} />
    </div>
  </section>
)
