/*
 * Shows an envelope to open, or for a claim popup the card at once. On mount, start fetches the
 * data through the bloc and closes again if there is none; after that the state chooses between
 * the empty stock, the spinner, the card and the envelope, in this order. The envelope reports its
 * height, which places the close button, and its end, which starts the celebration. The result
 * depends on the way out: the stock flag on leaving, the claim's answer after claiming, and
 * nothing where no envelope was found.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { CloseButton } from '@/common/ui/kit/close-button'
import { Confetti } from '@/common/ui/motion/confetti'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { Flare } from '@/grocery/base/effects/flare'
import { LuckyMoney } from '@/grocery/base/effects/lucky-money'
import { type ArgumentsOf, openPageAlone, type ResultOf } from '@/grocery/base/grocery-pages'
import { onPopupShown } from '@/grocery/base/home/popup-order'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { showSnackBar } from '@/grocery/base/ui/show-snack-bar'
import { useClose, useNavigator, useRoute } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { preferences } from '@/platform/storage/preferences'
import { after } from '@/platform/time/timer'
import { useCelebration } from '../../use-celebration'
import type { LuckyMoneyPopupEntity } from '../lucky-money-popup-entity'
import { LuckyMoneyCard } from './lucky-money-card'
import { LuckyMoneyPopupBloc } from './lucky-money-popup-bloc'

/** A red envelope to open, or the collected money to claim. */
export default function LuckyMoneyPopup(props: ArgumentsOf<'ogLuckyMoney'>) {
  const { preloadedData, isFromLandingPage = false, isClaimPopup = false, isOpenNow = false } = props
  const bloc = useOwnBloc(() => new LuckyMoneyPopupBloc())
  const { popup, isBusy, outOfStock } = useBloc(bloc)
  const close = useClose<ResultOf<'ogLuckyMoney'>>()
  const { isCelebrating, celebrate } = useCelebration()
  // The close button goes only when this turns true, so there is a way out while the picture of
  // the home button is loading or if it fails.
  const [hasWayHome, setHasWayHome] = useState(false)
  // Holds until the envelope has been measured. A height of 400 then gives 400 / 2 + 96, so the
  // button moves to calc(50% - 296px), above the envelope's upper edge.
  const [closeTop, setCloseTop] = useState('calc(72px + env(safe-area-inset-top))')

  // As an effect event it reads the current props without being a dependency, which lets the
  // effect below run on mount only.
  const start = useEffectEvent(async () => {
    // Reported before the fetch, so it counts even when no envelope is found. A claim popup isn't
    // reported.
    if (!isClaimPopup) onPopupShown('lucky_money')
    const isThere = await bloc.fetchData(isFromLandingPage, preloadedData)
    if (!isThere) {
      // Nobody has asked for the popup that the home shows by itself, or waits for one that is closed.
      if (isOpenNow && !bloc.isDisposed)
        showSnackBar({ type: 'error', message: 'Có lỗi xảy ra. Vui lòng thử lại!' })
      // Closes without a result, so the opener can tell this from an envelope that was left.
      return close()
    }
    // Reached only when the data is there; after a failed fetch the preference stays as it was.
    if (isClaimPopup) preferences.set('already_shown_popup_claim_info_lucky_money', true)
  })
  useEffect(() => {
    void start()
    // Sent from the cleanup, so that listeners hear of it whichever way the popup goes away.
    return () => pubSub.luckyMoneyPopupClosed.send()
  }, [])

  const leave = () => close({ outOfStock: !!outOfStock })
  // A failed claim closes the popup too. Its message isn't shown here but travels to the opener in
  // the result.
  const claim = async () => close(await bloc.claim())
  const follow = (link: string) => {
    // The popup closes before the link is followed, so it isn't left beneath the page that the
    // link opens. With an empty link the tap only closes.
    leave()
    if (link !== '') void goToUrl(link)
  }
  return (
    <main className="relative flex size-full items-center justify-center overflow-hidden bg-black/54">
      {popup && <Flare url={popup.images.bgFlare} />}
      <Confetti isPlaying={isCelebrating} count={20} height={0.3} />
      <div className="relative w-7/10">
        {outOfStock ? (
          <OutOfStock {...outOfStock} onButtonShown={() => setHasWayHome(true)} />
        ) : !popup ? (
          <CentredSpinner />
        ) : isClaimPopup ? (
          <LuckyMoneyCard popup={popup} onTap={() => void claim()} />
        ) : (
          <Envelope
            popup={popup}
            bloc={bloc}
            isOpenNow={isOpenNow}
            onMeasured={(height) => setCloseTop(`calc(50% - ${height / 2 + 96}px)`)}
            onFinished={celebrate}
            onTapCard={() => follow(popup.deepLink)}
          />
        )}
      </div>
      {!hasWayHome && (
        <div className="absolute right-24 mt-32 text-white" style={{ top: closeTop }}>
          <CloseButton onClose={leave} data-testid="close_speacial_label" />
        </div>
      )}
      {isBusy && (
        <div className="absolute inset-0">
          <CentredSpinner />
        </div>
      )}
    </main>
  )
}

