import { useState } from 'react'
import type { Result } from '@/platform/result/result'
import type { WalletFailure } from '../base/client/open-answer'
import { type CodeAnswer, codeAnswer } from '../base/confirm/code-answer'
import { CodeStep } from '../base/confirm/code-step'
import { PageFrame } from '../base/kit/page-frame'
import { showAlert } from '../base/kit/show-alert'
import { useRequest } from '../base/kit/use-request'
import { PasswordForm, type Passwords } from './password-form'

interface PasswordPageProps<R, T> {
  title: string
  kind: 'login' | 'transaction'
  asksOld?: boolean
  /** Where the code goes. */
  phone: string
  /** Checks the passwords, and sends a code; the same once more sends another. */
  request: (passwords: Passwords) => Promise<Result<R, WalletFailure>>
  /** The new one holds from here. */
  confirm: (passwords: Passwords, code: string) => Promise<Result<T, WalletFailure>>
  onEnd: (end: T, passwords: Passwords) => void
  onForgotten?: () => void
  /** Whether the service wants the password recovered rather than changed. */
  mustRecover?: (answer: R) => boolean
  /** The numbers by which the help line knows the two calls. */
  calls: readonly [request: number, confirm: number]
}

/** Sets a password: the form, and then the code that the service sends for it. */
export function PasswordPage<R, T>({
  title,
  phone,
  request,
  confirm,
  onEnd,
  onForgotten,
  mustRecover,
  calls,
  ...form
}: PasswordPageProps<R, T>) {
  const [sent, setSent] = useState<Passwords>()
  const { isLoading, send } = useRequest()

  const submit = async (passwords: Passwords) => {
    const answer = await send(() => request(passwords), { isTold: () => true })
    if (answer?.ok) return mustRecover?.(answer.value) ? onForgotten?.() : setSent(passwords)
    const told = answer && (await codeAnswer(answer))
    if (told && 'error' in told) await showAlert({ message: told.error, code: calls[0] })
  }
  if (!sent)
    return (
      <PageFrame title={title} isLoading={isLoading}>
        <PasswordForm {...form} onForgotten={onForgotten} onSubmit={(passwords) => void submit(passwords)} />
      </PageFrame>
    )
  const check = async (code: string): Promise<CodeAnswer<T>> => codeAnswer(await confirm(sent, code))
  return (
    <PageFrame>
      <CodePage>
        <CodeStep
          phone={phone}
          isSent
          sendCode={() => request(sent)}
          confirm={check}
          onEnd={(end) => onEnd(end, sent)}
          errorCode={calls[1]}
        />
      </CodePage>
    </PageFrame>
  )
}

export const CodePage = ({ children }: { children: React.ReactNode }) => (
  <section className="pt-24">
    <h2 className="px-16 text-center text-16 font-bold">Nhập mã xác nhận</h2>
    {children}
  </section>
)
