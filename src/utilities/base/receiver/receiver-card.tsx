import { useEffect } from 'react'
import { useTirselUser } from '@/common/session/use-tirsel-user'
import { TextField } from '@/common/ui/input/text-field'
import { BaseCardWithTitle } from '@/common/ui/kit/base-card'
import { useBloc } from '@/platform/state/use-bloc'
import type { Receiver } from './receiver'

interface ReceiverCardProps {
  receiver: Receiver
  /** "Thông tin nhận vé" */
  title: string
  phoneLabel?: string
  emailLabel?: string
}

/** Asks where the codes or tickets are to be sent; at first to the buyer. */
export function ReceiverCard({
  receiver,
  title,
  phoneLabel = 'Số điện thoại',
  emailLabel = 'Email',
}: ReceiverCardProps) {
  const { phone, email, errors } = useBloc(receiver)
  const { wallet } = useTirselUser()
  const { phoneNumber, email: own } = wallet?.profile ?? {}
  useEffect(() => receiver.propose({ phone: phoneNumber, email: own }), [receiver, phoneNumber, own])
  return (
    <BaseCardWithTitle title={title} hasShadow={false}>
      <div className="flex flex-col gap-12 px-12 pb-12 text-14">
        <TextField
          label={phoneLabel}
          inputMode="tel"
          value={phone}
          onChange={(text) => receiver.type('phone', text)}
          error={errors.phone}
        />
        <TextField
          label={emailLabel}
          inputMode="email"
          value={email}
          onChange={(text) => receiver.type('email', text)}
          error={errors.email}
        />
      </div>
    </BaseCardWithTitle>
  )
}