interface EnvelopeProps {
  popup: LuckyMoneyPopupEntity
  bloc: LuckyMoneyPopupBloc
  isOpenNow: boolean
  onMeasured: (height: number) => void
  onFinished: () => void
  onTapCard: () => void
}

function Envelope({ popup, bloc, isOpenNow, onMeasured, onFinished, onTapCard }: EnvelopeProps) {
  const navigator = useNavigator()
  const route = useRoute()
  const [isOpened, setIsOpened] = useState(false)
  // Hides the envelope's button while it is true. It starts as isOpenNow and is only ever set to
  // false, by a failed pick or by the timer of 3000 ms.
  const [isAutomatic, setIsAutomatic] = useState(isOpenNow)
  const [isShown, setIsShown] = useState(false)

  const open = async () => {
    const { isOpened, message } = await bloc.pickLuckyMoney()
    // This isOpened is the answer of the pick and shadows the state of the same name, which is set
    // from it.
    if (isOpened) return setIsOpened(true)
    // The buyer may try again by hand.
    setIsAutomatic(false)
    // The message is empty when the pick was ignored or the stock is empty, and then no snack bar
    // appears.
    if (message) showSnackBar({ type: 'error', message })
  }
  const openByItself = useEffectEvent(() => void open())
  useEffect(() => {
    // Waits for onShown and then 300 ms more. Whether the popup is on top is asked only when the
    // effect runs, so an envelope that is covered at that moment waits for a tap on its button.
    // What after returns serves as the effect's cleanup.
    if (isOpenNow && isShown && navigator.isTop(route)) return after(300, () => openByItself())
  }, [isOpenNow, isShown, navigator, route])
  // Something may lie above it, or its picture be missing.
  useEffect(() => after(3000, () => setIsAutomatic(false)), [])

  return (
    <LuckyMoney
      images={popup.images}
      greeting={popup.greetingMsg}
      isOpened={isOpened}
      hasButton={!isAutomatic}
      onOpen={() => void open()}
      onShown={() => setIsShown(true)}
      onMeasured={onMeasured}
      onFinished={onFinished}
    >
      <LuckyMoneyCard popup={popup} onTap={onTapCard} />
    </LuckyMoney>
  )
}

interface OutOfStockProps {
  picture: string
  button: string
  /** Without its picture, the button can't be tapped. */
  onButtonShown: () => void
}

/**
 * With an empty button address only the picture is drawn. onButtonShown is then not called, and
 * the popup's close button stays.
 */
const OutOfStock = ({ picture, button, onButtonShown }: OutOfStockProps) => (
  <div className="relative aspect-23/34 w-full">
    <GroceryPicture url={picture} alt="Đã hết lì xì" placeholder={null} className="size-full" />
    {button !== '' && (
      <button
        type="button"
        aria-label="Về trang chủ"
        onClick={() => void openPageAlone('ogHomeV2')}
        className="absolute bottom-24 left-3/20 w-7/10"
      >
        <GroceryPicture url={button} placeholder={null} onLoad={onButtonShown} className="w-full" />
      </button>
    )}
  </div>
)
