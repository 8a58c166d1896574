import { type PointerEvent, type ReactNode, type Ref, useRef } from 'react'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import type { WheelKind } from '../base/wheel-kind'
import { WheelPicture } from '../kit/wheel-picture'
import { speedAlongRim } from './wheel-motion'

interface SpinningWheelProps {
  wheel: WheelKind
  disc: ReactNode
  /** What is turned, and the tip that the sectors' edges kick. */
  discRef: Ref<HTMLDivElement>
  pointerRef: Ref<HTMLDivElement>
  turns: number | undefined
  /** There is nothing to play with: a touch asks why, and a finger may move the page. */
  isBlocked: boolean
  onBlocked: () => void
  onTap: () => void
  /** A finger moves the disc by an angle. */
  onDrag: (angle: number) => void
  /** It has let go, at a speed in pixels a second; 0 when it left the disc before. */
  onRelease: (velocity: number) => void
}

/** A wheel that can be tapped in its middle or flung at its rim. It fills a square. */
export function SpinningWheel({
  wheel,
  disc,
  discRef,
  pointerRef,
  turns,
  isBlocked,
  onBlocked,
  onTap,
  onDrag,
  onRelease,
}: SpinningWheelProps) {
  const drag = useRef<Drag>(undefined)

  const hold = (event: PointerEvent<HTMLDivElement>) => {
    if (isBlocked || drag.current) return
    event.currentTarget.setPointerCapture(event.pointerId)
    drag.current = { pointer: event.pointerId, places: [placeOf(event.currentTarget, event)] }
  }
  const move = (event: PointerEvent<HTMLDivElement>) => {
    const { current } = drag
    if (current?.pointer !== event.pointerId || current.leftAt !== undefined) return
    const place = placeOf(event.currentTarget, event)
    if (place.isOutside) {
      current.leftAt = place.time
      return
    }
    const last = current.places.at(-1) ?? place
    // A slow phone tells of many touches at once, with the moment of each.
    const passed = event.nativeEvent.getCoalescedEvents?.() ?? []
    const places = passed.map((touch) => placeOf(event.currentTarget, touch))
    current.places = [...current.places, ...places, place].filter(
      ({ time }) => place.time - time < remembered,
    )
    // The shorter way round: a finger may pass the top.
    const angle = angleOf(place) - angleOf(last)
    onDrag(Math.abs(angle) > Math.PI ? angle - Math.sign(angle) * 2 * Math.PI : angle)
  }
  const release = (event: PointerEvent<HTMLDivElement>) => {
    const { current } = drag
    if (!current && isBlocked) return onBlocked()
    if (current?.pointer !== event.pointerId) return
    drag.current = undefined
    const isFlung = current.leftAt === undefined || event.timeStamp - current.leftAt <= 50
    onRelease(isFlung ? velocityOf(current, event.timeStamp) : 0)
  }
  const cancel = () => {
    if (!drag.current) return
    drag.current = undefined
    onRelease(0)
  }

  return (
    <div className="@container relative size-full">
      <div
        className={`absolute inset-0 flex items-center justify-center ${isBlocked ? '' : 'touch-pinch-zoom'}`}
        onPointerDown={hold}
        onPointerMove={move}
        onPointerUp={release}
        onPointerCancel={cancel}
      >
        <div ref={discRef} className="size-[86%] will-change-transform">
          {disc}
        </div>
      </div>
      <BouncingButton
        scaleFactor={0.9}
        label={turns === undefined ? 'Quay' : `Quay, còn ${turns} lượt`}
        className="-translate-1/2 absolute top-1/2 left-1/2 flex size-[25cqw] items-center justify-center"
        onPressed={isBlocked ? onBlocked : onTap}
      >
        <WheelPicture
          wheel={wheel}
          name="graphic_elements/center.png"
          className="absolute inset-0 size-full"
        />
        <span
          className={`relative flex flex-col items-center font-extrabold leading-none ${wheel === 'sale' ? 'gap-[1cqw] text-white' : 'text-[#fefede]'}`}
        >
          <span className={wheel === 'sale' ? 'text-[10.5cqw]' : 'text-[8.3cqw]'}>{turns}</span>
          <span className={wheel === 'sale' ? 'text-[4cqw]' : 'text-[3.2cqw]'}>LƯỢT</span>
        </span>
      </BouncingButton>
      <Pointer wheel={wheel} tip={pointerRef} />
    </div>
  )
}

/** Over the disc's upper rim. Its tip turns about a point near its top. */
const Pointer = ({ wheel, tip }: { wheel: WheelKind; tip: Ref<HTMLDivElement> }) =>
  wheel === 'sale' ? (
    <div className="pointer-events-none absolute inset-x-0 top-[3.7cqw] mx-auto h-[16.7cqw] w-[35cqw]">
      <WheelPicture
        wheel={wheel}
        name="graphic_elements/cursor_background.png"
        alignment="top"
        className="absolute inset-0 size-full"
      />
      <div ref={tip} className="absolute inset-x-0 top-[1cqw] mx-auto w-[5cqw] origin-[50%_25%]">
        <WheelPicture wheel={wheel} name="graphic_elements/cursor_only.png" className="w-full" />
      </div>
    </div>
  ) : (
    <div className="pointer-events-none absolute inset-x-0 top-[4.4cqw] mx-auto h-[16.7cqw] w-[35cqw]">
      <WheelPicture
        wheel={wheel}
        name="graphic_elements/play_cursor.png"
        alignment="top"
        className="size-full"
      />
    </div>
  )

type FingerEvent = Pick<PointerEvent, 'clientX' | 'clientY' | 'timeStamp'>

/** A finger's place, seen from the disc's middle. */
interface Place {
  x: number
  y: number
  time: number
  isOutside: boolean
}

interface Drag {
  pointer: number
  /** The latest ones. */
  places: readonly Place[]
  leftAt?: number
}

function placeOf(wheel: Element, { clientX, clientY, timeStamp }: FingerEvent): Place {
  const { left, top, width } = wheel.getBoundingClientRect()
  const [x, y] = [clientX - left - width / 2, clientY - top - width / 2]
  return { x, y, time: timeStamp, isOutside: Math.max(Math.abs(x), Math.abs(y)) > width / 2 }
}

/** Clockwise from the top. */
const angleOf = ({ x, y }: Place) => Math.atan2(x, -y)

/** A finger that rested before it let go gives no speed. */
function velocityOf({ places, leftAt }: Drag, now: number): number {
  const [first, last] = [places[0], places.at(-1)]
  if (!first || !last || last.time <= first.time || (leftAt ?? now) - last.time > resting) return 0
  const seconds = (last.time - first.time) / 1000
  return speedAlongRim(last, { x: (last.x - first.x) / seconds, y: (last.y - first.y) / seconds })
}

/** Milliseconds. */
const remembered = 100
const resting = 80
