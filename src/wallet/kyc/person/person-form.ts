/*
 * Holds the rules of a person's form apart from its page: how it is filled from the account, when
 * it is complete, and how it becomes the data to send. The functions are pure, and the number is
 * kept as typed, so they trim it themselves.
 */
import type { CalendarDay } from '@/platform/format/calendar-day'
import { isPersonName } from '../../base/kit/person-rules'
import type { AccountInfo } from '../../base/session/account-info'
import { birthdayOf, dayOf } from '../account-texts'
import { tooLongAddress, tooLongPlace } from '../rules'
import { accountTypes } from '../type-change-api'
import type { IdentityData } from '../upload/upload-identity'

export interface PersonForm {
  name: string
  birthday: CalendarDay | undefined
  address: string
  /** Of the identity card or the passport. */
  number: string
  /**
   * Undefined until a day is known or chosen, which keeps the form incomplete.
   */
  issueDay: CalendarDay | undefined
  issuePlace: string
}

/** What the wallet knows already. */
export const personForm = (account: AccountInfo | undefined): PersonForm => {
  // Without an account or personalInfo the empty object makes the form start blank.
  const { fullName, birthDay, address, passportNo, passportCreateDate, passportPlace } =
    account?.personalInfo ?? {}
  return {
    name: fullName ?? '',
    birthday: birthdayOf(birthDay),
    address: address ?? '',
    number: passportNo?.trim() ?? '',
    issueDay: dayOf(passportCreateDate),
    issuePlace: passportPlace ?? '',
  }
}

/**
 * A number of mere spaces counts as empty. The address is checked for its length alone.
 */
export const isPersonComplete = ({ name, birthday, address, number, issueDay, issuePlace }: PersonForm) =>
  isPersonName(name) &&
  birthday !== undefined &&
  !tooLongAddress(address) &&
  number.trim() !== '' &&
  issueDay !== undefined &&
  issuePlace !== '' &&
  !tooLongPlace(issuePlace)

/** Identity cards have digits only, passports a letter. */
export const isOnCard = ({ number }: PersonForm): boolean => /^\d{1,18}$/.test(number.trim())

/**
 * The type follows from the number: "012345678" gives '1', "B1234567" gives '2'.
 */
export const personData = (form: PersonForm): IdentityData => ({
  accountType: accountTypes.person,
  authenticationInfoID: '',
  issueDate: form.issueDay,
  issuePlace: form.issuePlace,
  passportNo: form.number.trim(),
  passportTypeID: isOnCard(form) ? '1' : '2',
  birthday: form.birthday,
  fullName: form.name,
  address: form.address,
})
