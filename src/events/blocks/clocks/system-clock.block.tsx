/*
 * Shows a running clock that follows the server and not the device. The page's content gives the
 * distance between the two once, and each tick adds it to the device's time.
 */
import { useEffect, useState } from 'react'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { DateTime } from '@/platform/format/date-time'
import { text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { type BlockProps, eventBlock } from '../../base/blocks/event-block'
import { useEventPageState } from '../../base/page/use-event-page'

const SystemClockData = record({ background: text('background_color'), color: text('text_color') })

/** The server's time of the day, by which its sales begin. */
function SystemClock({ data }: BlockProps<Of<typeof SystemClockData>>) {
  // With a `currentTime` of 10,000 and a `toldAt` of 7,000 the server is 3,000 ms ahead. Without a
  // server time the distance is 0 and the device's own time is shown.
  const ahead = useEventPageState(({ content }) =>
    content?.info.currentTime ? content.info.currentTime - content.toldAt : 0,
  )
  const [now, setNow] = useState(Date.now)
  useEffect(() => {
    // The time is read afresh at each tick, so late ticks don't add up to an error.
    const timer = setInterval(() => setNow(Date.now()), 1000)
    return () => clearInterval(timer)
  }, [])
  return (
    <p
      role="timer"
      className="mx-auto h-30 w-227 rounded-full text-center font-bold text-14 leading-30 tabular-nums"
      style={{ background: hexToColor(data.background, 'black'), color: hexToColor(data.color, 'white') }}
    >
      GIỜ HỆ THỐNG {new DateTime(now + ahead).format('HH:mm:ss')}
    </p>
  )
}

export default eventBlock('system_clock', SystemClockData, SystemClock)
