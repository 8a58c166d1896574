/** The nearest whole number, halves away from zero: -2.5 gives -3, where `Math.round` gives -2. */
export function round(value: number): number {
  // Adding 0 turns -0 into 0.
  return Math.sign(value) * Math.round(Math.abs(value)) + 0
}

/** Whether a text holds a number without any "." or ",". */
export function isNumeric(text?: string | null): boolean {
  return /^\s*[+-]?\d+(e[+-]?\d+)?\s*$/i.test(text ?? '')
}

/** A number rounded, or a text read as a whole number; nothing for what isn't one or is too large to be exact. */
export function safeParseToInt(value: unknown): number | undefined {
  const isWholeText = typeof value === 'string' && /^\s*[+-]?\d+\s*$/.test(value)
  const whole = isWholeText ? Number(value) : typeof value === 'number' ? round(value) : undefined
  return Number.isSafeInteger(whole) ? whole : undefined
}

/** 12 gives "12", 12.34 gives "12.3". */
export function removeDecimalZeroFormat(value: number): string {
  return value.toFixed(Number.isInteger(value) ? 0 : 1)
}

/** Like `removeDecimalZeroFormat`, of the value rounded to two decimals: 7.001 gives "7". */
export function formatNumberDigits(value: number): string {
  return removeDecimalZeroFormat(Number(value.toFixed(2)))
}
