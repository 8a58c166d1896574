/*
 * Links a wallet in two steps, the phone number and then the code sent to it, with isCodeSent
 * deciding which is drawn. sendCode leads to the second step, confirm checks the code, and the
 * page closes with true when CodeStep ends. Both steps use the same phone state, so the number
 * that is linked is the one the code was requested for.
 */
import { useState } from 'react'
import { useClose } from '@/platform/navigation/use-route'
import { ok } from '@/platform/result/result'
import { useBloc } from '@/platform/state/use-bloc'
import { codeAnswer } from '../../base/confirm/code-answer'
import { CodeStep } from '../../base/confirm/code-step'
import { Field } from '../../base/kit/field'
import { MainButton } from '../../base/kit/main-button'
import { PageFrame } from '../../base/kit/page-frame'
import { useRequest } from '../../base/kit/use-request'
import { refreshProfile } from '../../base/session/session-api'
import { walletSession } from '../../base/session/wallet-session'
import { linkWallet, requestLinkCode } from './link-api'

/** Links the buyer's account in the shop to the wallet of their phone number, with a code sent there. */
export default function LinkWalletPage() {
  const close = useClose<boolean>()
  const { fullName, phone: known = '' } = useBloc(walletSession)
  // The session's number only fills the field at the start; a later change in the session doesn't
  // overwrite what the buyer typed.
  const [phone, setPhone] = useState(known)
  const [isCodeSent, setIsCodeSent] = useState(false)
  const { isLoading, send } = useRequest()

  const sendCode = async () => {
    const answer = await send(() => requestLinkCode(phone))
    // send can come back without an answer, hence the question mark. Anything but success leaves
    // the buyer at the phone number.
    if (answer?.ok) setIsCodeSent(true)
  }
  const confirm = async (code: string) => {
    const answer = await linkWallet(phone, code)
    // A refusal is a definite no from the service, so it goes back at once without asking for the
    // profile.
    if (!answer.ok && answer.failure.kind === 'refused') return codeAnswer(answer)
    // Without an answer the wallet may be linked all the same.
    const profile = await refreshProfile()
    // If the link request got no answer but the profile says linked, the step counts as done. If
    // the profile fails too, or says otherwise, the first answer is passed on, so the buyer learns
    // of the original failure. A successful answer stays a success either way.
    return codeAnswer(profile.ok && profile.value.linked ? ok(undefined) : answer)
  }

  // The first code is already out when this branch is drawn, hence isSent; sendCode here serves
  // for a further one. Going back only clears the flag, so the typed number is still in the field.
  if (isCodeSent)
    return (
      <PageFrame title="Liên kết ví Tirsel" isLoading={isLoading} onBack={() => setIsCodeSent(false)}>
        <CodeStep
          isSent
          wait={60}
          sendCode={() => requestLinkCode(phone)}
          confirm={confirm}
          onEnd={() => close(true)}
        >
          Nhập mã xác thực (6 số) đã được gửi tới số điện thoại {phone}
        </CodeStep>
      </PageFrame>
    )
  return (
    <PageFrame
      title="Liên kết ví Tirsel"
      isLoading={isLoading}
      footer={
        <MainButton
          label="Xác thực ngay"
          isDisabled={phone.length !== phoneLength}
          onTap={() => void sendCode()}
        />
      }
    >
      <section className="pt-24">
        <h2 className="px-16 text-20 font-bold">{fullName ? `Chào ${fullName},` : 'Chào bạn,'}</h2>
        <p className="mt-8 mb-24 px-16 text-14 text-muted">
          Tài khoản của bạn được liên kết với ví Tirsel sau khi xác thực số điện thoại.
        </p>
        <Field
          title="Số điện thoại"
          kind="digits"
          maxLength={phoneLength}
          value={phone}
          onChange={setPhone}
        />
      </section>
    </PageFrame>
  )
}

/**
 * Both the most the field accepts and the length the button waits for: with nine digits it stays
 * disabled.
 */
const phoneLength = 10
