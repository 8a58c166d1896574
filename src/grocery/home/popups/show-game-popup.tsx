/*
 * Shows a full-width picture that invites to a game, and reports the view and the tap with the
 * game's own tracking data. The picture leads to the game's link; the close button and the layer
 * only close the popup.
 */
import { CloseButton } from '@/common/ui/kit/close-button'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { trackGameProgress } from '@/grocery/base/tracking/referral-events'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { useClose } from '@/platform/navigation/use-route'
import type { GamePopupEntity } from './game-popup-entity'
import { PopupLayer, showPopupLayer } from './popup-layer'

/** Invites to a game. */
export function showGamePopup(game: GamePopupEntity): void {
  trackGameProgress('view_popup', game.tracking)
  void showPopupLayer(<GamePopup game={game} />, 'Trò chơi')
}

function GamePopup({ game: { data, tracking } }: { game: GamePopupEntity }) {
  const close = useClose()
  // The popup closes only after `goToUrl` has completed, so it stays on screen while the link is
  // being opened.
  const play = async () => {
    trackGameProgress('click_popup', tracking)
    await goToUrl(data.deeplink)
    close()
  }
  return (
    <PopupLayer backgroundImage={data.backgroundImage} backgroundClassName={belowBar} onClose={() => close()}>
      <button type="button" aria-label="Chơi ngay" onClick={play} className={`absolute ${belowBar}`}>
        <GroceryPicture url={data.image} placeholder={null} className="w-full" />
      </button>
      <CloseButton
        onClose={() => close()}
        className="absolute top-[calc(80px+env(safe-area-inset-top))] right-16 text-white"
      />
    </PopupLayer>
  )
}

/**
 * Shared by the background and the picture, so both begin at the same height below the safe area
 * and stay aligned.
 */
const belowBar = 'inset-x-0 top-[calc(32px+env(safe-area-inset-top))] w-full'
