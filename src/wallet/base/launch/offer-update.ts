import { channel } from '@/platform/host/host'
import { strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { flavor } from '@/platform/settings/environment'
import { walletClient } from '../client/wallet-client'
import { walletVersion } from '../client/wallet-device'
import { askUser } from '../kit/show-alert'
import { trackStartCall } from '../session/wallet-tracking'

/** The wallet's newest version, if it is newer than this one. Nobody is kept out because this couldn't be asked. */
export async function fetchUpdate(): Promise<Update | undefined> {
  trackStartCall('mobile', '/version', 'java')
  const answer = await walletClient('mobile', { token: 'none' }).post(
    '/version',
    { enviroment: environments[flavor.state], deviceType: 'AIA', version: walletVersion },
    { as: NewestVersion },
  )
  return answer.ok && isNewer(answer.value.version) ? answer.value : undefined
}

/** Tells of a newer version. False when the wallet can't be used without it and the buyer turns back. */
export async function offerUpdate({
  version,
  isForceUpgrade,
  messageForceUpgrade,
}: Update): Promise<boolean> {
  const notice = {
    title: 'Thông báo cập nhật',
    message: messageForceUpgrade ?? `Tirsel đã có bản cập nhật mới, phiên bản ${version}`,
  }
  if (isForceUpgrade) {
    // The notice is still there when the buyer comes back from the store.
    while (await askUser({ ...notice, no: 'Đóng' })) await goToStore()
    return false
  }
  if (await askUser({ ...notice, no: 'Để sau' })) await goToStore()
  return true
}

const NewestVersion = record({
  version: strict.text(),
  isForceUpgrade: strict.bool(),
  messageForceUpgrade: strict.text(),
})
export type Update = Of<typeof NewestVersion>

const environments = { test: 'DEBUG', pilot: 'PILOT', production: 'PRODUCT', staging: 'STAGING' }

const goToStore = () => channel('/channel/og').call('actionGoToStore')

/** Compares part by part. Anything but three numbers isn't newer. */
export function isNewer(version = '', own = walletVersion): boolean {
  if (!/^\d+\.\d+\.\d+$/.test(version)) return false
  const [parts, ownParts] = [version, own].map((text) => text.split('.').map(Number))
  const place = parts?.findIndex((part, index) => part !== ownParts?.[index]) ?? -1
  return place >= 0 && Number(parts?.[place]) > Number(ownParts?.[place])
}
