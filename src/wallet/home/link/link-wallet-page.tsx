import { useState } from 'react'
import { useTyping } from '@/common/ui/input/use-typing'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { useClose } from '@/platform/navigation/use-route'
import { ok } from '@/platform/result/result'
import { useBloc } from '@/platform/state/use-bloc'
import { failureText } from '../../base/client/failure-text'
import { PageFrame } from '../../base/kit/page-frame'
import { refreshProfile } from '../../base/session/session-api'
import { walletSession } from '../../base/session/wallet-session'
import { CodeStep } from './code-step'
import { linkWallet, requestLinkCode } from './link-api'

/** Links the buyer's account in the shop to the wallet of their phone number, with a code sent there. */
export default function LinkWalletPage() {
  const close = useClose<boolean>()
  const { fullName, phone: known = '' } = useBloc(walletSession)
  const [phone, setPhone] = useState(known)
  const [step, setStep] = useState<'phone' | 'sending' | 'code'>('phone')
  const [error, setError] = useState('')

  const sendCode = async () => {
    setStep('sending')
    const answer = await requestLinkCode(phone)
    setError(answer.ok ? '' : failureText(answer.failure))
    setStep(answer.ok ? 'code' : 'phone')
  }
  const confirm = async (code: string) => {
    const answer = await linkWallet(phone, code)
    if (!answer.ok && answer.failure.kind === 'refused') return answer
    // Without an answer the wallet may be linked all the same.
    const profile = await refreshProfile()
    return answer.ok || (profile.ok && profile.value.linked) ? ok(undefined) : answer
  }

  const typing = useTyping({
    value: phone,
    onChange: (text: string) => {
      setPhone(text)
      setError('')
    },
    format: (text: string) => text.replace(/\D/g, '').slice(0, phoneLength),
  })
  return (
    <PageFrame title="Liên kết ví Tirsel" isStill>
      {step === 'code' ? (
        <CodeStep
          phone={phone}
          sendCode={() => requestLinkCode(phone)}
          confirm={confirm}
          onDone={() => close(true)}
        />
      ) : (
        <div className="flex h-full flex-col">
          <div className="min-h-0 grow overflow-y-auto px-16 pt-32 text-center">
            <h2 className="text-20 font-semibold">{fullName ? `Chào ${fullName},` : 'Chào bạn,'}</h2>
            <p className="mt-8 text-14 text-muted">Số điện thoại của bạn là</p>
            <input
              {...typing}
              type="tel"
              inputMode="numeric"
              autoComplete="tel-national"
              aria-label="Số điện thoại"
              aria-invalid={error !== ''}
              readOnly={step === 'sending'}
              className="mt-32 mb-8 w-full border-line border-b pb-8 text-center text-22 font-bold outline-none focus:border-wallet"
            />
            <p role="alert" className="min-h-18 text-14 text-brand">
              {error}
            </p>
            <p className="mt-16 text-14 text-muted">
              Tài khoản của bạn được liên kết với ví Tirsel sau khi xác thực số điện thoại.
            </p>
          </div>
          <BottomButton
            label="Xác thực ngay"
            onTap={phone.length === phoneLength && step === 'phone' ? () => void sendCode() : undefined}
          />
        </div>
      )}
    </PageFrame>
  )
}

const phoneLength = 10
