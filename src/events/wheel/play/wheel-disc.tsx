/*
 * Draws a wheel's disc in layers: a face with its sectors, one label for each prize, and a ring of
 * lamps. What ties them together is the place, counted clockwise from 0 at the top: a label stands
 * on the middle of its sector, a lamp half a sector before it. Sizes in cqw are shares of the
 * disc's own width, so these parts grow with it. The face and the lamps are drawn with gradients
 * where the pack has no picture. The lamps' running light is the only state; the turning is left
 * to whoever holds the disc.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { ScaledToFit } from '@/common/ui/dialog/scaled-to-fit'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import type { WheelKind } from '../base/wheel-kind'
import type { Prize } from '../base/wheel-records'
import { useWheelPicture, WheelPicture } from '../kit/wheel-picture'

interface WheelDiscProps {
  wheel: WheelKind
  /**
   * Their order is their order on the disc, and their number is the number of sectors, from which
   * all angles follow.
   */
  prizes: readonly Prize[]
  /** All lamps are lit while the wheel is played; else their light runs round. */
  isPlaying: boolean
}

/** The part of a wheel that turns: its sectors and the lamps between them. It fills its place. */
export function WheelDisc({ wheel, prizes, isPlaying }: WheelDiscProps) {
  // Both labels take the same props, so one loop can render either.
  const Label = wheel === 'sale' ? SaleLabel : MissionsLabel
  return (
    <div className="@container relative size-full">
      <Face wheel={wheel} count={prizes.length} />
      {prizes.map((prize, place) => (
        <Spoke
          // biome-ignore lint/suspicious/noArrayIndexKey: a sector is its place; the same prize may be in several
          key={place}
          turns={place / prizes.length}
        >
          <Label prize={prize} place={place} count={prizes.length} />
        </Spoke>
      ))}
      <Lamps wheel={wheel} count={prizes.length} isPlaying={isPlaying} />
    </div>
  )
}

/** What lies in it stands on the line from the disc's middle up to its rim, which is turned to its place. */
const Spoke = ({ turns, children }: { turns: number; children: ReactNode }) => (
  <div
    className="absolute inset-x-0 top-0 flex h-1/2 origin-bottom justify-center"
    style={{ transform: `rotate(${turns}turn)` }}
  >
    {children}
  </div>
)

/** Packs hold pictures with 6, 8 and 10 sectors. */
function Face({ wheel, count }: { wheel: WheelKind; count: number }) {
  // With another count, such as 7, no picture is asked for and the drawn face is used straight
  // away.
  const isPainted = [6, 8, 10].includes(count)
  // Made before the choice because it serves twice: for counts without a picture, and in place of
  // a picture that can't be shown.
  const plain = <PlainFace wheel={wheel} count={count} />
  if (!isPainted) return plain
  return (
    <WheelPicture
      wheel={wheel}
      name={`graphic_elements/wheel_${count}.png`}
      className="absolute inset-0 size-full"
      instead={plain}
    />
  )
}

function PlainFace({ wheel, count }: { wheel: WheelKind; count: number }) {
  const [even, odd] = wheel === 'sale' ? ['#e5331f', '#fff1c9'] : ['#fff7df', '#ffd978']
  // The gradient starts half a sector before the top, so that the first sector has its middle
  // there, under its label.
  const half = 180 / count
  // With 8 sectors the first colour goes from 0.2 to 44.8 degrees and the second from 45.2 to
  // 89.8; the 0.4 degrees between them blend.
  const parts = Array.from({ length: count }, (_, place) => {
    const color = place % 2 === 0 ? even : odd
    // Borders that aren't quite sharp don't look like stairs.
    return `${color} ${(place * 360) / count + 0.2}deg ${((place + 1) * 360) / count - 0.2}deg`
  })
  return (
    <div
      className="absolute inset-0 rounded-full border-[2.5cqw] border-[#b5190c] shadow-[inset_0_0_0_0.7cqw_#ffcf4a,0_0_0_0.7cqw_#ffcf4a]"
      style={{ background: `conic-gradient(from ${-half}deg, ${parts.join()}) border-box` }}
    />
  )
}

interface LabelProps {
  prize: Prize
  /**
   * Counted from 0. Its parity picks the sale label's text colour, which has to stand out from the
   * sector's: white on even places, red on odd ones.
   */
  place: number
  count: number
}

/** Reads from the middle outwards. */
const SaleLabel = ({ prize: { name = '' }, place, count }: LabelProps) => (
  <span
    className={`absolute top-[20%] flex h-[45%] w-0 items-center justify-center font-bold leading-none ${place % 2 === 0 ? 'text-white' : 'text-[#f44336]'}`}
    style={{ fontSize: count === 10 ? '6cqw' : '7.5cqw' }}
  >
    <span className="-rotate-90 flex w-[22.5cqw] shrink-0 text-center">
      <ScaledToFit>{inTwoLines(name)}</ScaledToFit>
    </span>
  </span>
)

