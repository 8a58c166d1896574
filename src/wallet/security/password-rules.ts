interface PasswordRule {
  text: string
  isMet: (password: string) => boolean
}

/** What the password that the user signs in with must have. */
export const loginPasswordRules: readonly PasswordRule[] = [
  { text: 'Mật khẩu từ 6 đến 16 ký tự', isMet: (password) => /^.{6,16}$/su.test(password) },
  {
    text: 'Bao gồm ký tự viết hoa và viết thường',
    isMet: (password) => /[A-Z]/.test(password) && /[a-z]/.test(password),
  },
  // These and no others: a hyphen or a backslash doesn't count.
  { text: 'Bao gồm ký tự đặc biệt', isMet: (password) => /[!@#$%^&*()+={}~<>;,.'?":|_/]/.test(password) },
  { text: 'Bao gồm ký tự số', isMet: (password) => /\d/.test(password) },
]

/** Whether a PIN is soon guessed: one digit over and over, a row up or down, or only two different ones. */
export function isWeakPin(pin: string): boolean {
  const digits = Array.from(pin, Number)
  const steps = new Set(digits.slice(1).map((digit, place) => digit - Number(digits[place])))
  const [step = 0] = steps
  return (steps.size <= 1 && Math.abs(step) <= 1) || new Set(digits).size < 3
}
