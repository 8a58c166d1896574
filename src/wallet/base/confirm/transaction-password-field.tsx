interface TransactionPasswordFieldProps {
  value: string
  onChange: (password: string) => void
  /** The keyboard's key. */
  onSubmit: (password: string) => void
  /** Why the last one didn't do. */
  error?: string | undefined
  isDisabled?: boolean
}

/** The password for transactions, in large dots. It may be longer than six characters. */
export const TransactionPasswordField = ({
  value,
  onChange,
  onSubmit,
  error,
  isDisabled = false,
}: TransactionPasswordFieldProps) => (
  <div className="px-32 py-16">
    <input
      type="password"
      aria-label="Mật khẩu giao dịch"
      aria-invalid={Boolean(error)}
      // biome-ignore lint/a11y/noAutofocus: it is all that the page or the sheet is there for
      autoFocus
      autoComplete="off"
      enterKeyHint="done"
      maxLength={20}
      placeholder="• • • • • •"
      disabled={isDisabled}
      value={value}
      onChange={({ target }) => onChange(target.value)}
      onKeyDown={({ key }) => key === 'Enter' && value !== '' && onSubmit(value)}
      className="h-42 w-full bg-transparent text-center font-black text-20 text-body tracking-[2px] caret-wallet outline-none placeholder:text-32 placeholder:text-line-strong disabled:opacity-50"
    />
    <p role="alert" className="min-h-30 pt-12 text-center text-12 text-brand">
      {error}
    </p>
  </div>
)
