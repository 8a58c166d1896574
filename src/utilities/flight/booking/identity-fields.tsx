/*
 * Shows the four fields of a passenger's identity document: type, number, issuing country and
 * expiry date. The values come from `passenger` and go back through `onType`, so nothing is stored
 * here. The type comes first: without it the other fields are disabled, and it decides how they
 * are checked. Type, country and date are picked in sheets, and only the number is typed.
 */
import type { ReactNode } from 'react'
import { pickDate } from '@/common/ui/dates/pick-date'
import { TextField } from '@/common/ui/input/text-field'
import { Icon } from '@/common/ui/media/icon'
import { showTopupActionSheet } from '@/common/ui/popup/action-sheets'
import { CalendarDay } from '@/platform/format/calendar-day'
import { dateText } from '@/platform/format/date-texts'
import { hideKeyboard, useClose } from '@/platform/navigation/use-route'
import type { Fetched } from '@/platform/state/fetched'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { IdentifyType } from '../../base/passengers/identify-type'
import type { PassengerInfo } from '../../base/passengers/passenger-info'
import { BaseTopupBottomSheet } from '../../base/pickers/base-topup-bottom-sheet'
import type { Country } from '../flight-api'
import { type FlightOrder, lastFlightDay } from '../flight-order'
import { isIdentifyDateOfExpiryValid } from '../passenger-validity'
import { DayField, DocumentNumberField } from '../views/passenger-fields'
import type { Changes } from './passenger-forms'
import { pickCountry } from './pick-country'
import { RadioRows } from './radio-rows'
import { missing, wrong } from './text-rules'

interface IdentityFieldsProps {
  order: FlightOrder
  passenger: PassengerInfo
  countries: Fetched<readonly Country[]>
  /**
   * Gets just the fields that change; one given as `undefined` is cleared.
   */
  onType: (changes: Changes) => void
  /** Puts the field whose text is typed where saved passengers are offered. */
  wrap: (field: ReactNode) => ReactNode
}

/** The document with which a passenger flies. */
export function IdentityFields({ order, passenger, countries, onType, wrap }: IdentityFieldsProps) {
  const { identifyType: type, number = '', issuingCountry, expiryDate } = passenger
  const isCard = type === 'IdentificationCard'

  const pickType = useOneAtATime(async () => {
    // Puts away a keyboard left open by typing in another field before the sheet comes up.
    hideKeyboard()
    const chosen = await showTopupActionSheet<IdentifyType>(<TypeSheet chosen={type} />)
    // Closing the sheet without a choice leaves the document as it was.
    if (!chosen) return
    // Number and expiry belong to the old document, so they are emptied, even if the same type is
    // picked again. An identity card gets its country here because that field is disabled for it;
    // for a passport it has to be picked.
    onType({
      identifyType: chosen,
      number: undefined,
      expiryDate: undefined,
      issuingCountry: chosen === 'IdentificationCard' ? vietnam : undefined,
    })
  })
  const chooseCountry = useOneAtATime(async () => {
    hideKeyboard()
    const country = await pickCountry({ countries, chosen: issuingCountry?.countryCode })
    if (country) onType({ issuingCountry: country })
  })
  const pickExpiry = useOneAtATime(async () => {
    hideKeyboard()
    const today = CalendarDay.today()
    // Days from today up to the same date 22 years on can be picked: on 10 May 2030, until 10 May
    // 2052.
    const last = new CalendarDay(today.year + 22, today.month, today.day)
    const day = await pickDate(expiryDate ?? today, { first: today, last })
    if (day) onType({ expiryDate: day })
  })

  // An empty number is refused for both types. An identity card needs 9 or 12 characters, so 10
  // are refused; a passport's number only has to be there.
  const numberFault = (text: string) => {
    if (!text) return wrong
    return isCard && text.length !== 9 && text.length !== 12 ? 'Chỉ nhập 9 hoặc 12 số' : undefined
  }
  const expiryFault = (text: string) => {
    // The date is optional on an identity card, as its label says, and required on a passport.
    if (!text) return isCard ? undefined : wrong
    // `text` only tells whether there is a date. The check itself takes the date from `passenger`
    // and compares it with the day of the last flight, so on a round trip the way back counts.
    if (isIdentifyDateOfExpiryValid(passenger, lastFlightDay(order))) return undefined
    return `Ngày hết hạn phải lớn hơn ${isCard ? '1 ngày' : '6 tháng'} kể từ ngày bay`
  }
  return (
    <>
      <TextField
        label="Loại giấy tờ tùy thân"
        value={type ? IdentifyType[type].title : ''}
        readOnly
        onClick={pickType}
        validate={missing}
        after={arrow}
      />
      {wrap(
        <DocumentNumberField
          value={number}
          onChange={(text) => onType({ number: text })}
          isCard={isCard}
          length={type ? IdentifyType[type].maxLength : 1}
          disabled={!type}
          validate={numberFault}
        />,
      )}
      <TextField
        label="Quốc gia cấp"
        value={issuingCountry?.countryName ?? ''}
        readOnly
        onClick={chooseCountry}
        disabled={!type || isCard}
        validate={missing}
        after={arrow}
      />
      <DayField
        label={isCard ? 'Ngày hết hạn (không bắt buộc)' : 'Ngày hết hạn'}
        value={dateText(expiryDate)}
        onPick={pickExpiry}
        disabled={!type}
        validate={expiryFault}
      />
    </>
  )
}

/** The country of every identity card. */
const vietnam = { countryCode: 'VNM', countryName: 'Việt Nam' }

/**
 * Read only when the fields render, so it may stand below them in the module.
 */
const arrow = <Icon name="chevronDown" className="size-20 shrink-0 text-utility-muted" />

function TypeSheet({ chosen }: { chosen: IdentifyType | undefined }) {
  // `close` takes the chosen type, which `pickType` then gets as the result of the sheet.
  const close = useClose<IdentifyType>()
  return (
    <BaseTopupBottomSheet title="Chọn loại giấy tờ tùy thân" titleFontSize={16}>
      <div className="pt-8 pb-30">
        <RadioRows
          options={['IdentificationCard', 'Passport'] as const}
          textOf={(type) => IdentifyType[type].title}
          isChosen={(type) => type === chosen}
          onChoose={close}
        />
      </div>
    </BaseTopupBottomSheet>
  )
}
