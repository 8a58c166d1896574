import { isJsonObject } from '@/platform/json/json-object'

/** What was sent, without the codes and passwords in it: a log may be handed on. */
export function withoutCodes(sent: unknown): unknown {
  // Envelopes and host calls hold JSON as a text.
  if (typeof sent === 'string') return sent.replace(inText, '$1•••')
  if (Array.isArray(sent)) return sent.map(withoutCodes)
  if (!isJsonObject(sent)) return sent
  return Object.fromEntries(
    Object.entries(sent).map(([name, value]) => [
      name,
      typeof value === 'string' && value && names.test(name) ? '•••' : withoutCodes(value),
    ]),
  )
}

const secret =
  '(?:ConfirmCode|CardCvn|cvn|(?:old_|new_)?pincode|otp|verifyCode|(?:old|new|confirm)?password|PaymentData)'
const names = new RegExp(`^${secret}$`, 'i')
const inText = new RegExp(`("${secret}"\\s*:\\s*")[^"]+`, 'gi')
