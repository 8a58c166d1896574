/*
 * Shows a bottom sheet in which the buyer picks a status and a range of days. FilterSheet edits a
 * draft of the current filter, and only the apply button closes the sheet with it, which settles
 * the promise of showFilterSheet. Tapping a date field puts DatePanel in the place of that button
 * until a day is confirmed or cancelled, so a half-turned date can't be applied.
 */
import { type ReactNode, useState } from 'react'
import { DateWheels, dayWithin } from '@/common/ui/dates/date-wheels'
import { Radio, RadioGroup } from '@/common/ui/input/radio-group'
import { TextField } from '@/common/ui/input/text-field'
import { WideButton } from '@/common/ui/kit/buttons'
import { KeyboardArrowIcon } from '@/common/ui/kit/keyboard-arrow-icon'
import { showTopupActionSheet } from '@/common/ui/popup/action-sheets'
import { CalendarDay } from '@/platform/format/calendar-day'
import { dateText } from '@/platform/format/date-texts'
import { useClose } from '@/platform/navigation/use-route'
import { BaseTopupBottomSheet } from '../../base/pickers/base-topup-bottom-sheet'
import type { OrderFilter, StatusOption } from './orders-api'

/** Lets the buyer say which orders to show; answers nothing when they turn back. */
export const showFilterSheet = (
  current: OrderFilter,
  statuses: readonly StatusOption[],
): Promise<OrderFilter | undefined> =>
  showTopupActionSheet<OrderFilter>(<FilterSheet current={current} statuses={statuses} />)

/**
 * These names are also keys of OrderFilter, so one value can both read and set the matching day.
 */
type End = 'from' | 'to'

function FilterSheet({ current, statuses }: { current: OrderFilter; statuses: readonly StatusOption[] }) {
  const close = useClose<OrderFilter>()
  // A draft that starts from the current filter; the caller sees no change until apply closes the
  // sheet with it.
  const [filter, setFilter] = useState(current)
  // The date field being edited; undefined while the apply button is shown.
  const [turning, setTurning] = useState<End>()
  // Set by a failed apply and kept until the reset. Each error also asks whether its own day is
  // missing, so it goes away once that day is filled in.
  const [isIncomplete, setIsIncomplete] = useState(false)
  // The first status is only marked as chosen here. A filter that had none is still applied
  // without one unless the buyer taps an option.
  const { status = statuses[0], from, to } = filter

  const apply = () => {
    // Both days or neither: with only a start, `!from` is false and `!to` is true, so the sheet
    // stays open and the empty field shows its error.
    if (!from === !to) close(filter)
    else setIsIncomplete(true)
  }
  const dateField = (end: End, label: string, hint: string, error: string) => (
    <TextField
      readOnly
      label={label}
      placeholder={hint}
      value={dateText(filter[end])}
      onClick={() => setTurning(end)}
      error={isIncomplete && !filter[end] ? error : undefined}
    />
  )
  return (
    <BaseTopupBottomSheet
      title="Bộ lọc chi tiết"
      titleFontSize={16}
      rightButton={<span className="p-8 font-bold text-14 text-muted">Bỏ chọn</span>}
      onRightButtonTap={() => {
        // Leaving the days out clears them. The sheet stays open, so the reset reaches the order
        // list only through apply.
        setFilter({ status: statuses[0] })
        setTurning(undefined)
        setIsIncomplete(false)
      }}
    >
      <div className="flex h-[calc(100dvh-160px)] flex-col">
        <div className="min-h-0 grow overflow-y-auto overscroll-contain">
          {statuses.length > 0 && (
            <Group title="TRẠNG THÁI ĐƠN HÀNG">
              <RadioGroup label="Trạng thái đơn hàng" className="flex flex-col">
                {statuses.map((option) => {
                  // Compared by id, because the status in the filter may be another object than
                  // the one in the list.
                  const isChosen = option.id === status?.id
                  return (
                    <Radio
                      key={option.id}
                      isChosen={isChosen}
                      onChoose={() => setFilter({ ...filter, status: option })}
                      className={`items-center gap-8 px-16 py-12 text-14 ${isChosen ? 'bg-surface' : ''}`}
                    >
                      {option.text}
                    </Radio>
                  )
                })}
              </RadioGroup>
            </Group>
          )}
          <Group title="NGÀY THÁNG CỤ THỂ">
            <div className="flex flex-col gap-24 px-16 pt-8 pb-16">
              {dateField('from', 'Ngày bắt đầu', 'Chọn ngày bắt đầu', 'Vui lòng chọn ngày bắt đầu')}
              {dateField('to', 'Ngày kết thúc', 'Chọn ngày kết thúc', 'Vui lòng chọn ngày kết thúc')}
            </div>
          </Group>
        </div>
        {turning ? (
          <DatePanel
            key={turning}
            first={turning === 'to' ? from : undefined}
            last={(turning === 'from' && to) || CalendarDay.today()}
            initial={filter[turning]}
            onClose={(day) => {
              // Cancelling passes no day and keeps the former one; the panel closes either way.
              if (day) setFilter({ ...filter, [turning]: day })
              setTurning(undefined)
            }}
          />
        ) : (
          <footer className="border-utility-line border-t px-12 pt-12 pb-[max(12px,env(safe-area-inset-bottom))]">
            <WideButton label="Áp dụng" onTap={apply} />
          </footer>
        )}
      </div>
    </BaseTopupBottomSheet>
  )
}

/**
 * Folding removes the children from the page, but choices survive because they are kept in
 * FilterSheet, not in here.
 */
function Group({ title, children }: { title: string; children: ReactNode }) {
  const [isOpen, setIsOpen] = useState(true)
  return (
    <section className="border-utility-line not-first:mt-10 not-first:border-t">
      <h3>
        <button
          type="button"
          aria-expanded={isOpen}
          onClick={() => setIsOpen(!isOpen)}
          className="flex w-full items-center justify-between px-16 py-12 font-bold text-12 text-muted"
        >
          {title}
          <KeyboardArrowIcon isUp={isOpen} />
        </button>
      </h3>
      {isOpen && children}
    </section>
  )
}

/**
 * The bounds keep the range in order: a start may go up to the chosen end, or today if there is
 * none, and an end runs from the chosen start to today.
 */
interface DatePanelProps {
  initial: CalendarDay | undefined
  first: CalendarDay | undefined
  last: CalendarDay
  /** Gets the day that stood there, unless the buyer turned back. */
  onClose: (day?: CalendarDay) => void
}

/**
 * The wheels change only the panel's own day, and OK hands it on. That state is set up once per
 * mount, so the sheet keys the panel by field: going straight from one field to the other begins
 * anew instead of carrying the day over.
 */
function DatePanel({ initial, first, last, onClose }: DatePanelProps) {
  const [day, setDay] = useState(() => dayWithin(initial ?? last, first ?? last, last))
  return (
    <section aria-label="Chọn ngày">
      <div className="flex justify-between bg-surface text-16 text-info">
        <button type="button" className="p-16" onClick={() => onClose()}>
          Huỷ bỏ
        </button>
        <button type="button" className="p-16 font-semibold" onClick={() => onClose(day)}>
          OK
        </button>
      </div>
      <DateWheels value={day} first={first} last={last} monthWord="Tháng" onChange={setDay} />
    </section>
  )
}
