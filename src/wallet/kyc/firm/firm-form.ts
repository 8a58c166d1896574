import type { Photo } from '@/platform/device/document-camera'
import { CalendarDay } from '@/platform/format/calendar-day'
import { isPersonName } from '../../base/kit/person-rules'
import type { AccountInfo } from '../../base/session/account-info'
import { birthdayOf, dayOf } from '../account-texts'
import { faultIn, isFirmName, isLicenceNumber, tooLongPlace } from '../rules'
import { accountTypes } from '../type-change-api'
import type { IdentityData, IdentityPhotos } from '../upload/upload-identity'
import type { City, District, Nation, Ward } from './regions'

/** Places for photos, which are filled one after the other. */
export type Slots = readonly (Photo | undefined)[]

export interface FirmForm {
  licence: string
  name: string
  city: City | undefined
  district: District | undefined
  ward: Ward | undefined
  address: string
  phone: string
  taxCode: string
  licenceDay: CalendarDay | undefined
  licencePlace: string
  licencePages: Slots
  /** Of who stands for the firm, as all below. */
  person: string
  birthday: CalendarDay | undefined
  number: string
  numberDay: CalendarDay | undefined
  numberPlace: string
  nation: Nation | undefined
  /** Front and back. */
  cardSides: Slots
}

/** What the wallet knows already. `before` had the account until it became the firm's. */
export function firmForm(account: AccountInfo | undefined, before: AccountInfo['personalInfo']): FirmForm {
  const { businessInfo: firm, personalInfo: person = before } = account ?? {}
  return {
    licence: firm?.passportNo ?? '',
    name: firm?.name ?? '',
    city: undefined,
    district: undefined,
    ward: undefined,
    address: '',
    phone: '',
    taxCode: firm?.taxCode?.trim() ?? '',
    licenceDay: dayOf(firm?.passportCreateDate),
    licencePlace: firm?.passportPlace ?? '',
    licencePages: [undefined, undefined, undefined],
    person: person?.fullName ?? '',
    birthday: birthdayOf(person?.birthDay) ?? new CalendarDay(CalendarDay.today().year - 18, 1, 1),
    number: person?.passportNo ?? '',
    numberDay: dayOf(person?.passportCreateDate),
    numberPlace: person?.passportPlace ?? '',
    nation: undefined,
    cardSides: [undefined, undefined],
  }
}

/** Another city has other districts, and another district other wards. */
export const inCity = (form: FirmForm, city: City): FirmForm =>
  city.cityID === form.city?.cityID ? form : { ...form, city, district: undefined, ward: undefined }

export const inDistrict = (form: FirmForm, district: District): FirmForm =>
  district.districtID === form.district?.districtID ? form : { ...form, district, ward: undefined }

/** The other pages of the licence, the back of the card and the street needn't be there. */
export function isFirmComplete(form: FirmForm): boolean {
  const { city, district, ward, nation, licenceDay, birthday, numberDay, licencePages, cardSides } = form
  const chosen = [
    city,
    district,
    ward,
    nation,
    licenceDay,
    birthday,
    numberDay,
    licencePages[0],
    cardSides[0],
  ]
  return (
    chosen.every((choice) => choice !== undefined) &&
    isLicenceNumber(form.licence) &&
    isFirmName(form.name) &&
    isPersonName(form.person) &&
    form.phone !== '' &&
    !faultIn.phone(form.phone) &&
    [form.licencePlace, form.number, form.numberPlace, form.taxCode].every((text) => text !== '') &&
    !tooLongPlace(form.numberPlace)
  )
}

export const firmData = (form: FirmForm): IdentityData => ({
  accountType: accountTypes.firm,
  authenticationInfoID: '',
  issueDate: form.licenceDay,
  issuePlace: form.licencePlace,
  passportNo: form.licence,
  passportTypeID: '3',
  repreBirthday: form.birthday,
  fullName: form.name,
  repreFullName: form.person,
  reprePassportNo: form.number,
  repreIssueDate: form.numberDay,
  repreIssuePlace: form.numberPlace,
  address: form.address,
  taxCode: form.taxCode.trim(),
  cityID: String(form.city?.cityID ?? ''),
  districtID: String(form.district?.districtID ?? ''),
  wardID: String(form.ward?.wardID ?? ''),
  countryID: String(form.nation?.id ?? ''),
  tel: form.phone,
})

export const firmPhotos = ({ licencePages, cardSides }: FirmForm): IdentityPhotos =>
  [...licencePages, ...cardSides].map((photo) => photo?.content)

/** What the camera names the pages that are taken from each place. */
export const pageNames = ['businessLicenseFile1', 'businessLicenseFile2', 'businessLicenseFile3'] as const

/** Puts new pages into their places, from the one that was tapped on; the others keep theirs. */
export function withPages(pages: Slots, tapped: number, taken: readonly Photo[]): Slots {
  const own = tapped === 2 ? named(pageNames[2], taken) : taken
  return pages.map((page, place) => (place < tapped ? page : (own[place - tapped] ?? page)))
}

export const cardName = 'identifyFile'

/** A single photo shows both sides. */
export function withSides(sides: Slots, taken: readonly Photo[]): Slots {
  const own = named(cardName, taken)
  return own.length === 0 ? sides : [own[0], own.at(-1)]
}

/** The camera may hand over earlier photos, too; those that were chosen without it have names of their own. */
function named(name: string, photos: readonly Photo[]): readonly Photo[] {
  const own = photos.filter((photo) => photo.name.includes(name))
  return own.length > 0 ? own : photos
}
