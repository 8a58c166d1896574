import { useState } from 'react'
import { buyerPreferences } from '@/common/session/buyer'
import { CheckBox } from '@/common/ui/input/check-box'
import { Radio, RadioGroup } from '@/common/ui/input/radio-group'
import { BigButton } from '@/common/ui/kit/buttons'
import { groceryShared } from '@/grocery/base/core/grocery-shared'
import { showOGDialog } from '@/grocery/base/dialogs/show-og-dialog'
import type { BankEntity, PaymentMethodEntity } from '@/grocery/base/orders/payment-records'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { useClose } from '@/platform/navigation/use-route'
import { BankLogo } from './payment-method-vn-pay'

type Popup = PaymentMethodEntity['popupVnPay']

/** Suggests to pay through a bank's application, once for each start of the wing. Answers the bank that is chosen. */
export async function suggestVnPay(
  popup: Popup,
  banks: readonly BankEntity[],
): Promise<BankEntity | undefined> {
  const isPutOff = Date.now() - buyerPreferences.number(putOffKey) <= 3 * 24 * 3600 * 1000
  const hasContent = popup.title !== '' || popup.image !== ''
  if (!hasContent || banks.length === 0 || isPutOff || !groceryShared.isShowVnPaySuggestion.state)
    return undefined
  groceryShared.isShowVnPaySuggestion.update(false)
  return showOGDialog<BankEntity>(<PopupSuggestPaymentVnPay popup={popup} banks={banks} />, {
    isDismissible: false,
    label: popup.title,
  })
}

// When the buyer asked not to see it again, in milliseconds since 1970.
const putOffKey = 'key_last_displayed_suggest_vnpay_popup'

interface PopupProps {
  popup: Popup
  banks: readonly BankEntity[]
}

function PopupSuggestPaymentVnPay({ popup, banks }: PopupProps) {
  const [selected, setSelected] = useState<BankEntity>()
  const [isDontShowAgain, setIsDontShowAgain] = useState(false)
  const closeRoute = useClose<BankEntity>()
  const close = (bank?: BankEntity) => {
    if (isDontShowAgain) buyerPreferences.set(putOffKey, Date.now())
    closeRoute(bank)
  }
  return (
    <div className="flex flex-col gap-16 p-16">
      {popup.image && (
        <GroceryPicture url={popup.image} alt="" height={120} fit="contain" className="w-full" />
      )}
      <h2 className="text-16 font-medium">{popup.title}</h2>
      <RadioGroup
        label={popup.title}
        className="h-150 divide-y divide-line overflow-y-auto overscroll-contain"
      >
        {banks.map((bank) => (
          <Radio
            key={bank.bankId}
            isChosen={bank === selected}
            onChoose={() => setSelected(bank)}
            className="flex-row-reverse items-center gap-12 py-8 pr-6"
          >
            <span className="min-w-0 grow truncate">{bank.bankCode}</span>
            <BankLogo bank={bank} />
          </Radio>
        ))}
      </RadioGroup>
      <div className="flex gap-8">
        <BigButton style="Secondary" label="Bỏ qua" className="flex-1" onTap={() => close()} />
        <BigButton
          style={selected ? 'Primary' : 'Disable'}
          label="Xác nhận"
          className="flex-1"
          onTap={() => close(selected)}
        />
      </div>
      <CheckBox isChecked={isDontShowAgain} onChange={setIsDontShowAgain}>
        Không hiển thị lại trong 3 ngày tới
      </CheckBox>
    </div>
  )
}
