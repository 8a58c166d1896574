/*
 * Lays a dialog over the whole screen that puts a picture and a label where each button is. It
 * closes at a tap or by itself after five seconds, whichever comes first.
 */
import { useEffect, useRef } from 'react'
import { rootNavigator } from '@/platform/navigation/navigator'
import { useClose } from '@/platform/navigation/use-route'
import { after } from '@/platform/time/timer'
import { barriers } from './wheel-dialog'
import { WheelPicture } from './wheel-picture'

/** Names the round buttons of the wheel with missions, each in its place. Shown after the hand. */
export const showMenuTutorial = async (): Promise<void> => {
  // Waits until the dialog has closed. Unlike the hand's tutorial it stores nothing about having
  // been seen, so whoever calls it decides how often it appears.
  await rootNavigator.push(<MenuTutorial />, {
    kind: 'dialog',
    name: 'wheelTutorial',
    align: 'fill',
    barrier: barriers.missions,
    duration: 150,
    label: 'Hướng dẫn',
  })
}

function MenuTutorial() {
  const close = useClose()
  // Holds the first render's `close`, so that the effect can do without dependencies and a new
  // render doesn't start the five seconds again.
  const end = useRef(close)
  // `after` returns what stops the timer, and the effect hands that on as its cleanup: a tap that
  // closes the dialog early leaves no second close behind.
  useEffect(() => after(5000, () => end.current()), [])
  return (
    <button type="button" className="relative size-full" onClick={() => close()}>
      <span className="absolute bottom-[5%] left-12 flex flex-col gap-15 pb-49">
        <span className="flex items-center gap-8">
          <ButtonPicture name="mission" />
          <Label text="Săn lượt quay" />
        </span>
        <span className="flex items-center gap-8">
          <ButtonPicture name="menu" />
          <Label text="Thể lệ & Kết quả" />
        </span>
      </span>
      <span className="absolute top-[env(safe-area-inset-top)] right-56 flex h-56 items-center gap-8">
        <Label text="Ví ưu đãi" pointsRight />
        <ButtonPicture name="store" />
      </span>
    </button>
  )
}

/**
 * `name` becomes part of the path within the pack: "menu" leads to `menu_not_press.png`.
 */
const ButtonPicture = ({ name }: { name: string }) => (
  <WheelPicture
    wheel="missions"
    name={`buttons/not_pressed_icons/${name}_not_press.png`}
    width={32}
    height={32}
  />
)

/**
 * The arrow comes first and points left; `pointsRight` both reverses the row and mirrors the
 * clipped triangle, and one without the other would point into the label.
 */
const Label = ({ text, pointsRight = false }: { text: string; pointsRight?: boolean }) => (
  <span className={`flex items-center ${pointsRight ? 'flex-row-reverse' : ''}`}>
    <span
      className={`h-12 w-4 bg-ink ${pointsRight ? '[clip-path:polygon(0_0,100%_50%,0_100%)]' : '[clip-path:polygon(100%_0,0_50%,100%_100%)]'}`}
    />
    <span className="rounded-4 bg-ink px-8 py-4 text-12 text-white leading-16">{text}</span>
  </span>
)
