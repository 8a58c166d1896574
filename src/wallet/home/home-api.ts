/*
 * Makes the requests for signing out, for the banners and for the devices, and describes the
 * answers to the last two. Both fetches pass their answer through mapResult, so a caller gets
 * either a failure or a plain array and needn't deal with a missing list.
 */
import { maybe, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { mapResult } from '@/platform/result/result'
import { clientIp } from '../base/client/wallet-bridge'
import { walletClient } from '../base/client/wallet-client'
import { walletSession } from '../base/session/wallet-session'

const Banner = record({ picture: maybe.text('ImageUrl'), link: maybe.text('Link') })
export type Banner = Of<typeof Banner>

export const signOut = () => walletClient('mobile').post('/auth/logout')

/** In the order in which they are shown. */
export async function fetchBanners() {
  // The body awaits clientIp, so the request goes out only after the address is known.
  const answer = await walletClient('services', { token: 'wallet', mayBeEmpty: true }).post(
    '/api/mobile/account/get-banner',
    { AccountId: walletSession.state.accountId, Amount: 0, Ip: await clientIp() },
    { as: record({ banners: strict.rows(Banner, 'Data') }) },
  )
  return mapResult(answer, ({ banners = [] }) => banners)
}

const Device = record({
  os: maybe.one(record({ name: maybe.text() })),
  ip: maybe.text(),
  /** In the service's own words. */
  updatedAt: maybe.text(),
})
export type Device = Of<typeof Device> & { isCurrent: boolean }

/** The devices that used the account lately, the present one first. */
export async function fetchDevices() {
  const answer = await walletClient('id', { token: 'TirSel wallet', mayBeEmpty: true }).get(
    '/api/users/devices',
    { as: record({ currentDevice: maybe.one(Device), devices: strict.rows(Device) }) },
  )
  // isCurrent isn't part of the answer but follows from the field a device came in. A
  // currentDevice and two devices give three rows, the first with true; without a currentDevice
  // all rows have false.
  return mapResult(answer, ({ currentDevice, devices = [] }) => [
    ...(currentDevice ? [{ ...currentDevice, isCurrent: true }] : []),
    ...devices.map((device) => ({ ...device, isCurrent: false })),
  ])
}
