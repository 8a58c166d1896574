import { text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

export const PartnerInfo = record({
  userName: text('user_name'),
  companyName: text('company_name'),
  phone: text(),
  fullAddress: text('full_address'),
})
export type PartnerInfo = Of<typeof PartnerInfo>