/** Stands upright while its sector is at the top. */
function MissionsLabel({ prize, count }: LabelProps) {
  // A prize without a type matches no case below, and becomes a plain text label without an icon.
  const { type = '', name, textColor } = prize
  // The picture then stands alone, and the name is only its alternative text.
  const isPicture = pictured.includes(type)
  const isBlank = type === 'REWARD_MISSING'
  // A special product brings its own picture. A type that isn't in `icons` gives undefined, and
  // then no icon is rendered.
  const icon = type === 'SPECIAL_PRODUCT' ? prize.image : icons[type]
  // In cqw. A ticket gets 20 on a disc with 6 sectors and 14.8 on others; a blank gets 11.9 with
  // up to 8 sectors and 10.4 with more; a voucher's icon stays at 6.8 beside its text.
  const size = isPicture ? (count === 6 ? 20 : 14.8) : isBlank ? (count > 8 ? 10.4 : 11.9) : 6.8
  return (
    <span
      className="flex h-full flex-col items-center gap-5 pt-[13cqw] text-center font-extrabold leading-none"
      style={{
        width: `${Math.min(100, (200 / count) * 1.1)}%`,
        color: hexToColor(textColor, type === 'VOUCHER_CASHBACK_VEXO' ? '#006837' : '#c1272d'),
        fontSize: isBlank ? 12 : 17,
      }}
    >
      {!isPicture && (
        <span className="flex w-full">
          <ScaledToFit>{inTwoLines(name || 'Undefine')}</ScaledToFit>
        </span>
      )}
      {icon && (
        <WheelPicture
          wheel="missions"
          name={icon}
          alt={isPicture ? (name ?? '') : ''}
          width={`${size}cqw`}
          height={`${size}cqw`}
        />
      )}
    </span>
  )
}

const pictured = ['TICKET', 'COLLECTION', 'SPECIAL_PRODUCT']

/**
 * Names within the pack of the wheel with missions. `SPECIAL_PRODUCT` has no entry, since its
 * picture comes with the prize.
 */
const icons: Readonly<Record<string, string>> = {
  REWARD_MISSING: 'graphic_elements/icon_truot.png',
  VOUCHER_ZORVO: 'graphic_elements/icon_voucher.png',
  VOUCHER_MOMO: 'graphic_elements/icon_voucher.png',
  VOUCHER_CASHBACK_VEXO: 'graphic_elements/icon_tien_ich.png',
  TICKET: 'graphic_elements/icon_so_do.png',
  COLLECTION: 'graphic_elements/icon_so_do.png',
}

function inTwoLines(name: string): ReactNode {
  const words = name.split(' ')
  if (words.length < 2) return name
  // Rounded down, so an odd word goes to the second line: 5 words become 2 and 3.
  const middle = Math.floor(words.length / 2)
  return (
    <>
      {words.slice(0, middle).join(' ')} <br />
      {words.slice(middle).join(' ')}
    </>
  )
}

/** They stand on the borders between the sectors. */
function Lamps({ wheel, count, isPlaying }: { wheel: WheelKind; count: number; isPlaying: boolean }) {
  // Half seconds since the light began to run; at 0 all lamps are dark.
  const [step, setStep] = useState(0)
  useEffect(() => {
    // The timer of the idle time has already been cleared by the cleanup when this run begins.
    if (isPlaying) return
    setStep(0)
    // Counts on from the last value, because the effect doesn't run again for each step and would
    // otherwise see an old one.
    const timer = setInterval(() => setStep((last) => last + 1), 500)
    return () => clearInterval(timer)
  }, [isPlaying])
  const on = useWheelPicture(wheel, 'graphic_elements/light_on.png')
  const off = useWheelPicture(wheel, 'graphic_elements/light_off.png')

  // With 8 lamps, step 1 lights only place 0, since floor(0 / 8) is 0 and floor(-1 / 8) is -1. At
  // step 8 all are lit, at step 9 place 0 goes out, at step 16 all are dark, and step 17 begins
  // anew.
  return Array.from({ length: count }, (_, place) => {
    // One after the other lights up, and then goes out.
    const isLit = isPlaying || Math.floor((step - 1 - place) / count) % 2 === 0
    // A lit lamp takes far more room than a dark one, as its light spreads around it. It is
    // centred on its point, so the change of size doesn't move it.
    const [picture, size] = isLit ? [on, wheel === 'sale' ? 25 : 13.2] : [off, 3.6]
    return (
      <Spoke
        // biome-ignore lint/suspicious/noArrayIndexKey: a lamp is its place
        key={place}
        turns={(place - 0.5) / count - 0.0019}
      >
        <span
          data-lit={isLit}
          className="-translate-y-1/2 absolute top-[-2.2%] bg-center bg-contain bg-no-repeat"
          style={{
            width: `${size}cqw`,
            height: `${size}cqw`,
            backgroundImage: picture ? `url("${picture}")` : isLit ? glow : unlit,
          }}
        />
      </Spoke>
    )
  })
}

/**
 * Stands in for the lit picture: a small white core whose light fades out towards the edge.
 */
const glow = 'radial-gradient(closest-side, #fff 14%, #ffe98a 22%, #ffd54a66 45%, transparent)'
const unlit = 'radial-gradient(closest-side, #c9862b 70%, transparent 75%)'
