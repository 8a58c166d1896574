import { writeJson } from '@/platform/json/json'
import type { JsonObject } from '@/platform/json/json-object'
import { readText } from '@/platform/json/readers'
import { Cubit } from '@/platform/state/cubit'
import { paymentLink, sampleMerchantToken } from './answers/wallet/sample-order'
import { hostState } from './host-state'

/** The e-wallet that a shop has opened: a module of its own above the shop's. */
export interface OpenedWallet {
  route: string
  close: (result: unknown) => null
}

export const openedWallet = new Cubit<OpenedWallet | undefined>(undefined)

/** Opens the e-wallet for a shop, and completes with what it is closed with. Pages of specimens have no place for it. */
export async function openWallet(parameters: JsonObject): Promise<unknown> {
  if (!document.querySelector('iframe[title=Module]')) return { error_code: '1' }
  const { user, environment } = hostState.state
  const given = withOrder(parameters)
  const payload = {
    flavor: environment,
    tokenTirsel: user?.tirsel_token ?? '',
    deeplink: readText(given.deep_link),
    userInfo: writeJson(user),
    ...given,
  }
  return new Promise((resolve) => {
    const close = (result: unknown) => {
      openedWallet.update(undefined)
      resolve(result)
      return null
    }
    openedWallet.update({ route: `tirsel*${writeJson(payload)}`, close })
  })
}

/** The shops' own tokens and links are made up: the wallet gets those that it can read. */
const withOrder = (parameters: JsonObject): JsonObject =>
  parameters.TransactionData
    ? { ...parameters, merchant_token: sampleMerchantToken, deep_link: paymentLink }
    : parameters
