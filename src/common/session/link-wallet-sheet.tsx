/*
 * Takes the buyer through linking the wallet in two steps, first the phone number, then the code.
 * The sheet's root holds the number, the step and the error, as both steps need them: a failed
 * resend has to show beside the code field. The code step verifies, has the buyer loaded anew and
 * closes the sheet. Every failure ends up in the one error text, which typing clears.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { showZenDeskScreen } from '@/common/help/zen-desk-screen'
import { getConfig } from '@/common/payment/config-api'
import { goodsFailureText } from '@/common/services/goods-client'
import { useTyping } from '@/common/ui/input/use-typing'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { CircularLoading } from '@/common/ui/kit/circular-loading'
import { CloseButton } from '@/common/ui/kit/close-button'
import { showActionSheet } from '@/common/ui/popup/action-sheets'
import { useClose } from '@/platform/navigation/use-route'
import { finalUser, getDisplayName } from './final-user'
import { OtpInput } from './otp-input'
import { requestOTPLinkAccount, verifyOTPLinkAccount } from './tirsel-user-api'
import { userBloc } from './user-bloc'

/**
 * Links the buyer's e-wallet by its phone number and a code sent there. `userBloc` loads the buyer anew when that went
 * well, also after the sheet has been closed.
 */
export const showLinkWalletSheet = (): Promise<unknown> => showActionSheet(<LinkWalletSheet />)

function LinkWalletSheet() {
  const [phone, setPhone] = useState('')
  // Goes from phone to sending, then on to code or back to phone. Nothing leads back from code, so
  // another number needs a new sheet.
  const [step, setStep] = useState<'phone' | 'sending' | 'code'>('phone')
  const [error, setError] = useState('')

  // Serves the first code and each resend. The result matters to goOn only; a resend drops it and
  // leaves the step alone, so its failure appears under the code field.
  const sendCode = async () => {
    setError('')
    const answer = await requestOTPLinkAccount(phone)
    if (!answer.ok) setError(goodsFailureText(answer.failure))
    return answer.ok
  }
  const goOn = async () => {
    // Swaps the button for a spinner and locks the field, so that the number can't change, nor a
    // second request start, while this one runs.
    setStep('sending')
    setStep((await sendCode()) ? 'code' : 'phone')
  }

  if (step === 'code')
    return <CodeStep phone={phone} error={error} setError={setError} onResend={() => void sendCode()} />
  return (
    <section aria-label="Liên kết ví Tirsel" className="flex h-388 flex-col">
      <div className="min-h-0 grow overflow-y-auto px-16 pt-16 text-center">
        <Title>Chào {getDisplayName(finalUser.state.user)},</Title>
        <p className="mt-8 text-16 text-muted">Số điện thoại của bạn là</p>
        <PhoneField
          value={phone}
          isWrong={error !== ''}
          isFixed={step === 'sending'}
          onChange={(text) => {
            // The error spoke of the former number, so it goes with the first change.
            setPhone(text)
            setError('')
          }}
        />
        <p role="alert" className="min-h-14 text-14 text-brand">
          {error}
        </p>
        <p className="mt-16 text-14 text-muted">
          Hệ thống sẽ tự động liên kết tài khoản Zorvo và
          <br />
          Tirsel sau khi xác thực số điện thoại.
        </p>
        <HelpLink />
      </div>
      {step === 'sending' ? (
        <div className="flex h-64 shrink-0 items-center justify-center">
          <CircularLoading size={24} />
        </div>
      ) : (
        <BottomButton label="Xác thực ngay" onTap={phone.length === phoneLength ? goOn : undefined} />
      )}
    </section>
  )
}

/**
 * Rules both the cut in the field and the button: nine digits leave it disabled, and an eleventh
 * is never taken.
 */
const phoneLength = 10

const Title = ({ children }: { children: ReactNode }) => (
  <header className="relative px-32">
    <CloseButton className="absolute top-2 left-0 text-muted" />
    <h2 className="text-22 font-semibold">{children}</h2>
  </header>
)

interface PhoneFieldProps {
  value: string
  onChange: (text: string) => void
  isWrong: boolean
  isFixed: boolean
}

/**
 * Formatting drops everything but digits before it cuts, so 090 123-4567 becomes 0901234567 and
 * separators don't use up the length.
 */
const PhoneField = ({ isWrong, isFixed, ...typed }: PhoneFieldProps) => (
  <input
    {...useTyping({ ...typed, format: (text) => text.replace(/\D/g, '').slice(0, phoneLength) })}
    {...{ autoFocus: true }}
    type="tel"
    inputMode="numeric"
    autoComplete="tel-national"
    aria-label="Số điện thoại"
    aria-invalid={isWrong}
    readOnly={isFixed}
    className={`mt-40 mb-8 w-full border-line border-b pb-8 text-center text-22 font-bold outline-none ${isWrong ? 'text-brand' : ''}`}
  />
)

/** Leads to the article on the e-wallet, once its address is known. */
function HelpLink() {
  const [address, setAddress] = useState<string>()
  useEffect(() => {
    // A failed answer is passed over in silence: the link simply stays away, and linking works
    // without it.
    void getConfig().then((config) => config.ok && setAddress(config.value.serviceConfig?.helpIntroduction))
  }, [])
  if (!address) return
  return (
    <button
      type="button"
      className="mt-8 py-8 text-14 text-info"
      onClick={() => void showZenDeskScreen(address)}
    >
      Tìm hiểu thêm
    </button>
  )
}

/**
 * The error comes from above because two requests set it: verifying here, and resending in the
 * parent.
 */
interface CodeStepProps {
  phone: string
  error: string
  setError: (text: string) => void
  onResend: () => void
}

function CodeStep({ phone, error, setError, onResend }: CodeStepProps) {
  const close = useClose()
  const [isVerifying, setIsVerifying] = useState(false)

  // Refreshes the buyer before closing, so that whoever waits for the sheet finds the new status.
  // A refusal skips the refresh, as nothing was linked.
  const verify = async (code: string) => {
    setIsVerifying(true)
    const answer = await verifyOTPLinkAccount(code, phone)
    // Without an answer the wallet may be linked all the same.
    const isUnknown = !answer.ok && answer.failure.kind !== 'refused'
    if (answer.ok || isUnknown) await userBloc.refresh()
    // A plain success closes whatever the refresh brought. After a lost answer only the status
    // Linked proves that it worked; otherwise the failure is shown and the buyer can try again.
    if (answer.ok || (isUnknown && finalUser.state.user.userStatus === 'Linked')) return close()
    // OtpInput empties its field when this text changes. Typing resets it to an empty string in
    // between, so the same refusal twice in a row clears the field twice.
    setError(goodsFailureText(answer.failure))
    // Reached on failure only. After a success the field stays disabled while the sheet goes away.
    setIsVerifying(false)
  }

  return (
    <section className="min-h-[45dvh] px-16 py-16 text-center">
      <Title>Nhập mã OTP</Title>
      <p className="mx-32 mt-8 mb-40 text-16 text-muted">
        Mã xác thực OTP (6 số ) đã được gửi tới số điện thoại {phone}.
      </p>
      <OtpInput
        sender="TIRSEL"
        error={error}
        isDisabled={isVerifying}
        onType={() => setError('')}
        onSubmit={(code) => void verify(code)}
        onResend={onResend}
      />
      {isVerifying && (
        <div className="mt-12 flex justify-center">
          <CircularLoading size={20} />
        </div>
      )}
    </section>
  )
}
