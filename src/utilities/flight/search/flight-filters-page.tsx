/*
 * Edits a draft of the flight filters and hands it over through `close` when "Áp dụng" is tapped.
 * The price fields, the preset buttons and the check boxes keep no values of their own: each shows
 * a part of the draft and reports a new part, which `change` merges into it. Resetting puts
 * `noFilters` into the draft as well, so it too takes effect only once applied. A section of check
 * boxes is left out when the caller has no options for it.
 */
import { useState } from 'react'
import { AppBar } from '@/common/ui/frame/app-bar'
import { CheckBox } from '@/common/ui/input/check-box'
import { TextField } from '@/common/ui/input/text-field'
import { BaseCardWithTitle } from '@/common/ui/kit/base-card'
import { BigButton } from '@/common/ui/kit/buttons'
import { CloseButton } from '@/common/ui/kit/close-button'
import { ImageEx } from '@/common/ui/media/image-ex'
import { Scroller } from '@/common/ui/scroll/scroller'
import { groupDigits } from '@/platform/format/money'
import { hideKeyboard, useClose } from '@/platform/navigation/use-route'
import {
  anyHour,
  anyPrice,
  type FilterOption,
  type FlightFilters,
  noFilters,
  type Range,
} from './flight-filters'

export interface FiltersPageProps {
  filters: FlightFilters
  /** Those of the flights on show. */
  airlines: readonly FilterOption[]
  classes: readonly FilterOption[]
}

export default function FlightFiltersPage({ filters: first, airlines, classes }: FiltersPageProps) {
  const close = useClose<FlightFilters>()
  // Only seeds the draft: a later change of the prop doesn't reach a page that is already mounted.
  const [filters, setFilters] = useState(first)
  // Merges into the latest draft, not into that of this render, so two parts changed before the
  // next render both survive. The merge is shallow: whoever alters one end of a range has to pass
  // the whole range, as the price fields do with `...price`.
  const change = (part: Partial<FlightFilters>) => setFilters((filters) => ({ ...filters, ...part }))
  const { price, hours, hiddenAirlines, hiddenClasses } = filters
  return (
    <div className="flex size-full flex-col bg-surface">
      <AppBar title="Bộ lọc" leading={<CloseButton className="m-12" />} />
      <div className="min-h-0 grow">
        <Scroller className="flex flex-col gap-12 p-12">
          <BaseCardWithTitle title="Lọc theo giá">
            <div className="flex gap-12 px-12 text-14 max-[340px]:flex-col">
              <PriceField
                hint="Từ giá thấp nhất"
                value={price.from}
                onChange={(from) => change({ price: { ...price, from: from ?? 0 } })}
              />
              <PriceField
                hint="Đến giá cao nhất"
                value={price.to}
                onChange={(to) => change({ price: { ...price, to: to ?? Infinity } })}
              />
            </div>
            <Presets
              presets={prices}
              none={anyPrice}
              chosen={price}
              className="grid-cols-3"
              onChange={(price) => change({ price })}
            />
          </BaseCardWithTitle>
          <BaseCardWithTitle title="Lọc theo giờ khởi hành">
            <Presets
              presets={times}
              none={anyHour}
              chosen={hours}
              className="grid-cols-2"
              onChange={(hours) => change({ hours })}
            />
          </BaseCardWithTitle>
          {airlines.length > 0 && (
            <BaseCardWithTitle title="Lọc theo hãng">
              <Options
                options={airlines}
                hidden={hiddenAirlines}
                onChange={(hidden) => change({ hiddenAirlines: hidden })}
              />
            </BaseCardWithTitle>
          )}
          {classes.length > 0 && (
            <BaseCardWithTitle title="Lọc theo hạng ghế">
              <Options
                options={classes}
                hidden={hiddenClasses}
                onChange={(hidden) => change({ hiddenClasses: hidden })}
              />
            </BaseCardWithTitle>
          )}
        </Scroller>
      </div>
      <footer className="flex gap-12 bg-white p-12 pb-[calc(12px+env(safe-area-inset-bottom))]">
        <BigButton
          style="Secondary"
          label="Thiết lập lại"
          onTap={() => setFilters(noFilters)}
          className="flex-1"
        />
        <BigButton label="Áp dụng" onTap={() => close(filters)} className="flex-1" />
      </footer>
    </div>
  )
}

/**
 * Neighbours share a border, and `isIn` counts both ends, so a fare of exactly 300.000 passes the
 * first preset and the second. The last one has no upper limit, which the field beside it shows as
 * empty.
 */
