import { channel } from '@/platform/host/host'
import { strict } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { flavor } from '@/platform/settings/environment'
import { walletClient } from '../client/wallet-client'
import { walletVersion } from '../client/wallet-device'
import { askUser } from '../kit/show-alert'

/** Tells of a newer version. False when the wallet can't be used without it and the buyer turns back. */
export async function offerUpdate(): Promise<boolean> {
  const answer = await walletClient('mobile', { token: 'none' }).post(
    '/version',
    { enviroment: environments[flavor.state], deviceType: 'AIA', version: walletVersion },
    { as: NewestVersion },
  )
  // Nobody is kept out because this couldn't be asked.
  if (!answer.ok || !isNewer(answer.value.version)) return true
  const { version, isForceUpgrade, messageForceUpgrade } = answer.value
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

const environments = { test: 'DEBUG', pilot: 'PILOT', production: 'PRODUCT', staging: 'STAGING' }

const goToStore = () => channel('/channel/og').call('actionGoToStore')

/** Compares part by part. Anything but three numbers isn't newer. */
export function isNewer(version = '', own = walletVersion): boolean {
  if (!/^\d+\.\d+\.\d+$/.test(version)) return false
  const [parts, ownParts] = [version, own].map((text) => text.split('.').map(Number))
  const place = parts?.findIndex((part, index) => part !== ownParts?.[index]) ?? -1
  return place >= 0 && Number(parts?.[place]) > Number(ownParts?.[place])
}
