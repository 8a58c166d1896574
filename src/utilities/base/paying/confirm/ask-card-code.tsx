import { useState } from 'react'
import type { PaymentMethod } from '@/common/payment/payment-method'
import { TextField } from '@/common/ui/input/text-field'
import { showTopupActionSheet } from '@/common/ui/popup/action-sheets'
import { useClose } from '@/platform/navigation/use-route'
import { BaseTopupBottomSheet } from '../../pickers/base-topup-bottom-sheet'

/** Asks for the security code of the saved card that is to be charged. It lives as long as the sheet and its answer. */
export const askCardCode = (method: PaymentMethod): Promise<string | undefined> =>
  showTopupActionSheet<string>(<CardCodeSheet cardNumber={method.savedCard?.cardNumber} />)

function CardCodeSheet({ cardNumber }: { cardNumber: string | undefined }) {
  const [code, setCode] = useState('')
  const close = useClose<string>()
  return (
    <BaseTopupBottomSheet title="Nhập mã bảo mật" titleFontSize={16}>
      <form
        onSubmit={(event) => {
          event.preventDefault()
          if (isCode(code)) close(code)
        }}
        className="flex flex-col gap-16 p-16"
      >
        <p className="text-14 text-body">
          Mã bảo mật (CVV) ở mặt sau thẻ <b>{cardNumber}</b>
        </p>
        <TextField
          value={code}
          onChange={setCode}
          format={(text) => text.replace(/\D/g, '').slice(0, 4)}
          label="CVV"
          type="password"
          inputMode="numeric"
          autoComplete="off"
          autoFocus
          validate={(text) => (isCode(text) ? undefined : 'Nhập mã bảo mật gồm 3 hoặc 4 chữ số.')}
        />
        <button type="submit" className="h-48 w-full rounded-4 bg-brand text-14 font-bold text-white">
          Thanh toán
        </button>
      </form>
    </BaseTopupBottomSheet>
  )
}

const isCode = (text: string) => /^\d{3,4}$/.test(text)
