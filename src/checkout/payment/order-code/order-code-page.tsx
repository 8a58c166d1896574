import { useEffect, useState } from 'react'
import { CheckoutLoading } from '@/checkout/base/checkout-loading'
import { checkout } from '@/checkout/base/checkout-session'
import { saveOrder } from '@/checkout/base/save-order'
import { trackingScreen } from '@/common/tracking/tracking-manager'
import { useCountdown } from '@/common/ui/countdown/use-countdown'
import { AppBar } from '@/common/ui/frame/app-bar'
import { CodeField } from '@/common/ui/input/code-field'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { HtmlView } from '@/common/ui/media/html-view'
import { rootNavigator } from '@/platform/navigation/navigator'
import { useRoute } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { phoneOf, sendOrderCode } from './order-code'

/** Places an order for cash with the code that the buyer's phone has got. */
export default function OrderCodePage() {
  const { isLoading } = useBloc(checkout)
  const route = useRoute()
  const [code, setCode] = useState('')
  const [error, setError] = useState('')
  const [resendError, setResendError] = useState('')
  const [deadline, setDeadline] = useState(0)
  const seconds = useCountdown(deadline) / 1000

  const send = async () => setResendError(await sendOrderCode())
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, as the page opens
  useEffect(() => {
    trackingScreen('checkout badbuyer otp page')
    void send()
  }, [])
  const resend = () => {
    setDeadline(Date.now() + 60_000)
    void send()
  }
  const confirm = useOneAtATime(async () => {
    setError('')
    const refused = await saveOrder({ otpCode: code })
    // Who has turned back meanwhile reads it in the checkout.
    if (!refused || !rootNavigator.isOpen(route)) return
    setError(refused.errors[0]?.message || 'Mã xác thực không chính xác')
    // The order itself has nothing wrong.
    checkout.update((state) => ({ ...state, errors: [] }))
  })

  return (
    <div className="relative flex size-full flex-col bg-surface text-14">
      <AppBar title="Xác thực số điện thoại" />
      <main className="flex min-h-0 grow flex-col items-center gap-16 overflow-y-auto px-16 py-24 text-center">
        <Phone />
        <h1 className="text-16 font-bold">Xác thực số điện thoại</h1>
        <p>
          Mã xác thực đã được gởi tới số điện thoại <br />
          <b>{phoneOf()}</b>. Nhập mã xác thực
        </p>
        <p aria-hidden="true" className="-mb-8 font-medium">
          Mã OTP
        </p>
        <CodeField
          label="Mã OTP"
          length={4}
          look="boxes"
          value={code}
          onChange={setCode}
          isWrong={error !== ''}
          isDisabled={isLoading}
        />
        <div role="alert" className="text-brand">
          {error && <HtmlView html={error} />}
          {resendError && <p>{resendError}</p>}
        </div>
        <button
          type="button"
          disabled={seconds > 0}
          onClick={resend}
          className="flex flex-col items-center gap-8 text-info disabled:text-muted"
        >
          <Resend />
          Gởi lại mã xác thực {deadline === 0 ? '(60s)' : seconds > 0 && `(${seconds})`}
        </button>
      </main>
      <BottomButton label="Xác nhận" onTap={code.length === 4 && !isLoading ? confirm : undefined} />
      <CheckoutLoading isShown={isLoading} />
    </div>
  )
}

const Phone = () => (
  <svg viewBox="0 0 96 96" className="size-96 shrink-0" aria-hidden="true">
    <circle cx="48" cy="48" r="44" fill="#e7effe" />
    <rect x="31" y="18" width="34" height="60" rx="6" fill="white" stroke="#0f62fe" strokeWidth="3" />
    <path d="M39 42h18M39 50h12M45 70h6" stroke="#0f62fe" strokeWidth="3" strokeLinecap="round" />
  </svg>
)

const Resend = () => (
  <svg
    viewBox="0 0 24 24"
    className="size-24"
    fill="none"
    stroke="currentColor"
    strokeWidth="2"
    aria-hidden="true"
  >
    <path d="M20 12a8 8 0 1 1-2.5-5.8M20 3v4h-4" strokeLinecap="round" strokeLinejoin="round" />
  </svg>
)
