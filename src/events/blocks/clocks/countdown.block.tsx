/*
 * Counts down to a moment given as a number of seconds after the page was told. That moment is
 * worked out in milliseconds, and the time left is split into days and a rest shorter than a day.
 * Each part gets a box, though the box for days is often left out.
 */
import { useCountdown } from '@/common/ui/countdown/use-countdown'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { clockParts } from '@/platform/format/time-texts'
import { int, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { type BlockProps, eventBlock } from '../../base/blocks/event-block'
import { useEventPageState } from '../../base/page/use-event-page'

const CountdownData = record({
  /** Seconds, from when the page was told. */
  waitTime: int('wait_time'),
  background: text('background_color'),
  numberColor: text('number_color'),
  textColor: text('text_color'),
})

/** Counts down to a moment in round boxes. */
function CountdownBlock({ data }: BlockProps<Of<typeof CountdownData>>) {
  const toldAt = useEventPageState(({ content }) => content?.toldAt) ?? 0
  // A `waitTime` of 600 ends 600,000 ms after `toldAt`. Counting from there, and not from the
  // first render, keeps a block that is mounted late from starting over.
  const seconds = useCountdown(toldAt + data.waitTime * 1000) / 1000
  const days = Math.floor(seconds / 86_400)
  const [hours = '', minutes = '', rest = ''] = clockParts(seconds % 86_400)
  const units = [
    [hours, 'GIỜ'],
    [minutes, 'PHÚT'],
    [rest, 'GIÂY'],
  ]
  // The days stand in front only while at least one is left: 90,000 seconds give "1" and a rest of
  // one hour, and the box goes when less than a day remains. A wait of zero or less shows "00"
  // days from the start.
  if (days > 0 || data.waitTime <= 0) units.unshift([days > 0 ? String(days) : '00', 'NGÀY'])
  return (
    <div role="timer" className="flex h-100 items-center justify-center gap-10 px-8">
      {units.map(([value, unit]) => (
        <div key={unit} className="min-w-0 max-w-60 grow basis-0 text-center">
          <span
            className="flex aspect-square w-full items-center justify-center rounded-full font-medium text-24 tabular-nums"
            style={{
              background: hexToColor(data.background || '#f1f1f1'),
              color: hexToColor(data.numberColor || '#666666'),
            }}
          >
            {value}
          </span>
          <span
            className="mt-5 block text-18 leading-20 tracking-tight whitespace-nowrap"
            style={{ color: hexToColor(data.textColor || '#ffffff') }}
          >
            {unit}
          </span>
        </div>
      ))}
    </div>
  )
}

export default eventBlock('countdown', CountdownData, CountdownBlock)
