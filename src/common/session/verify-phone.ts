import { channel } from '@/platform/host/host'
import { isJsonObject } from '@/platform/json/json-object'
import { answerOrTouch } from '@/platform/navigation/answer-or-silence'

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** First: lets the buyer confirm the phone number by a code, which some orders wait for. */
    '/channel/og actionVerifyOTP'(argument: [{ deeplink: string }]): { isVerifyOTP: boolean } | boolean | null
  }
}

/** Lets the buyer confirm the phone number by a code. Undefined when they have left without an answer. */
export async function showVerifyOTP(): Promise<boolean | undefined> {
  // The app shows the text on the button that closes the page.
  const asked = channel('/channel/og').call('actionVerifyOTP', [{ deeplink: 'Hiện chưa có nhu cầu sử dụng' }])
  // Not by their return alone: they may have read the code in another application, and be typing it now.
  const answer = await answerOrTouch(asked)
  if (!answer) return undefined
  if (!answer.ok) return false
  const isVerified = isJsonObject(answer.value) ? answer.value.isVerifyOTP : answer.value
  return typeof isVerified === 'boolean' ? isVerified : undefined
}
