import { useEffect, useEffectEvent, useRef, useState } from 'react'

type Range = readonly [number, number]

interface RangeSliderProps {
  label: string
  min: number
  max: number
  /** How many equal steps lie between the ends; it moves freely without. */
  steps: number | undefined
  value: Range
  /** Without it there is one thumb, and the range reaches to the maximum. */
  hasUpper: boolean
  textOf: (value: number) => string
  /** Told once a thumb has been let go, elsewhere than it was. */
  onChange: (range: Range) => void
}

/** A part of a scale between two thumbs. */
export function RangeSlider({ label, min, max, steps, value, hasUpper, textOf, onChange }: RangeSliderProps) {
  const [held, setHeld] = useState<Range>()
  const [lower, upper] = held ?? value
  const span = max - min || 1
  const end = steps ?? 1
  const placeOf = (value: number) => ((value - min) / span) * end
  const withThumb = (isUpper: boolean, place: number): Range => {
    const moved = min + (place / end) * span
    return isUpper ? [lower, Math.max(moved, lower)] : [Math.min(moved, upper), upper]
  }
  const drop = (isUpper: boolean, place: number) => {
    const next = withThumb(isUpper, place)
    setHeld(undefined)
    // A thumb that lies between two steps stays there until it is moved.
    if (held && next.some((end, index) => end !== value[index])) onChange(next)
  }
  const thumb = (isUpper: boolean) => (
    <Thumb
      label={`${label}, ${isUpper ? 'đến' : 'từ'}`}
      text={textOf(isUpper ? upper : lower)}
      end={end}
      isStepped={steps !== undefined}
      place={placeOf(isUpper ? upper : lower)}
      // At the maximum, only the lower one can still be moved.
      isAbove={!isUpper && lower > min + span / 2}
      onMove={(place) => setHeld(withThumb(isUpper, place))}
      onDrop={(place) => drop(isUpper, place)}
    />
  )
  return (
    <div className="px-16 pb-12">
      <div className="flex justify-between text-12 text-muted" aria-hidden="true">
        <span>{textOf(lower)}</span>
        <span>{textOf(upper)}</span>
      </div>
      <div className="relative h-40">
        <div className="absolute inset-x-8 top-19 h-2 rounded-full bg-line">
          <div
            className="absolute inset-y-0 bg-utility-red"
            style={{
              left: `${(placeOf(lower) / end) * 100}%`,
              right: `${100 - (placeOf(upper) / end) * 100}%`,
            }}
          />
        </div>
        {thumb(false)}
        {hasUpper && thumb(true)}
      </div>
    </div>
  )
}

interface ThumbProps {
  label: string
  text: string
  end: number
  isStepped: boolean
  place: number
  isAbove: boolean
  onMove: (place: number) => void
  onDrop: (place: number) => void
}

function Thumb({ label, text, end, isStepped, place, isAbove, onMove, onDrop }: ThumbProps) {
  const input = useRef<HTMLInputElement>(null)
  const drop = useEffectEvent((place: number) => onDrop(place))
  useEffect(() => {
    const element = input.current
    // React's own "change" tells of every move.
    const tell = () => element && drop(element.valueAsNumber)
    element?.addEventListener('change', tell)
    return () => element?.removeEventListener('change', tell)
  }, [])
  return (
    <input
      ref={input}
      type="range"
      aria-label={label}
      aria-valuetext={text}
      min={0}
      max={end}
      step={isStepped ? 1 : 'any'}
      value={place}
      onChange={({ target }) => onMove(target.valueAsNumber)}
      className={`pointer-events-none absolute inset-0 m-0 w-full appearance-none bg-transparent outline-none ${isAbove ? 'z-1' : ''} [&::-webkit-slider-thumb]:pointer-events-auto [&::-webkit-slider-thumb]:size-16 [&::-webkit-slider-thumb]:appearance-none [&::-webkit-slider-thumb]:rounded-full [&::-webkit-slider-thumb]:border-2 [&::-webkit-slider-thumb]:border-utility-red [&::-webkit-slider-thumb]:bg-[#ffe3e5] [&::-webkit-slider-thumb]:transition-transform active:[&::-webkit-slider-thumb]:scale-160 focus-visible:[&::-webkit-slider-thumb]:ring-4 focus-visible:[&::-webkit-slider-thumb]:ring-brand-line`}
    />
  )
}
