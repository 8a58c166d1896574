import { Domain } from '@/common/services/domain'
import { goodsClient } from '@/common/services/goods-client'
import { form } from '@/platform/http/address'
import { strict } from '@/platform/json/fields'
import { ok } from '@/platform/result/result'
import { merchantTokenForIdDomain } from './final-user'
import { missingToken, payingUser } from './goods-authorization'
import { TirselProfile } from './tirsel-profile'

/** Sends the buyer a code with which the e-wallet of this phone number can be linked. */
export async function requestOTPLinkAccount(phoneNumber: string) {
  const answer = await sendForm('api/m_auth/request_otp', { phoneNumber })
  return answer.ok ? ok(undefined) : answer
}

/** Links the e-wallet with the code that the buyer got; answers with its holder, if the server names one. */
export async function verifyOTPLinkAccount(code: string, phoneNumber: string) {
  const answer = await sendForm('api/m_auth/link_account', {
    phoneNumber,
    token: code,
    // The service insists on the fields, though it knows the user.
    userMerchant: { dob: '', email: '', gender: '', name: '' },
  })
  return answer.ok ? ok(profile.read(answer.value)) : answer
}

async function sendForm(path: string, values: Record<string, unknown>) {
  const Authorization = merchantTokenForIdDomain(await payingUser())
  if (!Authorization) return missingToken('Tirsel merchant')
  return goodsClient.post(path, form(values), { base: Domain.TIRSEL_ID_URL(), headers: { Authorization } })
}

const profile = strict.one(TirselProfile)
