/*
 * Draws the welcome and its passage into the game. `useWelcome` owns the stage and the buyer's
 * status: the status picks the button's text, and the stage moves the picture. On leaving, title
 * and button vanish in the first 800 ms; in the next 800 the wheel travels to the middle while the
 * background darkens. Together that is `introDuration`, after which `useWelcome` replaces the
 * page, so the delays and durations in the class names have to change along with it.
 */
import './welcome.css'
import { Pulse } from '@/common/ui/motion/pulse'
import { useBloc } from '@/platform/state/use-bloc'
import { openPage } from '../../../base/event-pages'
import type { WheelKind } from '../../base/wheel-kind'
import { wheelSettings, wheelTitle } from '../../base/wheel-settings'
import { trackSaleButton } from '../../base/wheel-tracking'
import { GameTitle } from '../../kit/game-title'
import { PictureButton } from '../../kit/picture-button'
import { SoundButton } from '../../kit/sound-button'
import { TextButton } from '../../kit/text-button'
import { WheelAppBar } from '../../kit/wheel-app-bar'
import { WheelPicture } from '../../kit/wheel-picture'
import { WheelBackground } from '../../play/wheel-background'
import { useGameSounds } from '../use-game-sounds'
import { useVersionAlert } from '../use-version-alert'
import { useWheelMenu } from '../use-wheel-menu'
import type { WheelVisit } from '../wheel-visit'
import { startsByItself, useWelcome, type WelcomeStage } from './use-welcome'
import { WelcomeWheel } from './welcome-wheel'

/** The wheel with its name and one button, until the buyer wants to play. */
export default function WelcomePage({ kind, link }: WheelVisit) {
  // `onPressed` passes the buyer's gate first, so the same button signs in, confirms the phone or
  // starts the game, depending on `status`.
  const { stage, status, onPressed } = useWelcome({ kind, link })
  // Where the game starts by itself, no version is asked for here, so no update alert can get in
  // the way of that start. With `play` set to "0" the wheel with missions waits for a tap, and the
  // check runs as it does for the sales' wheel.
  useVersionAlert({ kind, link }, { isEnabled: !startsByItself({ kind, link }) })
  const walletAddress = useBloc(wheelSettings[kind], { select: (settings) => settings?.myVoucherUrl })
  useGameSounds(kind, { music: 'game.mp3' })

  const isSale = kind === 'sale'
  const isLeaving = stage === 'leaving'
  const label = labels[kind][status]
  // Built once, because it stands either inside `Pulse` or alone. It is disabled only on leaving;
  // while the server is asked, `useOneAtATime` takes care of further taps.
  const button = (
    <TextButton
      wheel={kind}
      text={label}
      // Beside the buttons for sound and menu.
      {...(isSale ? { width: 'min(259px, calc(100cqw - 116px))' } : { textSize: 21, lift: 7 })}
      isDisabled={isLeaving}
      onPressed={onPressed}
    />
  )
  // As a size container, this element is what `cqw` and `cqh` in `places` refer to. At 360 by 640
  // pixels the sales' wheel is 360 wide (64% of the height would be 409.6), stands 280 / 3 = 93.3
  // from the top and moves down by 280 / 6 = 46.7. Its centre then lies at 93.3 + 46.7 + 180 =
  // 320, half the height. The formulas for missions end there, too.
  return (
    <main className="@container-size relative size-full overflow-hidden bg-[#9b0505]">
      <WheelBackground wheel={kind} hasGiftBox={isSale} />
      <div
        className={`absolute inset-0 bg-black transition-opacity delay-800 duration-800 ease-in ${isLeaving ? 'opacity-60' : 'opacity-0'}`}
      />
      <div className={`absolute inset-x-0 flex flex-col items-center ${places[kind]}`}>
        <div className="relative size-(--side)">
          {isSale && <Decorations />}
          <div
            className={`absolute inset-0 transition delay-800 duration-800 ease-in ${isLeaving ? `translate-y-(--way) ${isSale ? 'scale-109' : 'scale-110'}` : ''}`}
          >
            <WelcomeWheel wheel={kind} stage={stage} />
            <Pointer wheel={kind} />
          </div>
          <h1
            className={`absolute inset-x-0 transition duration-800 ease-in ${isSale ? '-top-20 bottom-20' : 'top-[calc(50%-var(--side)/2.7+100cqh/42)] h-[calc(var(--side)/1.35)]'} ${isLeaving ? 'scale-0 opacity-0' : ''}`}
          >
            <GameTitle
              wheel={kind}
              picture="graphic_elements/wc_title.png"
              text={wheelTitle(kind) || 'Vòng quay may mắn'}
              fit={isSale ? 'contain' : 'fill'}
            />
          </h1>
        </div>
        <div
          className={`relative transition-opacity duration-800 ease-in ${isLeaving ? 'opacity-0' : ''} ${label ? '' : 'invisible'}`}
        >
          {!isSale && status === 'Valid' ? (
            <Pulse largest={1.1} easing="linear">
              {button}
            </Pulse>
          ) : (
            button
          )}
        </div>
      </div>
      <WheelAppBar
        wheel={kind}
        walletAddress={walletAddress}
        {...(isSale && { track: trackSaleButton })}
        className="absolute! inset-x-0 top-0"
      />
      <Actions wheel={kind} stage={stage} />
    </main>
  )
}

