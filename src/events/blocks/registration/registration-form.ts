/*
 * Describes a registration block's data, checks the buyer's form and sends it. The sheet calls
 * faultIn first and goes on to register when nothing is wrong, since register checks nothing
 * itself. Both answer undefined when all is well and otherwise carry a message for the buyer. The
 * client at the end decides which answers count as success.
 */
import { mayHaveActed } from '@/platform/http/outcome-of'
import { int, list, maybe, one, text } from '@/platform/json/fields'
import { isJsonObject } from '@/platform/json/json-object'
import { readText } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'
import { fail, ok } from '@/platform/result/result'
import { buyerHeaders, createEventClient } from '../../base/services/event-client'

export const RegistrationData = record({
  isRegistered: int('register_status'),
  label: text('button_text'),
  color: text('text_color'),
  background: text('button_background_color'),
  registeredLabel: text('active_button_text'),
  registeredColor: text('active_text_color'),
  registeredBackground: text('active_button_background_color'),
  title: text('popup_title'),
  note1: text('popup_note_1'),
  note2: text('popup_note_2'),
  note3: text('popup_note_3'),
  genders: list(record({ title: text() }), 'gender_list'),
  years: one(record({ first: maybe.int('year_start'), last: maybe.int('year_end') }), 'range_year_list'),
})
export type RegistrationData = Of<typeof RegistrationData>

/**
 * Year and gender are missing until chosen. The card number is text, so leading zeros stay and its
 * length can be checked.
 */
export interface RegistrationForm {
  year?: number
  gender?: string
  /** Of the identity card. */
  cardNumber: string
}

export interface FormFault {
  field: keyof RegistrationForm
  message: string
}

/** The first thing that is wrong with a form. */
export function faultIn({ year, gender = '', cardNumber }: RegistrationForm): FormFault | undefined {
  // The checks stop at the first fault, so the buyer sees one message at a time. A year of 0
  // counts as missing.
  if (!year) return { field: 'year', message: 'Không được bỏ trống năm sinh' }
  if (gender.trim() === '') return { field: 'gender', message: 'Không được bỏ trống giới tính' }
  if (cardNumber.trim() === '')
    return { field: 'cardNumber', message: 'Không được bỏ trống CMND hoặc CCCD chủ xe' }
  // The length counts as typed, blanks included: 9 digits with a blank after them make 10 and are
  // turned down.
  if (cardNumber.length !== 9 && cardNumber.length !== 12)
    return { field: 'cardNumber', message: 'CMND hoặc CCCD không hợp lệ' }
  return undefined
}

/** The years of birth that can be chosen. */
export function yearsOf({ years: { first, last } }: RegistrationData): readonly number[] {
  // Both ends belong to the range: 1990 to 1992 gives three years. A missing end or a reversed
  // range gives none, and of more than 200 years the later ones are cut off.
  if (first === undefined || last === undefined || last < first) return []
  // A mistyped year mustn't fill the phone's memory.
  return Array.from({ length: Math.min(last - first + 1, 200) }, (_, place) => first + place)
}

/** Answers what went wrong; nothing when the buyer is registered. */
export async function register({ year, gender, cardNumber }: RegistrationForm): Promise<string | undefined> {
  const body = { fullName: null, cmnd: cardNumber, gender, year_of_birth: year }
  const answer = await client.post('event/deal-soc-xe-may/save-customer/', body, { headers: buyerHeaders() })
  if (answer.ok) return undefined
  const { failure } = answer
  // Tested first because the service may have stored the data although no clear answer came. The
  // text therefore calls the outcome unknown instead of failed.
  if (mayHaveActed(failure))
    return 'Chưa rõ thông tin đã được ghi nhận hay chưa. Vui lòng kiểm tra kết nối mạng rồi gửi lại.'
  // A refusal's own message is shown if it has one; an empty message or another kind of failure
  // gives the general text.
  return (failure.kind === 'refused' && failure.message) || 'Không tải được dữ liệu. Xin vui lòng thử lại'
}

/**
 * May stand below register, which reads it when called and not while the module loads.
 */
const client = createEventClient({
  accepts: (status) => status >= 200 && status <= 299,
  open(answer) {
    // An answer can be a refusal despite its 2xx status: an object whose error reads "1" is one,
    // and so is anything that isn't an object, then with an empty message.
    if (isJsonObject(answer) && readText(answer.error) !== '1') return ok(answer)
    const message = isJsonObject(answer) ? readText(answer.errMsg) : ''
    return fail({ kind: 'refused' as const, code: '1', message, answer })
  },
})
