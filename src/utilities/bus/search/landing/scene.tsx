/*
 * Plays the landing scene with CSS animations alone: each start is a delay counted from the first
 * drawing, with no timer or state behind it. `Moved` puts a list of animations on an element, and
 * nested ones add their movements up. The order hangs on two moments, `tapped` and `told`: the
 * phone rises from 500 ms, is tapped at 1900, the van leaves, the coach sets off at 2700, and the
 * words come at 4200. The animation names have to match keyframes in the stylesheet.
 */
import type { CSSProperties, ReactNode } from 'react'
import { elasticOutBy } from '@/common/ui/motion/elastic-out'
import { decelerate } from '@/common/ui/scroll/tween'
import { wantsLessMotion } from '@/platform/device/less-motion'
import { Balloon, Coach, Hand, Phone, Shadow, Skyline, Trees, Van } from './pictures'
import './scene.css'

/**
 * A hand taps a phone, one bus leaves, another arrives and tells what is to come; played once. `scale` is 1 on a tall
 * screen and less on a lower one.
 */
export const Scene = ({ scale }: { scale: number }) => {
  // Places are pixels for a scene at full height: at a scale of 0.8, `at(228)` gives 182.4.
  const at = (top: number): CSSProperties => ({ top: top * scale })
  // Widths are in `cqw`, shares of this section's width, which is why it is a container. The
  // layers overlap in the order they are written: the hill covers the foot of the phone, and the
  // coach drives in front of the hill.
  return (
    <section
      aria-label="Vé xe sắp ra mắt"
      className="@container relative grow overflow-clip bg-[#e8f4fc]"
      style={{ minHeight: 660 * scale }}
    >
      <div className="absolute inset-x-0 top-0">
        <Skyline />
      </div>
      <div className="absolute inset-x-0 mx-auto w-[88cqw]" style={at(228)}>
        <Trees />
      </div>

      <div className="absolute right-35" style={{ ...at(139), width: `${44 * scale}cqw` }}>
        <Moved by={[`bus-leaving 1600ms ${decelerate} ${tapped}ms forwards`]}>
          <Moved
            by={[trembling(0, 1800), trembling(tapped, 1600)]}
            style={{ '--trembling': '0.5px' } as CSSProperties}
          >
            <div className="-scale-x-100">
              <Van />
            </div>
          </Moved>
        </Moved>
      </div>

      <div className="absolute inset-x-0 mx-auto w-[44cqw]" style={at(83)}>
        <Moved by={[`phone-rising 1500ms ${springy} 500ms backwards`]}>
          <Moved by={[`phone-growing 1050ms ${springy} 500ms backwards`]}>
            <Phone />
            <Moved by={[appearing(160, tapped)]} className="absolute inset-0">
              <Phone isLit />
            </Moved>
            <TappingHand />
          </Moved>
        </Moved>
      </div>

      <Moved
        by={[appearing(300, told), unfolding(decelerate)]}
        className="absolute right-[12cqw] w-[35cqw]"
        style={at(12)}
      >
        <Balloon />
      </Moved>

      <Hill top={317 * scale} />

      <div className="absolute left-30" style={{ ...at(342), width: `${70 * scale}cqw` }}>
        <Moved
          by={[appearing(1, tapped), `bus-arriving 1600ms ${beyondAndBack} ${tapped + 800}ms backwards`]}
        >
          <Moved by={[trembling(tapped, 2400)]} style={{ '--trembling': '1px' } as CSSProperties}>
            <Coach />
          </Moved>
          <div className="-mt-5">
            <Shadow />
          </div>
        </Moved>
      </div>

      <Moved
        by={[appearing(300, told), unfolding(beyondAndBack)]}
        className="absolute inset-x-25 text-center"
        style={at(493)}
      >
        <h2 className="font-bold text-24 text-body">ĐI ĐỂ TRỞ VỀ</h2>
        <p className="mt-8 font-bold text-14 text-[#636363]">
          Zorvo sắp ra mắt dịch vụ Vé xe với nhiều ưu đãi bất ngờ. Cùng Zorvo về nhà đón Tết bạn nhé!
        </p>
      </Moved>
    </section>
  )
}

/** Milliseconds from the beginning until the phone is tapped, and until the words appear. */
const tapped = 1900
/**
 * 4200. The coach starts at 2700 and needs 1600, so the words begin 100 ms before it stands still.
 */
const told = tapped + 2300

const springy = elasticOutBy(0.9)
/**
 * The last value lies above 1, so a movement goes past its end and then settles back.
 */
const beyondAndBack = 'cubic-bezier(0.175, 0.885, 0.32, 1.275)'

/**
 * In the shorthand the first time is the duration and the second the delay. `backwards` applies
 * the first keyframe during the delay; without it the element would be seen in its final look
 * before its turn.
 */
const appearing = (duration: number, delay: number) => `scene-appearing ${duration}ms ${delay}ms backwards`
const unfolding = (easing: string) => `scene-unfolding 300ms ${easing} ${told}ms backwards`
/**
 * Takes the delay first, unlike `appearing`. The number of runs follows from the duration: 1800 /
 * 50 is 36. Since `alternate` plays every second run in reverse, an even number ends where it
 * began, so durations should be multiples of 100.
 */
const trembling = (delay: number, duration: number) =>
  `bus-trembling 50ms linear ${delay}ms ${duration / 50} alternate`

interface MovedProps {
  /** Animations, each of another property or at another time. */
  by: readonly string[]
  className?: string
  style?: CSSProperties
  children: ReactNode
}

/**
 * The order of the spread matters: the `animation` shorthand resets delay and duration, so the
 * zeros for less motion have to come after it. A single value there applies to every animation in
 * the list, and each jumps to its end.
 */
const Moved = ({ by, className, style, children }: MovedProps) => (
  <div className={className} style={{ ...style, animation: by.join(', '), ...(wantsLessMotion() && atOnce) }}>
    {children}
  </div>
)

/** The scene as it ends. */
const atOnce: CSSProperties = { animationDelay: '0s', animationDuration: '0s' }

/** Comes from below, taps and vanishes, with a ring under its finger. */
const TappingHand = () => (
  <Moved
    by={['scene-appearing 400ms 920ms backwards', 'scene-vanishing 400ms 1760ms forwards']}
    className="absolute top-1/2 left-[55%] size-35 -translate-y-1/2"
  >
    <Moved by={[`hand-coming 1400ms ${decelerate} 500ms backwards`]}>
      <svg viewBox="0 0 35 35" className="absolute inset-0 overflow-visible" aria-hidden="true">
        <circle
          cx="14"
          cy="14"
          r="30"
          fill="none"
          stroke="#ff5555"
          strokeWidth="1.5"
          style={{ animation: `tap-spreading 70ms ${decelerate} 1830ms backwards` }}
        />
      </svg>
      <Hand />
    </Moved>
  </Moved>
)

/**
 * The drawing begins at -20 and is pulled up by the same amount, so its zero line lies at `top`
 * while the crest rises above it. It is stretched to the full width without keeping proportions.
 * The block below fills the rest down to the bottom and overlaps by 1, which leaves no gap between
 * the two.
 */
const Hill = ({ top }: { top: number }) => (
  <div className="absolute inset-x-0 bottom-0 flex flex-col" style={{ top }}>
    <svg
      viewBox="0 -20 100 90"
      preserveAspectRatio="none"
      className="-mt-20 h-90 w-full shrink-0"
      aria-hidden="true"
    >
      <path d="M0 25C40 -70 54 140 100 50V70H0z" fill="#eee" />
    </svg>
    <div className="-mt-1 grow bg-[#eee]" />
  </div>
)
