import { text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

export const PartnerInfoEntity = record({
  userName: text('user_name'),
  companyName: text('company_name'),
  phone: text(),
  fullAddress: text('full_address'),
})
export type PartnerInfoEntity = Of<typeof PartnerInfoEntity>
