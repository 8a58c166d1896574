import './wheel-kit.css'
import { useEffect, useRef, useState } from 'react'
import { rootNavigator } from '@/platform/navigation/navigator'
import { useBackHandler, useClose } from '@/platform/navigation/use-route'
import { preferences } from '@/platform/storage/preferences'
import { after } from '@/platform/time/timer'
import type { WheelKind } from '../base/wheel-kind'
import { Bobbing } from './bobbing'
import { barriers } from './wheel-dialog'
import { WheelPicture } from './wheel-picture'

/** Whether the buyer still has to be shown how to spin. */
export const wantsHandTutorial = (wheel: WheelKind): boolean => preferences.flag(keys[wheel], true)

interface Tutorial {
  /** Whether the products below the wheel are pointed out too, after the hand; only the sales' wheel has them. */
  showsProducts?: boolean
  showsHand?: boolean
}

/** Shows by a moving hand how the wheel is spun, once for all; completes when that has been seen or skipped. */
export async function showHandTutorial(
  wheel: WheelKind,
  { showsProducts = false, showsHand = true }: Tutorial = {},
): Promise<void> {
  const view =
    wheel === 'missions' ? <HandTutorial /> : <SaleTutorial hasHandFirst={showsProducts && showsHand} />
  await rootNavigator.push(view, {
    kind: 'dialog',
    name: 'wheelTutorial',
    align: 'fill',
    barrier: barriers[wheel],
    duration: 150,
    label: 'Hướng dẫn',
  })
  preferences.set(keys[wheel], false)
}

const keys: Record<WheelKind, string> = {
  sale: 'LuckySaleHandTutorKey',
  missions: 'LuckyWheelHandTutorKeyV2',
}

function HandTutorial() {
  const close = useClose()
  const end = useRef(close)
  useEffect(() => after(6000, () => end.current()), [])
  return (
    <button type="button" aria-label="Bỏ qua" className="relative size-full" onClick={() => close()}>
      <Hand wheel="missions" />
    </button>
  )
}

/** The hand can be skipped; the words about the products stay for four seconds. */
function SaleTutorial({ hasHandFirst }: { hasHandFirst: boolean }) {
  const close = useClose()
  const end = useRef(close)
  const [showsHand, setShowsHand] = useState(hasHandFirst)
  useBackHandler(() => true)
  useEffect(
    () => (showsHand ? after(6000, () => setShowsHand(false)) : after(4000, () => end.current())),
    [showsHand],
  )
  if (showsHand) {
    return (
      <button
        type="button"
        aria-label="Tiếp tục"
        className="relative size-full"
        onClick={() => setShowsHand(false)}
      >
        <Hand wheel="sale" />
      </button>
    )
  }
  return (
    // On the words that stay below the wheel: the winners pass above them.
    <div className="flex size-full flex-col justify-end px-46 pb-[env(safe-area-inset-bottom)]">
      <p role="status" className="truncate text-center text-13 text-white leading-16">
        Vuốt lên để xem sản phẩm giảm giá
      </p>
      <Bobbing way={0.3} easing="ease-in-out">
        <svg
          viewBox="0 0 24 24"
          className="mx-auto size-20 fill-none stroke-2 stroke-white"
          aria-hidden="true"
        >
          <path d="M12 4v16M5 13l7 7 7-7" />
        </svg>
      </Bobbing>
    </div>
  )
}

const Hand = ({ wheel }: { wheel: WheelKind }) => (
  <span className="absolute top-[calc(50%+100px)] right-[22.2%] size-60">
    <span className="-top-80 absolute right-0 block animate-[wheel-swiping-trail_1400ms_ease-out_infinite]">
      <WheelPicture
        wheel={wheel}
        name="graphic_elements/ls_tail.png"
        width={70}
        height={110}
        className="max-w-none"
      />
    </span>
    <span className="absolute inset-0 block animate-[wheel-swiping-hand_1400ms_linear_infinite]">
      <WheelPicture wheel={wheel} name="graphic_elements/ls_hand.png" width={60} height={60} />
    </span>
  </span>
)
