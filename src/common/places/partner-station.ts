import { text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** The shop of a partner who refers buyers. */
export const PartnerStation = record({
  zorvoId: text(),
  code: text(),
  name: text(),
  phone: text(),
  email: text(),
  address: text(),
  cityId: text(),
  cityName: text(),
  districtId: text(),
  districtName: text(),
  wardId: text(),
  wardName: text(),
  lat: text(),
  shareLink: text(),
  avatar: text(),
  banner: text(),
  type: text(),
  referCode: text(),
  contactName: text(),
  companyName: text(),
  isVerified: text(),
})
export type PartnerStation = Of<typeof PartnerStation>
