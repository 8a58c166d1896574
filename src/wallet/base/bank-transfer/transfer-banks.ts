import { Domain } from '@/common/services/domain'
import { createClient } from '@/platform/http/client'
import { list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { mapResult } from '@/platform/result/result'

const TransferBank = record({
  name: text('Bankname'),
  /** The address of its sign. */
  image: text('Image'),
  /** The page that explains its transfers. */
  helpUrl: text('HelpUrl'),
  /** Opens its application. */
  deepLink: text('DeepLink'),
})
export type TransferBank = Of<typeof TransferBank>

/** The banks whose applications can be opened for a transfer. */
export async function fetchTransferBanks() {
  const answer = await bareClient.get('api/BankAccount/get', { as: list(TransferBank) })
  return mapResult(answer, (banks) => banks.filter(({ deepLink }) => deepLink !== ''))
}

/** This list comes without an envelope, to anyone. */
const bareClient = createClient({ base: Domain.TIRSEL_SERVICES_URL })
