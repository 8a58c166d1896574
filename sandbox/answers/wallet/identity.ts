/*
 * Plays the change of an account's type and the proof of identity, and lists places for address
 * forms. What changes is kept in `walletUser.account`, which `accountInfo` lays over its defaults,
 * so the next account request shows it. The places are fixed.
 */
import { http } from 'msw'
import { walletAnswer } from './core'
import { walletUser } from './session'
import { bodyOf, refuseCode, wrongCode } from './sign-in'

/**
 * Not sorted by `order`: the entry with order 2 comes first.
 */
const cities = [
  { cityID: 2, name: 'Hồ Chí Minh', order: 2 },
  { cityID: 1, name: 'Hà Nội', order: 1 },
  { cityID: 3, name: 'Đà Nẵng', order: 3 },
]
const districts = [
  { cityID: 1, districtID: 11, name: 'Ba Đình' },
  { cityID: 1, districtID: 12, name: 'Đống Đa' },
  { cityID: 2, districtID: 21, name: 'Quận 1' },
  { cityID: 2, districtID: 22, name: 'Quận 3' },
  { cityID: 3, districtID: 31, name: 'Hải Châu' },
]
/**
 * Two wards for each district. District 11 gets 110 and 111; ids stay unique while a district has
 * at most ten names.
 */
const wards = districts.flatMap(({ cityID, districtID }) =>
  ['Phường A', 'Phường B'].map((name, index) => ({
    cityID,
    districtID,
    wardID: districtID * 10 + index,
    name,
  })),
)

/** Changes the kind of the account after a code, and takes what proves who has it. */
export default [
  http.post('*/account/change-type/send-otp', () => walletAnswer({ transactionId: 'T1' })),
  http.post('*/account/change-type/verify-otp', async ({ request }) => {
    const { otp, accountType } = await bodyOf(request)
    // Refused before anything is written, so the account keeps its type.
    if (otp === wrongCode) return refuseCode()
    // Copies the earlier changes, such as isActivePwd2, instead of dropping them. `accountInfo`
    // adds the business part only when accountType is the number 2.
    walletUser.account = { ...walletUser.account, accountType, isAuthentication: 2, isVerifyAccount: true }
    return walletAnswer()
  }),
  http.post('*/account/verify-certification', () => {
    // Overwrites the 2 set by verify-otp and keeps the chosen type.
    walletUser.account = { ...walletUser.account, isAuthentication: 0 }
    return walletAnswer()
  }),
  http.get('*/api/mobile/addressconfig', () => walletAnswer({ cities, districts, wards })),
  http.get('*/api/mobile/addressconfig/country', () =>
    walletAnswer([
      { id: 84, countryName: 'Việt Nam', position: 1 },
      { id: 81, countryName: 'Nhật Bản', position: 3 },
      { id: 82, countryName: 'Hàn Quốc', position: 2 },
    ]),
  ),
]
