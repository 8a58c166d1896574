/*
 * Lays out the days of a sale as picture banners that wrap into centred rows. The server's data
 * gives each day its width, and the first day sets one height for the whole block, handed down as
 * a CSS variable. A tap on a banner reports the click and opens the day's link; a second button,
 * drawn until the day's end date, puts the event into the calendar.
 */
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { ImageEx } from '@/common/ui/media/image-ex'
import { int, list, maybe, or, text } from '@/platform/json/fields'
import { parseReal } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'
import { router } from '@/platform/navigation/router'
import { useBlockClick } from '../../base/blocks/block-context'
import { type BlockProps, eventBlock } from '../../base/blocks/event-block'
import { addToCalendar } from '../../base/blocks/reminder'

/**
 * Sizes and alarm are read as optional, so a missing one falls back to its default instead of
 * entering the height's division as nothing.
 */
const Day = record({
  image: text('image_url'),
  imageWidth: or(maybe.int('image_url_width'), 500),
  imageHeight: or(maybe.int('image_url_height'), 333),
  title: text('image_title'),
  /** Of the screen's: "50%". */
  width: text('mobile_width'),
  link: text('navigation_link'),
  /** Seconds since 1970, as are the others. Until then the buyer can be reminded. */
  endDate: int('end_date'),
  buttonColor: text('btn_background_color'),
  buttonTextColor: text('btn_text_color'),
  eventTitle: text('schedule_title'),
  eventNote: text('schedule_note'),
  eventStart: int('schedule_start_date'),
  eventEnd: int('schedule_end_date'),
  alarm: or(maybe.int('schedule_alert_before'), 5),
})
type Day = Of<typeof Day>

const EventCalendarData = record({ days: list(Day) })

/** The days of a sale, each with a way to put it into one's own calendar. */
function EventCalendar({ data: { days } }: BlockProps<Of<typeof EventCalendarData>>) {
  const [first] = days
  // The height below is taken from the first day, so an empty list has to end here.
  if (!first) return null
  // All rows are as high as the first day's picture.
  const height = (widthOf(first) * first.imageHeight) / first.imageWidth
  // In vw, since widths are percentages of the screen: a first day of "50%" with a picture of 500
  // by 333 gives 50 * 333 / 500 = 33.3vw. The banners and the rounding of their buttons both read
  // it.
  return (
    <div className="flex flex-wrap justify-center gap-y-6" style={{ '--height': `${height}vw` }}>
      {days.map((day, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: days are known by their place
        <DayBanner key={place} day={day} />
      ))}
    </div>
  )
}

function DayBanner({ day }: { day: Day }) {
  const click = useBlockClick()
  // The click is reported before the router is called, while the page is still the one that was
  // tapped.
  const open = () => {
    click({ identifier: 'url', value: day.link, action: 'click_open' })
    void router.show(day.link)
  }
  const remind = () =>
    addToCalendar(
      {
        title: day.eventTitle,
        description: day.eventNote,
        startAt: day.eventStart,
        endAt: day.eventEnd,
        alarm: day.alarm,
      },
      { done: 'Thêm vào lịch thành công', failed: 'Không thêm được vào lịch' },
    )
  // Whether the reminder is offered is decided while drawing, with endDate turned from seconds
  // into milliseconds. A button already on screen when that moment passes stays until the next
  // drawing.
  return (
    <div className="relative h-(--height)" style={{ width: `${widthOf(day)}%` }}>
      <button
        type="button"
        className="block size-full"
        aria-label={day.title || 'Xem chi tiết'}
        onClick={open}
      >
        <ImageEx url={day.image} fit="cover" className="size-full" />
      </button>
      {Date.now() < day.endDate * 1000 && (
        <button
          type="button"
          onClick={() => void remind()}
          className="absolute bottom-6 left-1/2 w-[min(30vw,77%)] -translate-x-1/2 rounded-[calc(0.13*var(--height))] border border-black/12 py-6 text-12 leading-none"
          style={{
            background: hexToColor(day.buttonColor, 'white'),
            color: hexToColor(day.buttonTextColor, 'black'),
          }}
        >
          NHẮC TÔI
        </button>
      )}
    </div>
  )
}

/**
 * A bare number used both as a percentage of the row and as vw in the height: "50%" gives 50.
 * Where parseReal finds no number, the day takes the full width, 100.
 */
const widthOf = ({ width }: Day): number => parseReal(width.replace('%', '')) ?? 100

export default eventBlock('event_calendar', EventCalendarData, EventCalendar)
