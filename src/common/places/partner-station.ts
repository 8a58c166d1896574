import { readOnly } from '@/common/orders/field-kinds'
import { text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** The shop of a partner who refers buyers. */
export const PartnerStation = record(
  {
    zorvoId: text(),
    code: text(),
    name: text(),
    phone: text(),
    email: text(),
    address: text(),
    cityName: text(),
    districtName: text(),
    type: text(),
    companyName: text(),
    cityId: readOnly(text()),
    districtId: readOnly(text()),
    wardId: readOnly(text()),
    wardName: readOnly(text()),
    lat: readOnly(text()),
    shareLink: readOnly(text()),
    avatar: readOnly(text()),
    banner: readOnly(text()),
    referCode: readOnly(text()),
    contactName: readOnly(text()),
    isVerified: readOnly(text()),
  },
  {
    omitAbsent: [
      'cityId',
      'districtId',
      'wardId',
      'wardName',
      'lat',
      'shareLink',
      'avatar',
      'banner',
      'referCode',
      'contactName',
      'isVerified',
    ],
  },
)
export type PartnerStation = Of<typeof PartnerStation>
