import { useEffect, useEffectEvent, useState } from 'react'
import { CloseButton } from '@/common/ui/kit/close-button'
import { HtmlView } from '@/common/ui/media/html-view'
import { Flare } from '@/grocery/base/effects/flare'
import type { ArgumentsOf, ResultOf } from '@/grocery/base/grocery-pages'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { showSnackBar } from '@/grocery/base/ui/show-snack-bar'
import { useBackHandler, useClose } from '@/platform/navigation/use-route'
import { useBloc, useBlocListener, useOwnBloc } from '@/platform/state/use-bloc'
import { ReferralGameButton } from '../referral-game-button'
import { GameCard } from './game-card'
import { listenToShakes } from './listen-to-shakes'
import { RFGamePlayPopup, type RFGamePopup } from './play-popup'
import { RFGameGiftAnimation } from './rf-game-gift-animation'
import { RFGamePlayPopupBloc } from './rf-game-play-popup-bloc'
import { RFGameStartPopup } from './rf-game-start-popup'

/** A gift to win: the buyer shakes the phone until it opens. */
export default function ReferralGamePlayPopup({
  rfGamePlayPopupData,
  sourcePageId = '',
  sourceBlockId = '',
}: ArgumentsOf<'ogReferralGamePlayPopup'>) {
  const [popup] = useState(() => RFGamePlayPopup.read(rfGamePlayPopupData))
  const bloc = useOwnBloc(() => new RFGamePlayPopupBloc(popup, { sourcePageId, sourceBlockId }))
  const play = useBloc(bloc)
  const [isSkip, setIsSkip] = useState(false)
  const close = useClose<ResultOf<'ogReferralGamePlayPopup'>>()
  const { flareBackground, gameStart, failureResult } = popup
  const canShake = gameStart.guidelineImage !== ''

  const leave = () =>
    close(play.kind === 'RFGamePlaySuccess' ? { isSkip } : { popKey: 'rf_back_to_home', isSkip })
  useBackHandler(() => {
    leave()
    return true
  })

  const start = useEffectEvent(() => {
    if (!flareBackground) leave()
    else if (canShake) return listenToShakes(() => void bloc.shake())
    else bloc.track('view_popup')
  })
  useEffect(() => start(), [])
  useBlocListener(bloc, ({ kind }) => {
    if (kind === 'RFGamePlayUnknown') {
      // The page below loads anew, and shows the gift if it was won.
      showSnackBar({ type: 'warning', message: unknown })
      return close({ isSkip })
    }
    if (kind === 'RFGamePlayPopupStartState') showSnackBar({ type: 'warning', message: offline })
    if (kind !== 'RFGamePlaySuccess' && kind !== 'RFGamePlayFailure') return
    navigator.vibrate?.(200)
    if (kind === 'RFGamePlaySuccess' || failureResult.title) return
    // Nothing tells the buyer why: they may try again from the page below.
    showSnackBar({ type: 'error', message: 'Đã có lỗi xảy ra. Vui lòng thử lại' })
    close({ isSkip })
  })

  return (
    <main className="relative size-full overflow-hidden bg-black/54">
      <Flare
        url={
          play.kind === 'RFGamePlayPopupStartState' || play.kind === 'RFGamePlaySuccess'
            ? flareBackground
            : ''
        }
      />
      <div className="absolute inset-x-0 top-[calc(75px+env(safe-area-inset-top))]">
        {play.kind === 'RFGamePlayPopupStartState' && (
          <RFGameStartPopup
            card={gameStart}
            isSkip={isSkip}
            onSkipChanged={setIsSkip}
            onFollow={(link) => {
              close({ isSkip })
              void goToUrl(link)
            }}
          />
        )}
        {play.kind === 'RFGamePlaySuccess' && <RFGameGiftAnimation card={play.card} onSeen={leave} />}
        {play.kind === 'RFGamePlayFailure' && <RFGameFailurePopup card={failureResult} onTap={leave} />}
      </div>
      {(play.kind === 'RFGamePlayPopupStartState' || play.kind === 'RFGamePlayFailure') && (
        <CloseButton
          onClose={leave}
          className="absolute top-[calc(max(env(safe-area-inset-top)-12px,0px)+64px)] right-16 text-white"
        />
      )}
    </main>
  )
}

const offline = 'Kiểm tra kết nối mạng và thử lại bạn nhé.'
const unknown = 'Chưa nhận được phản hồi. Hộp quà có thể đã mở, bạn xem lại lịch sử hoạt động nhé.'

const RFGameFailurePopup = ({ card, onTap }: { card: RFGamePopup; onTap: () => void }) => (
  <GameCard background={card.background} className="mx-35 max-[350px]:mx-8 mt-32 aspect-306/377">
    <HtmlView html={card.description} className="text-16 leading-22 font-bold" />
    <HtmlView html={card.title} className="mt-24 mb-32 text-32 leading-38 font-extrabold text-body" />
    <ReferralGameButton label={card.action.label} onTap={onTap} />
  </GameCard>
)
