import { whileBuyerStays } from '@/common/session/buyer'
import { groceryAddresses } from '@/grocery/base/core/grocery-addresses'
import { groceryHeaders } from '@/grocery/base/core/grocery-headers'
import { createClient, type HttpFailure, type Refusal } from '@/platform/http/client'
import { object, text } from '@/platform/json/fields'
import { isJsonObject } from '@/platform/json/json-object'
import { type Of, record } from '@/platform/json/record'
import { fail, ok, type Result } from '@/platform/result/result'

const Saleman = record({
  fullName: text(),
  avatar: text(),
  /** The code that binds a buyer to them. */
  referralCode: text(),
})
export type Saleman = Of<typeof Saleman>

const SalemanBaseResponse = record({ status: text(), description: text(), data: object() })

/** These services tell by a status of their own whether all went well, whatever that of HTTP is. */
const takeCareClient = createClient<Refusal>({
  base: groceryAddresses.OG_URL,
  headers: groceryHeaders,
  around: whileBuyerStays,
  accepts: () => true,
  open: (answer) => {
    const { status, description, data } = SalemanBaseResponse.read(answer)
    if (status === '1' || status === 'success') return ok(data)
    return fail({ kind: 'refused', code: status, message: description, answer: data })
  },
})

/** The staff member who takes care of the buyer, if there is one. A refusal says that there is none. */
export async function getSaleman(): Promise<Result<Saleman | undefined, HttpFailure>> {
  const answer = await takeCareClient.get('/referral/buyer/info')
  if (answer.ok) return ok(salemanIn(answer.value))
  const { failure } = answer
  if (failure.kind !== 'refused') return fail(failure)
  // Whatever answers without a status isn't that service.
  return failure.code ? ok(undefined) : fail({ kind: 'empty' })
}

export interface BindingFailure {
  message: string
  /** The server has refused the code; otherwise nobody knows what it did. */
  isRefused: boolean
}

/** Binds the buyer to a staff member. Who is bound already keeps theirs, and `isNew` is false. */
export async function setSaleman(
  code: string,
): Promise<Result<{ saleman: Saleman | undefined; isNew: boolean }, BindingFailure>> {
  const answer = await takeCareClient.post('/referral/take-care-code', { take_care_code: code })
  if (answer.ok) return ok({ saleman: salemanIn(answer.value), isNew: true })
  const { failure } = answer
  if (failure.kind !== 'refused') return fail({ message: unknownFailure, isRefused: false })
  const { zorvoId, zorvo_id } = record({ zorvoId: text(), zorvo_id: text() }).read(failure.answer)
  const saleman = salemanIn(failure.answer)
  if (saleman && (zorvoId || zorvo_id)) return ok({ saleman, isNew: false })
  return fail({ message: failure.message || unknownFailure, isRefused: true })
}

const unknownFailure = 'Đã có lỗi xảy ra. Xin thử lại sau!'

/** Nobody without a code. The service has two ways to write it. */
function salemanIn(data: unknown): Saleman | undefined {
  const partner = isJsonObject(data) && 'partner' in data ? data.partner : data
  const saleman = Saleman.read(partner)
  const referralCode = saleman.referralCode || record({ code: text('referral_code') }).read(partner).code
  return referralCode === '' ? undefined : { ...saleman, referralCode }
}
