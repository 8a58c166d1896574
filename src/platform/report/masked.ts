/**
 * A text without the secrets that it may quote: what follows the names of tokens, passwords and codes, long runs of
 * letters and digits, and card numbers.
 */
export function masked(text: string): string {
  return text
    .replace(named, '$1***')
    .replace(/\b(Bearer|Basic|TirSel) [^\s"'\\,;}]+/g, '$1 ***')
    .replace(/[\w+~.-]{24,}/g, (run) => (/\d/.test(run) && !/\.[jt]sx?$/.test(run) ? '***' : run))
    .replace(/\b\d([ -]?\d){11,}\b/g, '***')
}

const named =
  /((?:(?:token|password|secret)\w*|authorization|otp|cv[cnv]|\bpin|_pin)(?:\\?["'])?\s*[=:]\s*(?:\\?["'])?(?:(?:bearer|basic|tirsel) )?)[^\s"'\\&,;}]+/gi
