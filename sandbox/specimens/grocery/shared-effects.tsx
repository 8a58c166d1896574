/*
 * Lets countdowns, the lucky-money envelope, falling pictures, a tooltip and a growing image be
 * watched and tried by hand. Small components hold the state that such effects expect from their
 * surroundings, such as whether an envelope is open, and change it from the effect's callbacks or
 * from buttons. The pictures are drawn by scene and emoji.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react'
import { CountDownCubit } from '@/grocery/base/countdown/count-down-cubit'
import { DigitCountdown } from '@/grocery/base/countdown/digit-countdown'
import { ExpandedCachedNetworkImage } from '@/grocery/base/effects/expanded-cached-network-image'
import { FallAnimation } from '@/grocery/base/effects/fall-animation'
import { LuckyMoney } from '@/grocery/base/effects/lucky-money'
import { showD2DTooltip } from '@/grocery/base/effects/show-d2d-tooltip'
import { rootNavigator } from '@/platform/navigation/navigator'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { scene } from '../../answers/grocery/home-scenes'
import { emoji } from '../../pictures'

/**
 * These components are declared further down, which works because function declarations are
 * hoisted. The constants they use, images and petalImages, are read only on rendering, when the
 * module has finished loading. The 3725 seconds are 1 hour, 2 minutes and 5 seconds, so each pair
 * of digits has something to show.
 */
export default {
  'CountDownCubit: the first to end stops the others': <Orders />,
  DigitCountdown: (
    <DigitCountdown
      seconds={3725}
      onEnd={() => {}}
      textColor="white"
      boxColor="#ee2624"
      colonColor="#ee2624"
    />
  ),
  'LuckyMoney: tap to open': <Envelope />,
  'LuckyMoney: opens by itself, without a button': <Envelope isAutomatic />,
  'FallAnimation, D2D tooltip: on the phone': <OnPhone />,
  ExpandedCachedNetworkImage: <Banner />,
}

function Orders() {
  const countDown = useOwnBloc(() => new CountDownCubit<string>())
  // Rendering follows the cubit's state, a lookup from order to seconds left.
  const seconds = useBloc(countDown)
  const [rounds, setRounds] = useState(0)
  useEffect(() => {
    // One short, one longer and one without time, so that the end of the first can be seen while
    // the second still has 25 seconds to go.
    const times: Record<string, number> = { 'Đơn 101': 15, 'Đơn 102': 40, 'Đơn 103': 0 }
    // The last callback is created once with the effect, so it adds to the state it is given.
    // Using rounds directly would keep reading 0 and never count past 1.
    countDown.initCountDown(
      Object.keys(times),
      (order) => times[order] ?? 0,
      () => setRounds((before) => before + 1),
    )
  }, [countDown])
  // The fallback text appears only for an order the cubit has no entry for. An entry of 0 is still
  // shown as 0, because ?? replaces just null and undefined.
  return (
    <ul>
      {['Đơn 101', 'Đơn 102', 'Đơn 103'].map((order) => (
        <li key={order} className="flex justify-between py-4">
          {order} <span className="tabular-nums">{seconds.get(order) ?? 'không đếm'}</span>
        </li>
      ))}
      <li className="text-muted">Đã hết giờ: {rounds}</li>
    </ul>
  )
}

const images = {
  buttonOpen: scene({ width: 480, height: 120, ground: ['#FFD36E', '#F59E0B'], title: 'Mở lì xì' }),
  boxTop: scene({ width: 460, height: 158, ground: ['#E11D2E', '#B91C1C'] }),
  boxBack: scene({ width: 460, height: 158, ground: ['#991B1B', '#7F1D1D'] }),
  boxBottom: scene({ width: 460, height: 521, ground: ['#DC2626', '#B91C1C'], isUpright: true }),
  iconCoin: emoji('coin'),
}

/**
 * LuckyMoney does not open itself: isOpened is held here. By hand, onOpen sets it; when automatic
 * there is no button, and onShown sets it 300 ms later. onFinished then adds the congratulation
 * inside the envelope.
 */
function Envelope({ isAutomatic = false }: { isAutomatic?: boolean }) {
  const [isOpened, setIsOpened] = useState(false)
  const [isFinished, setIsFinished] = useState(false)
  return (
    <div className="flex justify-center overflow-hidden bg-ink-soft py-80">
      <div className="w-262">
        <LuckyMoney
          images={images}
          greeting="Chúc chị năm mới an khang"
          isOpened={isOpened}
          hasButton={!isAutomatic}
          onOpen={() => setIsOpened(true)}
          onShown={() => isAutomatic && setTimeout(() => setIsOpened(true), 300)}
          onFinished={() => setIsFinished(true)}
        >
          <div className="flex min-h-341 flex-col items-center justify-center rounded-16 bg-linear-to-b from-[#fff3c4] to-white">
            Chị nhận được
            <b className="text-32 text-brand">20.000đ</b>
            {isFinished && <span>Chúc mừng chị!</span>}
          </div>
        </LuckyMoney>
      </div>
    </div>
  )
}

function OnPhone() {
  // Season is pushed as a page of its own on the root navigator, so the falling pictures get a
  // full page and not the small specimen box.
  const open = () => void rootNavigator.push(<Season />)
  return <Button onClick={open}>Mở trang</Button>
}

const petals = ['cherry-blossom', 'leaf-fluttering-in-wind', 'coin', 'candy', 'wrapped-gift']

function Season() {
  const [isStopped, setIsStopped] = useState(false)
  // Points to the wrapping div because Button takes no ref. The tooltip needs that element, and
  // the check covers the time when it is not mounted.
  const choice = useRef<HTMLDivElement>(null)
  return (
    <div className="relative flex size-full flex-col items-end gap-16 bg-[#eafaf2] p-16 pt-120">
      <div ref={choice}>
        <Button onClick={() => choice.current && showD2DTooltip(choice.current)}>Giao tận nơi</Button>
      </div>
      <Button onClick={() => setIsStopped(true)}>Dừng rơi</Button>
      <FallAnimation images={petalImages} isStopped={isStopped} />
    </div>
  )
}

/**
 * Made once, outside Season, so that stopping the fall renders again with the same array and not
 * with a new one. It must stay below petals, which it reads at module load.
 */
const petalImages = petals.map((name) => emoji(name, { width: 54 }))

function Banner() {
  const [count, setCount] = useState(0)
  // Each tap makes the picture one unit higher, 200, 201, 202, to get a different one. As url is
  // also the key, React then mounts a new image component, and the loading is seen from its start.
  const url = scene({ width: 686, height: 200 + count, ground: ['#14532D', '#4ADE80'], title: 'Chợ sớm' })
  return (
    <div className="flex flex-col gap-8">
      <Button onClick={() => setCount(count + 1)}>Tải ảnh khác</Button>
      <ExpandedCachedNetworkImage key={url} url={url} />
      <p>Bên dưới ảnh</p>
    </div>
  )
}

function Button({ onClick, children }: { onClick: () => void; children: ReactNode }) {
  return (
    <button
      type="button"
      className="h-36 w-fit rounded-4 border border-line-strong bg-white px-12 text-14"
      onClick={onClick}
    >
      {children}
    </button>
  )
}
