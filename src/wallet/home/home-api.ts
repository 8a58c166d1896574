import { strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { mapResult } from '@/platform/result/result'
import { clientIp } from '../base/client/wallet-bridge'
import { walletClient } from '../base/client/wallet-client'
import { walletSession } from '../base/session/wallet-session'

const Banner = record({ picture: strict.text('ImageUrl'), link: strict.text('Link') })
export type Banner = Of<typeof Banner>

/** In the order in which they are shown. */
export async function fetchBanners() {
  const answer = await walletClient('services', { token: 'wallet', renews: false }).post(
    '/api/mobile/account/get-banner',
    { AccountId: walletSession.state.accountId, Amount: 0, Ip: await clientIp() },
    { as: record({ banners: strict.list(Banner, 'Data') }) },
  )
  return mapResult(answer, ({ banners = [] }) => banners)
}

const Device = record({
  os: strict.one(record({ name: strict.text() })),
  ip: strict.text(),
  /** In the service's own words. */
  updatedAt: strict.text(),
})
export type Device = Of<typeof Device>

/** The devices that used the account lately, the present one first and without a time. */
export async function fetchDevices() {
  const answer = await walletClient('id', { token: 'TirSel wallet', whole: true }).get('/api/users/devices', {
    as: record({
      data: strict.one(record({ currentDevice: strict.one(Device), devices: strict.list(Device) })),
    }),
  })
  return mapResult(answer, ({ data: { currentDevice, devices = [] } = {} }) => [
    ...(currentDevice ? [{ ...currentDevice, updatedAt: undefined }] : []),
    ...devices,
  ])
}
