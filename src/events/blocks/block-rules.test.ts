/*
 * Checks the small pure rules behind several event blocks: texts and bars of deals, links into
 * sales, voucher analytics, the registration form and the titles of sale slots. Records are read
 * from raw members with the same readers the blocks use, so that names and defaults of the fields
 * are tested along with the rules.
 */
import { expect, test, vi } from 'vitest'
import { EventProduct } from '../base/products/event-product'
import { SaleSession } from '../base/products/sale-records'
import { slotTime, slotTitle } from '../base/products/slot-texts'
import { faultIn, RegistrationData, yearsOf } from './registration/registration-form'
import { dailySaleLink, flashSaleLink, landingLink } from './sales/sale-links'
import { shownShare, soldText } from './sales/sold-bar'
import { viewOf } from './shop-vouchers/seen-vouchers'
import { CampaignVoucher } from './shop-vouchers/shop-vouchers-api'

const site = 'https://zorvo.example'
const product = (members: object) => EventProduct.read(members)

// One sold of ten is a share of 0.1, yet the bar shows 0.2, while three of ten show their true
// 0.3. Eight of ten change the text to "Sắp hết". With "burn" the bar is full although the text
// still counts.
test.each([
  [{ quantity: 10, remain: 10 }, 'Đang bán', 0],
  [{ quantity: 10, remain: 9 }, 'Đã bán 1', 0.2],
  [{ quantity: 10, remain: 7 }, 'Đã bán 3', 0.3],
  [{ quantity: 10, remain: 2 }, 'Sắp hết', 0.8],
  [{ quantity: 10, remain: 0 }, 'Cháy hàng', 1],
  // Some were given back.
  [{ quantity: 10, remain: 15 }, 'Đang bán', 0],
  [{ quantity: 10, remain: 7, product_display: 'burn' }, 'Đã bán 3', 1],
  [{ quantity: 10, remain: 0, product_display: 'buy_later' }, 'Sắp bán', 1],
])('of a deal with %o one reads "%s"', (members, text, share) => {
  expect(soldText(product(members))).toBe(text)
  expect(shownShare(product(members))).toBeCloseTo(share)
})

test('links name the products and the place in the sale as its pages read them', () => {
  const [one, other] = [product({ id: 11 }), product({ id: 12 })]
  // The spelling differs by page: fromitem here, fromItem in the other two links.
  expect(flashSaleLink(one, { slotId: 5, category_group_id: 0 })).toBe(
    `${site}/flash-sale?fromitem=11&slotId=5&category_group_id=0`,
  )
  // A slot or group that isn't given is written out as null, not left out.
  expect(dailySaleLink(one, {})).toBe(
    `${site}/su-kien/deal-soc-moi-ngay?fromItem=11&slotId=null&category_group_id=null`,
  )
  // The address already has a query, so the members are joined to it with &, and the comma between
  // the ids is encoded.
  expect(landingLink(`${site}/flash-sale?a=1`, [one, other], { slotId: 5 })).toBe(
    `${site}/flash-sale?a=1&fromItem=11%2C12&slotId=5&category_group_id=null`,
  )
})

test('analytics hear of two vouchers above each other at once, and of a last one alone', () => {
  const vouchers = [1, 2, 3].map((id) =>
    CampaignVoucher.read({ voucher_code: `V${id}`, shop_id: id, campaign_id: 7, voucher_value: id * 1000 }),
  )
  expect(viewOf(vouchers, 0, 2)).toEqual({
    voucher_id: 'V1,V2',
    shop_id: '1,2',
    campaign_id: '7,7',
    value: '1000,2000',
    position: '0,1',
  })
  // The second number is how many stand above each other, so column 1 starts at 1 * 2 = 2, where
  // V3 is the last one left.
  expect(viewOf(vouchers, 1, 2)).toMatchObject({ voucher_id: 'V3', position: '2' })
})

// Each case mends the fault before it, which pins the order: year, gender, card number. Blanks
// count as an empty number; 8 digits are refused and 12 pass.
test.each([
  [{ cardNumber: '' }, 'Không được bỏ trống năm sinh'],
  [{ year: 1990, cardNumber: '' }, 'Không được bỏ trống giới tính'],
  [{ year: 1990, gender: 'Nam', cardNumber: '  ' }, 'Không được bỏ trống CMND hoặc CCCD chủ xe'],
  [{ year: 1990, gender: 'Nam', cardNumber: '12345678' }, 'CMND hoặc CCCD không hợp lệ'],
  [{ year: 1990, gender: 'Nam', cardNumber: '123456789012' }, undefined],
])('the first fault in %o', (form, message) => expect(faultIn(form)?.message).toBe(message))

// Both ends count: 2005 - 1990 + 1 = 16. A reversed or half-open range gives no years.
test.each([
  [{ year_start: 1990, year_end: 2005 }, 16],
  [{ year_start: 2005, year_end: 1990 }, 0],
  [{ year_start: 1990 }, 0],
])('the years of %o', (range_year_list, count) =>
  expect(yearsOf(RegistrationData.read({ range_year_list }))).toHaveLength(count),
)

test('slots are called by what they sell now, or by their day', () => {
  // Titles depend on today's date, so the clock is fixed first.
  vi.useFakeTimers({ now: new Date('2026-05-06T10:00:00+07:00') })
  const starts = [
    '2026-05-06 09:00:00',
    '2026-05-06 21:00:00',
    '2026-05-07 09:00:00',
    '2026-05-08 00:00:00',
    '2026-05-09 09:00:00',
  ]
  const session = SaleSession.read({ current_slot: '1', slots: starts.map((slot, id) => ({ id, slot })) })
  const titles = (isDaily: boolean) => session.slots.map((slot) => slotTitle(slot, session, isDaily))
  // Days go by the calendar, not by hours: midnight of 8 May is 38 hours away and still "Ngày
  // mốt". Later days show day and month. The daily form differs just for today's slots.
  expect(titles(false)).toEqual(['Đang bán', 'Sắp bán', 'Ngày mai', 'Ngày mốt', '9/5'])
  expect(titles(true)).toEqual(['Hôm nay', 'Hôm nay', 'Ngày mai', 'Ngày mốt', '9/5'])
  expect(session.slots.map(slotTime).slice(0, 2)).toEqual(['09:00', '21:00'])
  vi.useRealTimers()
})
