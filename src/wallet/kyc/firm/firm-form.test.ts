/*
 * Checks the rules of the firm's form: what makes it complete, what a new city or district clears,
 * where new photos go and what is filled in beforehand. Most cases start from one complete form
 * and change a single thing, so a failure points to one rule.
 */
import { expect, test } from 'vitest'
import { CalendarDay } from '@/platform/format/calendar-day'
import {
  type FirmForm,
  firmForm,
  inCity,
  inDistrict,
  isFirmComplete,
  withPages,
  withSides,
} from './firm-form'

/**
 * The content differs with the name, and the names matter: withPages and withSides pick photos by
 * them.
 */
const photo = (name: string) => ({ name, content: new Blob([name]) })
/**
 * Only `four` bears the camera's name for the third page.
 */
const [one, two, three, four] = ['1', '2', '3', 'businessLicenseFile3'].map(photo) as [
  ReturnType<typeof photo>,
  ReturnType<typeof photo>,
  ReturnType<typeof photo>,
  ReturnType<typeof photo>,
]
const day = new CalendarDay(2020, 3, 5)

/**
 * Just complete: the address is still empty, the birthday is firmForm's default, and only the
 * first page and the front of the card are there.
 */
const filled: FirmForm = {
  ...firmForm(undefined, undefined),
  ...{ licence: '0108-123/A', name: 'Công ty "Kim Mã" & Con', licenceDay: day, licencePlace: 'Hà Nội' },
  city: { cityID: 1, name: 'Hà Nội', order: 1 },
  district: { cityID: 1, districtID: 11, name: 'Ba Đình' },
  ward: { cityID: 1, districtID: 11, wardID: 111, name: 'Kim Mã' },
  ...{ phone: '02412345', taxCode: '0108123456', licencePages: [one, undefined, undefined] },
  ...{ person: 'Nguyễn Thị Mai', number: '012345678901', numberDay: day, numberPlace: 'Hà Nội' },
  ...{ nation: { id: 84, name: 'Việt Nam', order: 1 }, cardSides: [two, undefined] },
}

test('a firm is complete without a street, other pages and the back of the card', () => {
  expect(isFirmComplete(filled)).toBe(true)
})

// The eight digits of the complete form pass, while seven or thirteen don't. Pages in the second
// and third place don't make up for an empty first one.
test.each<[string, Partial<FirmForm>]>([
  ['a short phone number', { phone: '0241234' }],
  ['a long phone number', { phone: '0241234567890' }],
  ['no page of the licence', { licencePages: [undefined, one, two] }],
  ['a name with forbidden signs', { name: 'Kim Mã <b>' }],
  ['a foreign letter in the licence', { licence: '0108ü' }],
  ['no tax code', { taxCode: '' }],
])('a firm is incomplete with %s', (_, change) => {
  expect(isFirmComplete({ ...filled, ...change })).toBe(false)
})

test('another city takes district and ward along, the same one keeps them', () => {
  const elsewhere = inCity(filled, { cityID: 2, name: 'Hồ Chí Minh', order: 2 })
  expect(elsewhere).toMatchObject({ district: undefined, ward: undefined, licencePages: filled.licencePages })
  expect(isFirmComplete(elsewhere)).toBe(false)
  // `toBe` asks for the very same object: the same cityID must not even copy the form.
  expect(inCity(filled, { cityID: 1, name: 'Hà Nội', order: 1 })).toBe(filled)
  expect(inDistrict(filled, { cityID: 1, districtID: 12, name: 'Đống Đa' }).ward).toBeUndefined()
})

test.each([
  ['three pages fill all places', [], 0, [one, two, three], [one, two, three]],
  ['a single page leaves the others', [one, two, three], 0, [four], [four, two, three]],
  ['two from the second place', [one], 1, [two, three], [one, two, three]],
  ['the third takes its own only', [one, two], 2, [three, four], [one, two, four]],
  ['none changes nothing', [one, two], 1, [], [one, two, undefined]],
])('%s', (_, before, tapped, taken, after) => {
  // With the second place tapped, `two` and `three` go to places two and three. With the third
  // tapped, only photos named for that page count, so `three` is passed over and `four` is put in.
  expect(withPages([before[0], before[1], before[2]], tapped, taken)).toEqual(after)
})

test('one photo of the card shows both sides', () => {
  // `one` doesn't bear the card's name, so all photos taken are used, and the first is also the
  // last.
  expect(withSides([undefined, undefined], [one])).toEqual([one, one])
  expect(withSides([one, two], [])).toEqual([one, two])
})

test('who had the account before stands for the firm, until the firm tells', () => {
  // 17:00 in UTC on the 14th is midnight in Vietnam, seven hours ahead, so the birthday is the
  // 15th.
  const person = { fullName: 'Nguyễn Thị Mai', birthDay: '14-08-1992 17:00:00' }
  expect(firmForm({ moreInfo: {} }, person)).toMatchObject({
    person: person.fullName,
    birthday: new CalendarDay(1992, 8, 15),
  })
})
