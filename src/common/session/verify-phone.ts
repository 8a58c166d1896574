import { channel } from '@/platform/host/host'

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** First: lets the buyer confirm the phone number by a code, which some orders wait for. */
    '/channel/og actionVerifyOTP'(argument: [{ deeplink: string }]): boolean | null
  }
}

/** Lets the buyer confirm the phone number by a code. Undefined when they have left without an answer. */
export async function showVerifyOTP(): Promise<boolean | undefined> {
  // The app shows the text on the button that closes the page.
  const answer = await channel('/channel/og').call('actionVerifyOTP', [
    { deeplink: 'Hiện chưa có nhu cầu sử dụng' },
  ])
  if (!answer.ok) return false
  return typeof answer.value === 'boolean' ? answer.value : undefined
}
