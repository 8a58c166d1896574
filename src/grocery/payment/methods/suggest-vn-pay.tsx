import { useState } from 'react'
import { ZvdsBigBtnLabel } from '@/common/ui/kit/zvds-buttons'
import type { BankEntity, PaymentMethodEntity } from '@/grocery/checkout/data/payment-records'
import { ogShared } from '@/grocery/core/og-shared'
import { showOGDialog } from '@/grocery/shared/dialogs/show-og-dialog'
import { CheckRow } from '@/grocery/shared/kit/check-row'
import { OGImage } from '@/grocery/shared/kit/og-image'
import { OGRadioButton } from '@/grocery/shared/kit/og-radio-button'
import { useClose } from '@/platform/navigation/use-route'
import { preferences } from '@/platform/storage/preferences'
import { BankLogo } from './payment-method-vn-pay-widget'

type Popup = PaymentMethodEntity['popupVnPay']

/** Suggests to pay through a bank's application, once for each start of the wing. Answers the bank that is chosen. */
export async function suggestVnPay(
  popup: Popup,
  banks: readonly BankEntity[],
): Promise<BankEntity | undefined> {
  const isPutOff = Date.now() - preferences.number(putOffKey) <= 3 * 24 * 3600 * 1000
  const hasContent = popup.title !== '' || popup.image !== ''
  if (!hasContent || banks.length === 0 || isPutOff || !ogShared.isShowVnPaySuggestion.state) return undefined
  ogShared.isShowVnPaySuggestion.update(false)
  return showOGDialog<BankEntity>(<PopupSuggestPaymentVnPayWidget popup={popup} banks={banks} />, {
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

function PopupSuggestPaymentVnPayWidget({ popup, banks }: PopupProps) {
  const [selected, setSelected] = useState<BankEntity>()
  const [isDontShowAgain, setIsDontShowAgain] = useState(false)
  const closeRoute = useClose<BankEntity>()
  const close = (bank?: BankEntity) => {
    if (isDontShowAgain) preferences.set(putOffKey, Date.now())
    closeRoute(bank)
  }
  return (
    <div className="flex flex-col gap-16 p-16">
      {popup.image && <OGImage url={popup.image} alt="" height={120} fit="contain" className="w-full" />}
      <h2 className="text-16 font-medium">{popup.title}</h2>
      <ul className="h-150 divide-y divide-line overflow-y-auto overscroll-contain">
        {banks.map((bank) => (
          <li key={bank.bankId}>
            <button
              type="button"
              aria-pressed={bank === selected}
              onClick={() => setSelected(bank)}
              className="flex w-full items-center gap-12 py-8 text-left"
            >
              <BankLogo bank={bank} />
              <span className="min-w-0 grow truncate">{bank.bankCode}</span>
              <OGRadioButton isSelected={bank === selected} />
            </button>
          </li>
        ))}
      </ul>
      <div className="flex gap-8">
        <ZvdsBigBtnLabel
          style="Secondary"
          label="Bỏ qua"
          className="flex-1 border border-line"
          onTap={() => close()}
        />
        <ZvdsBigBtnLabel
          style={selected ? 'Primary' : 'Disable'}
          label="Xác nhận"
          className="flex-1"
          onTap={() => close(selected)}
        />
      </div>
      <CheckRow
        label="Không hiển thị lại trong 3 ngày tới"
        value={isDontShowAgain}
        onChanged={setIsDontShowAgain}
      />
    </div>
  )
}
