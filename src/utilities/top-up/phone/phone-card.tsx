/*
 * Shows the field for the number, with a button for the contacts, and below it the operator with a
 * way to change it. The number lives in the top-up: typing goes there through setNumber and comes
 * back by useBloc. When typing makes the number whole, the field loses its focus and the caller is
 * told.
 */
import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react'
import { TextField } from '@/common/ui/input/text-field'
import type { Field } from '@/common/ui/input/use-typing'
import { BaseCard } from '@/common/ui/kit/base-card'
import { ImageEx } from '@/common/ui/media/image-ex'
import { useBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { changeProvider, Logo } from './change-provider'
import { chooseContact } from './choose-contact'
import { typedNumber } from './phone-numbers'
import type { PhoneTopUp } from './phone-top-up'

interface PhoneCardProps {
  topUp: PhoneTopUp
  /** The buyer has typed a whole number. */
  onComplete: () => void
  /** Notes about the operator. */
  children?: ReactNode
}

/** The number that is to get something, and its operator. */
export function PhoneCard({ topUp, onComplete, children }: PhoneCardProps) {
  const { number, name } = useBloc(topUp)
  const { provider, isComplete, numberError } = topUp.choice
  const field = useRef<Field>(null)
  const contact = useOneAtATime(() => chooseContact(topUp))
  const change = useOneAtATime(() => changeProvider(topUp))

  // Runs only while the field has the focus, so a number that was filled in some other way doesn't
  // count as typed. As an effect event it sees the latest onComplete without making the effect run
  // again.
  const finishTyping = useEffectEvent(() => {
    if (!field.current || document.activeElement !== field.current) return
    field.current.blur()
    onComplete()
  })
  // Holds the number itself, not just true, so going from one whole number straight to another
  // runs the effect again.
  const whole = isComplete && number
  useEffect(() => {
    if (whole) finishTyping()
  }, [whole])

  return (
    <BaseCard className="p-12 text-14 text-utility-ink">
      <TextField
        ref={(element) => {
          // In braces so that nothing is returned: React may take what a ref callback returns for
          // its cleanup.
          field.current = element
        }}
        label={name || 'Nhập số điện thoại'}
        labelClassName="font-bold text-utility-ink"
        placeholder="Ví dụ: 0987654321"
        type="tel"
        inputMode="numeric"
        enterKeyHint="done"
        value={number}
        format={(text) => typedNumber(text, number)}
        onChange={(text) => topUp.setNumber(text)}
        error={numberError}
        isClearable
        after={
          <button type="button" aria-label="Danh bạ" onClick={() => contact()} className="-m-8 p-8">
            <ImageEx url="assets/payment/contact.svg" className="size-24" />
          </button>
        }
      />
      {provider && (
        <button
          type="button"
          onClick={() => change()}
          className="mt-12 flex w-full items-center gap-12 text-left"
        >
          <Logo provider={provider} className="size-42" />
          <span className="grow">{provider.name}</span>
          {isComplete && <span className="text-info">Thay đổi nhà mạng</span>}
        </button>
      )}
      {children}
    </BaseCard>
  )
}
