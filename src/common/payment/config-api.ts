import { goodsClient } from '@/common/services/goods-client'
import { tirselTokenForApiDomain } from '@/common/session/final-user'
import { payingUser } from '@/common/session/goods-authorization'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import { ok, type Result } from '@/platform/result/result'
import { Cubit } from '@/platform/state/cubit'
import { builtInConfig } from './built-in-config'
import { PhonePrefixData } from './payment-config'

type ConfigAnswer = Result<PhonePrefixData, HttpFailure | Refusal>

/** What the server has told; kept until the module is closed. */
export const paymentConfig = new Cubit<PhonePrefixData | undefined>(undefined)
let loading: Promise<ConfigAnswer> | undefined

/** The payment configuration, for screens that tell when it can't be had. */
export async function getConfig(): Promise<ConfigAnswer> {
  if (paymentConfig.state) return ok(paymentConfig.state)
  loading ??= fetchConfig().finally(() => {
    loading = undefined
  })
  return loading
}

/** The payment configuration, or the built-in one while the server's can't be had. */
export async function getUsableConfig(): Promise<PhonePrefixData> {
  await getConfig()
  return getLocalConfig()
}

/** The same without waiting for the server. */
export function getLocalConfig(): PhonePrefixData {
  return paymentConfig.state ?? builtInConfig
}

/** How mobile numbers begin, with the operator of each; nothing when the server can't tell. */
export async function getPhonePrefix(): Promise<ReadonlyMap<string, string> | undefined> {
  const config = await getConfig()
  return config.ok ? phonePrefixesOf(config.value) : undefined
}

export function phonePrefixesOf({ telcoPrefix = [] }: PhonePrefixData): ReadonlyMap<string, string> {
  return new Map(telcoPrefix.flatMap(({ name, list }) => list.map((prefix) => [prefix, name] as const)))
}

async function fetchConfig(): Promise<ConfigAnswer> {
  const Authorization = tirselTokenForApiDomain(await payingUser())
  const answer = await goodsClient.get('payment/config', { as: PhonePrefixData, headers: { Authorization } })
  if (answer.ok) paymentConfig.update(answer.value)
  return answer
}