const prices = [
  { name: 'Dưới 300K', range: { from: 0, to: 300_000 } },
  { name: '300K~550K', range: { from: 300_000, to: 550_000 } },
  { name: '550K~2M', range: { from: 550_000, to: 2_000_000 } },
  { name: '2M~3M', range: { from: 2_000_000, to: 3_000_000 } },
  { name: '3M~7M', range: { from: 3_000_000, to: 7_000_000 } },
  { name: 'Trên 7M', range: { from: 7_000_000, to: Infinity } },
]

/**
 * Compared with fractions of hours: 06:30 becomes 6.5 and falls into the second preset alone,
 * while 12:00 sharp passes both the second and the third.
 */
const times = [
  { name: 'Trước 06:00', range: { from: 0, to: 6 } },
  { name: '06:00 - 12:00', range: { from: 6, to: 12 } },
  { name: '12:00 - 18:00', range: { from: 12, to: 18 } },
  { name: 'Sau 18:00', range: { from: 18, to: 24 } },
]

interface PriceFieldProps {
  hint: string
  /**
   * An open end, 0 below or Infinity above, is drawn as an empty field, so that the hint is seen.
   */
  value: number
  /** Nothing for an empty field. */
  onChange: (value: number | undefined) => void
}

/**
 * Turns the number into grouped text and back: 300000 is shown as "300.000", and without the dots
 * it is read as 300000 again. Leading zeros are dropped, so a lone 0 leaves the field empty and is
 * reported as undefined. What that means is up to the page: 0 for the lower end, Infinity for the
 * upper one.
 */
const PriceField = ({ hint, value, onChange }: PriceFieldProps) => (
  <TextField
    placeholder={hint}
    value={value > 0 && Number.isFinite(value) ? groupDigits(String(value)) : ''}
    // More digits than a number can hold would come back as others.
    format={(text) => groupDigits(text.replace(/\D/g, '').replace(/^0+/, '').slice(0, 12))}
    onChange={(text) => onChange(text ? Number(text.replaceAll('.', '')) : undefined)}
    inputMode="numeric"
    isClearable
    className="min-w-0 flex-1"
  />
)

interface PresetsProps {
  presets: readonly { name: string; range: Range }[]
  /** What another tap on the chosen one leaves. */
  none: Range
  /**
   * Needn't be one of the presets: a price typed by hand leaves them all unpressed unless it
   * happens to match.
   */
  chosen: Range
  onChange: (range: Range) => void
  /** Tells the columns. */
  className: string
}

const Presets = ({ presets, none, chosen, onChange, className }: PresetsProps) => (
  <div className={`grid gap-x-18 gap-y-12 p-12 text-14 max-[340px]:gap-x-8 ${className}`}>
    {presets.map(({ name, range }) => {
      // Compares the ends, not the objects, since typing builds a new range: 300000 and 550000
      // typed into the fields light up the second price.
      const isChosen = range.from === chosen.from && range.to === chosen.to
      return (
        <button
          key={name}
          type="button"
          aria-pressed={isChosen}
          onClick={() => {
            // A price field above may still have the keyboard open when a preset is tapped.
            hideKeyboard()
            onChange(isChosen ? none : range)
          }}
          className="h-40 rounded-4 border border-utility-muted border-dashed text-utility-ink transition-transform active:scale-90 aria-pressed:border-transparent aria-pressed:bg-utility-red aria-pressed:text-white"
        >
          {name}
        </button>
      )
    })}
  </div>
)

interface OptionsProps {
  options: readonly FilterOption[]
  /**
   * Keys of the unticked boxes. As it tells what is off, an empty list ticks everything, and an
   * option not named here starts out ticked.
   */
  hidden: readonly string[]
  onChange: (hidden: readonly string[]) => void
}

/**
 * Unticking appends a key and ticking filters it out again, each time into a new array, because
 * the list belongs to the draft and mustn't be altered in place. With "a" hidden, unticking "b"
 * reports "a" and "b"; ticking "a" then leaves "b".
 */
const Options = ({ options, hidden, onChange }: OptionsProps) => (
  <ul className="divide-y divide-dashed divide-line px-12">
    {options.map(({ key, name, logo }) => (
      <li key={key}>
        <CheckBox
          isChecked={!hidden.includes(key)}
          onChange={(isShown) =>
            onChange(isShown ? hidden.filter((other) => other !== key) : [...hidden, key])
          }
          className="items-center gap-18 py-12 text-14 text-utility-ink"
        >
          <span className="flex items-center gap-8">
            {logo && <ImageEx url={logo} width={39} height={24} fit="contain" />}
            {name}
          </span>
        </CheckBox>
      </li>
    ))}
  </ul>
)
