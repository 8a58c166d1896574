import { flavor } from '@/platform/settings/environment'
import { readTransaction } from '../launch/read-launch'
import { walletLaunch } from '../session/wallet-launch'
import { walletClient } from './wallet-client'
import { walletDeviceInfo, walletVersion } from './wallet-device'

/**
 * Tells the wallet's services that a payment couldn't begin, under the number that the buyer sees, too. Nobody waits for
 * it, and nothing comes of it when it fails.
 */
export async function reportFailure(operation: string, code: number, message: string): Promise<void> {
  const order = readTransaction(walletLaunch.state.payment)
  await walletClient('mobile').post('/log', {
    level: 'tirsel_logger_information',
    // Parts that are missing stand there as "null".
    logId: ['PaymentMethod', 'AccountMerchantId', 'OrderInfoID', 'OrderCode']
      .map((name) => String(order[name] ?? null))
      .join('-'),
    function: operation,
    environment: flavor.state,
    version: walletVersion,
    deviceInfo: await walletDeviceInfo(),
    status_code: code,
    message,
  })
}
