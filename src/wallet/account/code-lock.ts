/** Wrong codes by phone number: three, and then none for ten minutes. */
const wrongCodes = new Map<string, { count: number; lockedUntil: number }>()

interface CodeLock {
  error: string
  lockedUntil: number
}

/** Why no code can be typed for a phone number; empty when one can. */
export function lockOf(phone: string): Partial<CodeLock> {
  const { lockedUntil = 0 } = wrongCodes.get(phone) ?? {}
  return lockedUntil > Date.now() ? { error: tooMany, lockedUntil } : {}
}

/** Answers the lock when that was one too many. */
export function countWrongCode(phone: string): CodeLock | undefined {
  const { count = 0 } = wrongCodes.get(phone) ?? {}
  if (count < 2) {
    wrongCodes.set(phone, { count: count + 1, lockedUntil: 0 })
    return undefined
  }
  const lockedUntil = Date.now() + 600_000
  wrongCodes.set(phone, { count: 0, lockedUntil })
  return { error: tooMany, lockedUntil }
}

export const forgetWrongCodes = (phone: string): void => void wrongCodes.delete(phone)

const tooMany = 'Vượt quá số lần cho phép, hãy thử lại sau 10 phút'
