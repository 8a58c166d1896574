/*
 * Takes a phone number, asks `findWayIn` which page suits it and opens that page over this one. It
 * closes with true once the user is signed in and the wallet is linked to the shop. If either
 * falls through, the earlier session is put back and the field is emptied for another number.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useClose } from '@/platform/navigation/use-route'
import { codeAnswer } from '../base/confirm/code-answer'
import { WaitingDots } from '../base/kit/loading-marks'
import { MainButton } from '../base/kit/main-button'
import { useRequest } from '../base/kit/use-request'
import { walletSession } from '../base/session/wallet-session'
import { openPage } from '../base/wallet-pages'
import { findWayIn, lastPhone, linkToShop } from './sign-in'
import { StepError, StepFrame } from './step-frame'

/** Asks for a phone number, and leads on by what the wallet knows of it. */
export default function PhonePage() {
  const close = useClose<boolean>()
  const input = useRef<HTMLInputElement>(null)
  // Passed as a function, so the kept number is read for the first render and not on each
  // keystroke.
  const [phone, setPhone] = useState(lastPhone.read)
  const [error, setError] = useState<string>()
  const { isLoading, send } = useRequest()

  const submit = async () => {
    setError(undefined)
    const way = await send(() => findWayIn(phone), { isTold: () => true })
    if (!way?.ok) {
      const told = way && (await codeAnswer(way))
      return setError(told && 'error' in told ? told.error : undefined)
    }
    const { page, fullName } = way.value
    // Taken before the next page opens, because signing in there writes another wallet's token
    // into the session.
    const before = walletSession.state
    // Linking is tried only after a sign-in that gave true; a page that was left or ended in false
    // goes straight to the restoring below.
    if ((await openPage(page, { phone, fullName, isTyped: true })) && (await linkToShop())) return close(true)
    // Whoever was in the wallet before still is.
    walletSession.update(before)
    setPhone('')
    input.current?.focus()
  }
  // Who has been here before goes straight on.
  const begin = useEffectEvent(() => {
    if (phone.length === phoneLength) void submit()
  })
  // Runs on mount only, so typing the tenth digit later doesn't submit by itself.
  useEffect(() => begin(), [])

  return (
    <StepFrame
      title={greetingAt(new Date().getHours())}
      subtitle="Nhập số điện thoại của bạn để đăng nhập hoặc đăng ký ví điện tử Tirsel"
      bottom={
        <MainButton
          label={isLoading ? <WaitingDots color="white" /> : 'Tiếp tục'}
          isDisabled={phone.length < phoneLength}
          onTap={() => void submit()}
        />
      }
    >
      <input
        ref={input}
        // biome-ignore lint/a11y/noAutofocus: there is nothing else to do here
        autoFocus
        type="tel"
        autoComplete="tel-national"
        enterKeyHint="next"
        aria-label="Số điện thoại"
        placeholder="Nhập số điện thoại"
        disabled={isLoading}
        value={phone}
        onChange={({ target }) => setPhone(target.value.replace(/\D/g, '').slice(0, phoneLength))}
        onKeyDown={({ key }) => key === 'Enter' && phone.length === phoneLength && void submit()}
        className="w-full bg-transparent text-center text-28 caret-wallet outline-none placeholder:text-ink/10"
      />
      <StepError>{error}</StepError>
    </StepFrame>
  )
}

/**
 * The field drops all but digits and cuts them to this length: "0901 234 567" becomes 0901234567
 * and can be sent.
 */
const phoneLength = 10

/**
 * Both bounds are inclusive: 12 is still morning, 13 to 18 afternoon, and 19 onwards evening.
 */
export const greetingAt = (hour: number): string =>
  hour <= 12 ? 'Chào buổi sáng!' : hour <= 18 ? 'Chào buổi chiều!' : 'Chào buổi tối!'
