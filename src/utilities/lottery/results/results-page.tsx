/*
 * Collects a station, a day and a number, plus a symbol for northern tickets, and asks the server
 * for the draw. Submitting runs the fields' validation first, then check sends the ticket, stores
 * the answer and shows its notice in a dialog. The prize table appears below the form once an
 * answer contains a draw. The button at the bottom closes the page with true, which tells the
 * opener that the buyer wants tickets.
 */
import { useState } from 'react'
import { pickDate } from '@/common/ui/dates/pick-date'
import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { TextField } from '@/common/ui/input/text-field'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { Scroller } from '@/common/ui/scroll/scroller'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { CalendarDay } from '@/platform/format/calendar-day'
import { rootNavigator } from '@/platform/navigation/navigator'
import { hideKeyboard, useClose, useRoute } from '@/platform/navigation/use-route'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { type DrawResult, getDrawResult, type Station } from '../lottery-api'
import { pickStation } from './pick-station'
import { PrizeTable } from './prize-table'
import { isNorthern, numberFault, ticketToCheck } from './ticket-check'

/** Compares a ticket with the draw of a province's lottery. */
export default function ResultsPage({ stations }: { stations: readonly Station[] }) {
  const close = useClose<true>()
  // Kept so that check can tell, after its request, whether this page is still open.
  const route = useRoute()
  const [station, setStation] = useState<Station>()
  const [day, setDay] = useState<CalendarDay>()
  const [number, setNumber] = useState('')
  const [symbol, setSymbol] = useState('')
  // The last successful answer. A failed request leaves it alone, so an earlier table stays
  // visible behind the failure dialog.
  const [result, setResult] = useState<DrawResult>()

  const chooseStation = useOneAtATime(async () => {
    // Without a choice this is undefined, and the former station stays.
    const chosen = await pickStation(stations)
    if (chosen) setStation(chosen)
  })
  const chooseDay = useOneAtATime(async () => {
    // Taken at each opening, not once per page, so the range is right even if the page stayed open
    // past midnight.
    const today = CalendarDay.today()
    // The range runs from 31 days back up to today: on 31 March of a common year it starts on 28
    // February. The picker opens on the day chosen before, or else on today.
    const chosen = await pickDate(day ?? today, { first: today.plus(-31), last: today })
    if (chosen) setDay(chosen)
  })
  const check = useOneAtATime(async () => {
    // Both fields have validators that demand a value; this check also narrows the types for the
    // ticket below.
    if (!station || !day) return
    // ticketToCheck blanks the symbol unless the station is northern. If 'AB' was typed for a
    // northern station and a southern one chosen afterwards, the field is hidden but its state
    // remains, and the ticket goes out with an empty symbol.
    const ticket = ticketToCheck({ date: day.format('dd/MM/yyyy'), station, number, symbol })
    const answer = await withSpinner(getDrawResult(ticket))
    // The buyer may have left during the request; a dialog would then cover some other page.
    if (!rootNavigator.isOpen(route)) return
    // Set before the dialog is awaited, so the table is updated while the notice is still showing
    // instead of after it is dismissed.
    if (answer.ok) setResult(answer.value)
    await (answer.ok ? showNotice(answer.value) : showFailure())
  })

  return (
    <BannerPage title="Kết quả XSKT" leading={<BackButton />}>
      <div className="flex h-full flex-col">
        <Scroller className="min-h-0 grow bg-line">
          <form
            noValidate
            className="mb-8 flex flex-col gap-16 bg-white p-16"
            onSubmit={(event) => {
              // Keeps the browser from submitting the form itself, which would reload the page and
              // lose its state.
              event.preventDefault()
              hideKeyboard()
              // The form is noValidate, so the browser doesn't check it on submit and the check
              // has to be asked for here.
              if (event.currentTarget.checkValidity()) check()
            }}
          >
            <h2 className="font-bold text-16 text-utility-ink">Dò kết quả</h2>
            <TextField
              readOnly
              label="Đài mở thưởng"
              placeholder="Chọn đài"
              value={station?.name ?? ''}
              validate={() => (station ? undefined : 'Chọn đài mở thưởng')}
              onClick={chooseStation}
            />
            <TextField
              readOnly
              label="Ngày mở thưởng"
              placeholder="Chọn ngày mở thưởng"
              value={day?.format('dd/MM/yyyy') ?? ''}
              validate={() => (day ? undefined : 'Chọn ngày mở thưởng')}
              onClick={chooseDay}
            />
            <div className="flex gap-16">
              <TextField
                className="min-w-0 flex-1"
                label="Dãy số của bạn"
                placeholder="Nhập dãy số của bạn"
                inputMode="numeric"
                value={number}
                format={(text) => text.replace(/\D/g, '').slice(0, 6)}
                validate={(text) => numberFault(text, station)}
                onChange={setNumber}
              />
              {isNorthern(station) && (
                <TextField
                  className="min-w-0 flex-1"
                  label="Ký hiệu vé"
                  placeholder="Nhập ký hiệu vé"
                  autoCapitalize="characters"
                  value={symbol}
                  format={(text) =>
                    text
                      .replace(/[^a-z, 0-9]/gi, '')
                      .slice(0, 4)
                      .toUpperCase()
                  }
                  validate={(text) => (text.trim() ? undefined : 'Nhập ký hiệu vé')}
                  onChange={setSymbol}
                />
              )}
            </div>
            <button
              type="submit"
              className="mx-auto h-48 w-111 rounded-4 bg-brand font-bold text-14 text-white"
            >
              Dò kết quả
            </button>
          </form>
          {result?.draw && <PrizeTable draw={result.draw} />}
        </Scroller>
        <BottomButton label="Mua vé số" onTap={() => close(true)} />
      </div>
    </BannerPage>
  )
}

async function showNotice({ notice }: DrawResult): Promise<void> {
  // An answer without a notice opens no dialog; the table, if there is a draw, is all the buyer
  // sees.
  if (!notice) return
  const { title, content, image, btnText } = notice
  // The image decides the dialog's type. An empty button text is replaced just like an absent one,
  // since || is used.
  await showBilvoDialog({
    type: image ? 'FullImage' : 'FullContent',
    title,
    content,
    image,
    imageHeight: 200,
    singleButtonBuilder: { buttonText: btnText || 'Đã hiểu' },
  })
}

const showFailure = () =>
  showBilvoDialog({
    content: 'Đã có lỗi xảy ra, xin vui lòng thử lại!',
    singleButtonBuilder: { buttonText: 'Đã hiểu' },
  })
