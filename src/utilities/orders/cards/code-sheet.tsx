/*
 * Draws the steps of a CodeCheck as a sheet: a field for the code, the time left, a message and a
 * button to try again. What is typed lives here, while the step, deadline and message come from
 * the check. A whole code goes to `submit`; when it passes, the sheet closes with the order and
 * its cards, which is what the caller's promise resolves to.
 */
import { useState } from 'react'
import { useCountdown } from '@/common/ui/countdown/use-countdown'
import { CodeField } from '@/common/ui/input/code-field'
import { listenForSms } from '@/common/ui/input/listen-for-sms'
import { CircularLoading } from '@/common/ui/kit/circular-loading'
import { CloseButton } from '@/common/ui/kit/close-button'
import { ImageEx } from '@/common/ui/media/image-ex'
import { showSheet } from '@/common/ui/popup/show-sheet'
import { minutesText } from '@/platform/format/time-texts'
import { useClose } from '@/platform/navigation/use-route'
import { setting } from '@/platform/settings/setting'
import { useBloc, useBlocListener, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import type { CardOrder, SentCode } from './card-codes-api'
import { CodeCheck } from './code-check'

/**
 * Asks for the code that was sent for an order, and answers the order's cards. Only its cross closes it: opening it
 * again costs another SMS.
 */
export const showCodeSheet = (orderId: string, code: SentCode): Promise<CardOrder | undefined> =>
  showSheet<CardOrder>(<CodeSheet orderId={orderId} code={code} />, {
    label: 'Nhập mã OTP',
    isDismissible: false,
    enableDrag: false,
  })

function CodeSheet({ orderId, code }: { orderId: string; code: SentCode }) {
  const close = useClose<CardOrder>()
  // Holds the code in force, which a later SMS may replace; the `code` prop only starts it off.
  const check = useOwnBloc(() => new CodeCheck(orderId, code))
  const { step, deadline, message } = useBloc(check)
  const [typed, setTyped] = useState('')
  // Used as the key of the code field, so raising it makes React mount a fresh field that starts
  // listening for an SMS again.
  const [round, setRound] = useState(0)
  // The order sent by `passed` goes straight to `close` as the sheet's answer.
  useSignal(check.passed, close)
  // The check comes back to `typing` after a wrong code or a new SMS. Both need an empty field and
  // a new round; other steps leave the typed digits visible.
  useBlocListener(check, (next) => {
    if (next.step !== 'typing') return
    setTyped('')
    setRound((last) => last + 1)
  })
  // Follows the deadline in the state, so a new code restarts it. If it runs out during a check,
  // `end` changes nothing and `submit` settles the step after the answer.
  const remaining = useCountdown(deadline, () => check.end())
  // These two steps show the spinner, and `wrong` and `late` show the button, so the two never
  // appear together.
  const isBusy = step === 'checking' || step === 'requesting'

  return (
    <div className="flex flex-col items-center px-16 pb-24 text-center">
      <CloseButton className="mt-16 self-start text-muted" />
      <ImageEx url="assets/checkout/otp.png" height={58} />
      <h2 className="mt-16 font-medium text-22">Nhập mã OTP</h2>
      <p className="mt-8 mb-24 text-16 text-muted">
        Mã xác thực OTP (6 số) đã được gửi tới số điện thoại của bạn
      </p>
      <CodeField
        // Each round wants the keyboard, and to hear of the next message.
        key={round}
        look="boxes"
        value={typed}
        onChange={setTyped}
        onSubmit={(whole) => void check.submit(whole)}
        isDisabled={step !== 'typing'}
        isWrong={step === 'wrong'}
        listenForCode={(onCode) => listenForSms(smsSender, onCode)}
      />
      <p role="alert" className="mt-12 whitespace-pre-line text-12 text-brand empty:hidden">
        {message}
      </p>
      {remaining > 0 && step !== 'requesting' && (
        <p role="timer" className="mt-12 font-bold text-18 text-brand tabular-nums">
          {minutesText(remaining)}
        </p>
      )}
      <div className="mt-16 flex h-48 items-center">
        {isBusy && <CircularLoading size={24} />}
        {(step === 'wrong' || step === 'late') && (
          <button
            type="button"
            onClick={() => void check.tryAgain()}
            className="h-48 w-134 rounded-full bg-brand font-bold text-14 text-white"
          >
            Thử lại
          </button>
        )}
      </div>
    </div>
  )
}

/** Whose messages bring the codes. */
const smsSender = setting('cardCodes.smsSender', 'ZORVO')