/**
 * Needs a text for each status of the gate: a button without a label is made invisible, though it
 * keeps its room.
 */
const labels = {
  sale: { NotLoggedIn: 'ĐĂNG NHẬP', NotVerified: 'XÁC THỰC SĐT', Valid: 'CHƠI NGAY' },
  missions: { NotLoggedIn: 'ĐĂNG NHẬP', NotVerified: 'XÁC THỰC SĐT', Valid: 'THỬ VẬN MAY' },
} as const

/** How large the wheel is, where it stands, and its way down to the middle, where it is played. */
const places: Record<WheelKind, string> = {
  sale: '[--side:min(100cqw,64cqh)] [--way:calc((100cqh-var(--side))/6)] top-[calc((100cqh-min(100cqw,64cqh))/3)]',
  missions:
    '[--side:calc(min(100cqw,64cqh)/1.09)] [--way:calc(50cqh-100cqh/5.6-var(--side)/2)] top-[calc(100cqh/5.6)]',
}

/** Rays and vouchers behind the wheel. */
const Decorations = () => (
  <div aria-hidden="true" className="pointer-events-none absolute inset-0">
    <div className="-translate-y-50 absolute inset-0 scale-230">
      <div className="size-full animate-[spin_12s_linear_infinite_reverse] motion-reduce:animate-none">
        <WheelPicture wheel="sale" name="graphic_elements/wc_img_lightning.png" className="size-full" />
      </div>
    </div>
    {vouchers.map(({ picture, look }) => (
      <div key={look} className={`absolute inset-0 motion-reduce:hidden ${look}`}>
        <WheelPicture
          wheel="sale"
          name={`graphic_elements/${picture}.png`}
          fit="cover"
          className="size-full"
        />
      </div>
    ))}
  </div>
)

/**
 * All three loops last 2130 ms and begin at 0, 800 and 1500 ms, so the vouchers pop up in turn. A
 * picture may occur twice, which is why `look` serves as the key and has to differ.
 */
const vouchers = [
  { picture: 'wc_voucher_1', look: 'animate-[wheel-voucher-popping_2130ms_linear_infinite_both]' },
  {
    picture: 'wc_voucher_1',
    look: 'rotate-45 animate-[wheel-voucher-popping_2130ms_800ms_linear_infinite_both]',
  },
  {
    picture: 'wc_voucher_2',
    look: 'animate-[wheel-last-voucher-popping_2130ms_1500ms_linear_infinite_both]',
  },
]

/**
 * Lies beside the turning disc, not in it: the pointer keeps upright while the wheel turns, yet
 * shares its way down and its growth, as both are in the same moving box.
 */
const Pointer = ({ wheel }: { wheel: WheelKind }) =>
  wheel === 'sale' ? (
    <div className="pointer-events-none absolute inset-x-0 top-[6%] mx-auto w-[31.9%]">
      <WheelPicture wheel={wheel} name="graphic_elements/cursor_background.png" className="w-full" />
      <WheelPicture
        wheel={wheel}
        name="graphic_elements/cursor_only.png"
        className="absolute inset-x-0 top-[3%] mx-auto w-[14.3%]"
      />
    </div>
  ) : (
    <div className="pointer-events-none absolute inset-x-0 top-0 mx-auto w-[32.7%]">
      <WheelPicture
        wheel={wheel}
        name="graphic_elements/wc_img_cursor.png"
        className="w-full"
        instead={<WheelPicture wheel={wheel} name="graphic_elements/play_cursor.png" className="w-full" />}
      />
    </div>
  )

/**
 * The two wheels differ in more than looks. The buttons for missions are inert as soon as the game
 * is asked for, while those of the sales' wheel still work then. A menu may therefore be open when
 * the game begins, and `useWelcome` closes it before it replaces the page.
 */
function Actions({ wheel, stage }: { wheel: WheelKind; stage: WelcomeStage }) {
  const openMenu = useWheelMenu(wheel)
  if (wheel === 'sale') {
    return (
      <div className="absolute bottom-64 left-16 flex flex-col gap-16">
        <SoundButton wheel={wheel} size={40} margin={-6} />
        <PictureButton
          wheel={wheel}
          name="menu"
          label="Menu"
          width={40}
          height={40}
          margin={-6}
          onPressed={() => {
            // Tracked before opening, so a tap counts even if nothing is chosen in the menu.
            trackSaleButton('menu')
            openMenu()
          }}
        />
      </div>
    )
  }
  const button = { wheel, width: 32, height: 32, margin: -6 }
  return (
    <div inert={stage !== 'waiting'} className="absolute bottom-[5%] left-12 flex flex-col">
      <PictureButton
        {...button}
        name="mission"
        label="Nhiệm vụ"
        onPressed={() => openPage('wheelMissions', {})}
      />
      <PictureButton
        {...button}
        name="menu"
        label="Menu"
        onPressed={openMenu}
        className="relative mt-15 mb-17"
      />
      <SoundButton wheel={wheel} size={32} margin={-6} />
    </div>
  )
}
