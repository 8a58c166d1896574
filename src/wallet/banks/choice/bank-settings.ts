import { strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { walletClient } from '../../base/client/wallet-client'
import { walletVersion } from '../../base/client/wallet-device'
import { walletServices } from '../../base/client/wallet-services'
import { walletLaunch } from '../../base/session/wallet-launch'
import { trackAnswer, trackStartCall } from '../../base/session/wallet-tracking'

/** What a bank's cards look like, and how they are linked. */
export const CardSettings = record({
  bankId: strict.int('bank_id'),
  name: strict.text('bank_name'),
  /** The first digits of its cards, all in one text. */
  cardBins: strict.text('card_bin'),
  /** Holds "LinkBank1_1", "Napas", "Cybersource" or "QeltPay". */
  ways: strict.text('bank_type'),
  cardLength: strict.int('card_max_length'),
  /** Its cards bear the day they expire, not that of issue. */
  hasExpiryDate: strict.bool('is_valid_thru'),
  logo: strict.text('bank_logo'),
  isActive: strict.bool('is_active'),
})
export type CardSettings = Of<typeof CardSettings>

const BankSettings = record({
  banks: strict.rows(CardSettings, 'records'),
  /** Beginnings of cards that the wallet refuses. */
  banned: strict.rows(record({ digits: strict.text('card_bin') }), 'banned_card_bin'),
})
export type BankSettings = Of<typeof BankSettings>

export async function fetchBankSettings() {
  const path = '/api/mobile/bankconfig'
  const query = { aiaVersion: walletVersion }
  trackStartCall('services', `${path}?aiaVersion=${walletVersion}`, 'tirsel_service')
  const answer = await walletClient('services', { token: 'Bearer wallet', envelope: 'none' }).get(path, {
    query,
    as: BankSettings,
  })
  trackAnswer('tirsel_splash_api', answer, {
    endpoint: `${walletServices.services()}${path}?aiaVersion=${walletVersion}`,
    domain: 'tirsel_service',
    deep_link: walletLaunch.state.deepLink,
  })
  return answer
}

const binOf = (number: string) => number.slice(0, 6)

export const isBanned = ({ banned = [] }: BankSettings, number: string): boolean =>
  number.length >= 7 && banned.some(({ digits }) => digits === number.slice(0, 7))

export const isCardOf = ({ cardBins = '' }: CardSettings, number: string): boolean =>
  number.length >= 6 && cardBins.includes(binOf(number))

/** Whether it is an international card, which is linked another way. */
export const isInternational = ({ banks = [] }: BankSettings, number: string): boolean =>
  banks.some((bank) => bank.ways === 'Cybersource' && isCardOf(bank, number))
