/*
 * Shows the game's first screen: walking figures, the play button, ways to the vouchers and rules,
 * the sound switch and the line of winners. It asks eggGame for the turns once the user is known
 * and again when the account or its phone changes, and eggGame reports back through its state and
 * its failed signal. The music belongs to this page: it starts on mounting and is released on
 * unmounting or when the top bar closes the screen. The phone's back button takes another way out,
 * through leaveGame.
 */
import { useEffect } from 'react'
import { isSignedIn } from '@/common/session/final-user'
import { useTirselUser } from '@/common/session/use-tirsel-user'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { Pulse } from '@/common/ui/motion/pulse'
import { actionCloseScreen } from '@/platform/host/native-methods'
import { rootNavigator } from '@/platform/navigation/navigator'
import { useBackHandler, useLifecycle, useRoute } from '@/platform/navigation/use-route'
import { useBloc, useSignal } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { openPage } from '../../base/utility-pages'
import { eggGame } from '../egg-game'
import { click, eggSounds, soundFiles } from '../game-files'
import { Background } from '../kit/background'
import { GameTitle } from '../kit/game-title'
import { PackButton } from '../kit/pack-button'
import boy from '../kit/pictures/boy.svg?no-inline'
import girl from '../kit/pictures/girl.svg?no-inline'
import { RoundSign } from '../kit/round-sign'
import { showGamePopup } from '../kit/show-game-popup'
import { TopBar } from '../kit/top-bar'
import { WinnersLine } from '../kit/winners-line'
import { trackAction } from '../track-game'
import { leaveGame } from './leave-game'
import { PlayButton } from './play-button'

/** Where a turn begins. */
export function GameHome() {
  const route = useRoute()
  const { userStatus, merchantUser } = useTirselUser()
  const { accessToken, verifyMyPhone } = merchantUser ?? {}
  // Every other status lets the game load, whether or not the buyer is signed in. Loading earlier
  // would ask for the turns before it is clear whose they are.
  const isKnown = userStatus !== 'Empty' && userStatus !== 'Wait'
  // biome-ignore lint/correctness/useExhaustiveDependencies: another buyer has other turns, and a verified phone may bring some
  useEffect(() => {
    // Several changes in a row are harmless: eggGame counts its requests and drops every answer
    // but the newest.
    if (isKnown) void eggGame.load()
  }, [isKnown, accessToken, verifyMyPhone])
  // True only while nothing at all is known. A reload with a config at hand keeps the buttons in
  // place, and a first load that failed shows them too, so that the play button can try again.
  const isLoading = useBloc(eggGame, { select: ({ config, failure }) => !config && failure === undefined })
  useSignal(eggGame.failed, (message) => {
    // A page lying over this one, such as the rules, shows the failure in its own way, so no popup
    // comes up from underneath.
    if (rootNavigator.isTop(route)) void showGamePopup({ message })
  })

  useEffect(() => {
    void eggSounds.playMusic(soundFiles.music)
    return () => eggSounds.release()
  }, [])
  useLifecycle({ onResume: () => eggSounds.resume() })
  // Leaving is asynchronous, so a second press of "back" must not start it again while the first
  // is under way.
  const leave = useOneAtATime(() => leaveGame(route))
  const goBack = () => {
    leave()
    // Given at once, without waiting for the game to be left.
    return true
  }
  useBackHandler(goBack)

  return (
    <div className="absolute inset-0 flex flex-col">
      <Background />
      <TopBar
        isLoading={isLoading}
        onBack={() => {
          // The app may keep the module for later, and the music with it.
          eggSounds.release()
          void actionCloseScreen()
        }}
      />
      <GameTitle />
      <Walker picture={boy} className="top-[60%] [animation-direction:alternate-reverse]" />
      <Walker picture={girl} className="top-[64%]" />
      {!isLoading && <PlayButton />}
      <footer className="absolute inset-x-0 bottom-[env(safe-area-inset-bottom)] flex flex-col items-center gap-8 px-16 pb-8">
        {!isLoading && (
          <>
            {isSignedIn({ userStatus, merchantUser }) && (
              <PackButton
                name="eb_btn_collection.png"
                label="Bộ sưu tập"
                height="h-50"
                onPressed={() => {
                  trackAction('vouchercollection')
                  void openPage('eggVouchers')
                }}
              />
            )}
            <PackButton
              name="eb_term_condition_long.png"
              label="Thể lệ chương trình"
              height="h-50"
              onPressed={() => {
                trackAction('game_rule')
                void openPage('eggRules')
              }}
            />
          </>
        )}
        <div className="mt-4 flex w-full items-center gap-8">
          <SoundSwitch />
          <WinnersLine />
        </div>
      </footer>
    </div>
  )
}

/** Goes to and fro across the screen. */
const Walker = ({ picture, className }: { picture: string; className: string }) => (
  <div
    className={`pointer-events-none absolute left-0 animate-[egg-walk_2.5s_ease-in-out_infinite_alternate] motion-reduce:animate-none ${className}`}
  >
    <Pulse duration={1000}>
      <img src={picture} alt="" className="size-150" />
    </Pulse>
  </div>
)

function SoundSwitch() {
  // The state of eggSounds is the switch itself, so label and sign follow it wherever it is
  // toggled.
  const isOn = useBloc(eggSounds)
  return (
    <BouncingButton
      scaleFactor={0.9}
      label={isOn ? 'Tắt âm thanh' : 'Bật âm thanh'}
      onPressed={() => {
        // The trackers know this button by the name of its neighbour.
        trackAction('game_rule')
        // Comes before the toggle, so the tap is played under the setting that the buyer is about
        // to change.
        click()
        eggSounds.toggle()
      }}
    >
      <RoundSign sign={isOn ? 'sound' : 'silence'} />
    </BouncingButton>
  )
}
