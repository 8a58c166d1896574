import { whileBuyerStays } from '@/common/session/buyer'
import { session } from '@/common/session/session'
import { groceryAddresses } from '@/grocery/base/core/grocery-addresses'
import { createClient, type HttpFailure, type Refusal } from '@/platform/http/client'
import { object, text } from '@/platform/json/fields'
import { isJsonObject } from '@/platform/json/json-object'
import { type Codec, record } from '@/platform/json/record'
import { fail, ok } from '@/platform/result/result'
import { baseAddress } from '@/platform/settings/environment'

const Envelope = record({ status: text(), message: text(), data: object() })

/** The client of the services for partners. It answers with the data inside their envelope. */
export const partnerClient = createClient<Refusal>({
  base: groceryAddresses.OG_URL,
  headers: () => ({
    'Content-Type': 'application/json',
    Authorization: session.user.state?.accessToken,
  }),
  timeout: 60_000,
  around: whileBuyerStays,
  // The envelope tells more than the status around it.
  accepts: () => true,
  open(answer) {
    const { status, message, data } = Envelope.read(answer)
    // Both are in use on the grocery's host.
    if (status === '200' || status === '1') return ok(data)
    return fail({ kind: 'refused', code: status, message, answer })
  },
})

export const partnerStations = baseAddress('addresses.partnerStations', 'https://stations.{env}zorvo.example')

/** What the answer holds as its results. An answer without them is a failure, and no record of empty texts. */
export const inResults = <T>(of: Codec<T>): Codec<T> => ({
  read(data) {
    const results = isJsonObject(data) ? data.results : undefined
    if (!isJsonObject(results)) throw new TypeError('the answer holds no results')
    return of.read(results)
  },
  write: of.write,
})

export const offlineText = 'Kiểm tra kết nối mạng và thử lại bạn nhé.'

/** What the partner reads when a request has failed. */
export function partnerFailureText(failure: unknown): string {
  const { kind, ...refusal } = failure as HttpFailure | Refusal
  if (kind === 'unreachable' || kind === 'timeout') return offlineText
  if (!('code' in refusal)) return texts['500'] as string
  return texts[refusal.code] ?? (refusal.message || 'Đã có lỗi xảy ra. Xin thử lại sau!')
}

const texts: Readonly<Record<string, string>> = {
  403: 'Phiên đăng nhập đã hết hạn.',
  408: 'Yêu cầu hết thời gian.',
  413: 'Dung lượng tập tin quá lớn.',
  500: 'Có lỗi hệ thống. Vui lòng thử lại sau.',
}
