import { useState } from 'react'
import { useClose } from '@/platform/navigation/use-route'
import type { Result } from '@/platform/result/result'
import { mayHaveHappened, type WalletFailure } from '../base/client/open-answer'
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
  /** Whether the new one holds, where that can be found out when nobody has answered. */
  isSet?: (next: string) => Promise<boolean | undefined>
  onEnd: (end: T | undefined, passwords: Passwords) => void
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
  isSet,
  onEnd,
  onForgotten,
  mustRecover,
  calls,
  ...form
}: PasswordPageProps<R, T>) {
  const close = useClose()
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
  const check = async (code: string): Promise<CodeAnswer<T | undefined>> => {
    const answer = await confirm(sent, code)
    if (answer.ok || !mayHaveHappened(answer.failure)) return codeAnswer(answer)
    const isDone = await isSet?.(sent.next)
    if (isDone === false) return codeAnswer(answer)
    if (isDone) return { end: undefined }
    await tellUnknownPassword()
    close()
    return {}
  }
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

/** No answer came to what sets a password: the code is spent, and asking for the old one might fail. */
export const tellUnknownPassword = () =>
  showAlert({
    message:
      'Chưa nhận được kết quả. Mật khẩu mới có thể đã được lưu: lần tới bạn hãy thử mật khẩu này trước nhé.',
  })

export const CodePage = ({ children }: { children: React.ReactNode }) => (
  <section className="pt-24">
    <h2 className="px-16 text-center text-16 font-bold">Nhập mã xác nhận</h2>
    {children}
  </section>
)
