/*
 * Brings together the code field, the lists and the summary around the checkout's state. Choices
 * in the lists and typed codes go out as requests, and their answers return through useBloc and
 * redraw the sheet. Only the typed text, its error and the focus are kept here. The summary
 * appears when at least one voucher is accepted and nobody is typing.
 */
import { useEffect, useRef, useState } from 'react'
import { CheckoutLoading } from '@/checkout/base/checkout-loading'
import { openPage } from '@/checkout/base/checkout-pages'
import { checkout } from '@/checkout/base/checkout-session'
import { trackTouch } from '@/checkout/base/checkout-tracking'
import { dropRefused } from '@/checkout/base/remove-voucher'
import { SheetHeader } from '@/checkout/base/sheet-header'
import { isRefused, selectedVouchers } from '@/checkout/base/vouchers'
import { ImageEx } from '@/common/ui/media/image-ex'
import { useKeyboardInset } from '@/common/ui/popup/use-keyboard-inset'
import { hideKeyboard, useClose } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'
import { applyCode } from './choose-vouchers'
import { VoucherCodeField } from './voucher-code-field'
import { VoucherLists } from './voucher-lists'
import { VoucherSummary } from './voucher-summary'

/** The vouchers for the order, and a field for codes from elsewhere. Refused ones don't outlive the sheet. */
export default function VouchersPage() {
  const { model, isLoading } = useBloc(checkout)
  const [code, setCode] = useState('')
  const [error, setError] = useState('')
  const [isTyping, setIsTyping] = useState(false)
  const sheet = useRef<HTMLElement>(null)
  useKeyboardInset(sheet)
  // Runs once at opening, for refused vouchers already in the checkout, and once when the sheet
  // goes, whichever way it is closed. Neither run is waited for.
  useEffect(() => {
    void dropRefused()
    return () => void dropRefused()
  }, [])

  const close = useClose()
  // An error belongs to the text it was given for, so any edit clears it, together with the
  // refused voucher that the earlier try may have left in the checkout.
  const change = (text: string) => {
    setCode(text)
    setError('')
    void dropRefused()
  }
  const use = async () => {
    // Three outcomes: a text is shown below the field, an empty text means the code is in use and
    // closes the sheet, and undefined, when the service couldn't be asked, leaves the sheet and
    // the typed code as they are. A plain falsy test would close it in that last case too.
    const fault = await applyCode(code.trim())
    if (fault) setError(fault)
    else if (fault === '') close()
  }
  const follow = (action: string) => {
    // The sheet closes for every action, including the empty one sent for choosing another
    // carrier. Only the payment action goes on to open a further page.
    close()
    if (action !== 'select-payment-method-from-voucher-page') return
    trackTouch('change payment')
    void openPage('paymentMethods')
  }

  const { vouchers } = model ?? {}
  // Vouchers that don't fit still count: 0 in the wallet and 2 unavailable show the lists. A
  // missing model counts as empty too, and the code field takes its cue for focus from the first
  // render alone.
  const isEmpty = !vouchers || vouchers.wallet.length + vouchers.unavailable.length === 0
  // Refused vouchers remain among the selected ones until they are dropped, so a selection of
  // nothing but refused ones brings up no summary.
  const hasChosen = vouchers && selectedVouchers(vouchers).some((voucher) => !isRefused(voucher))
  return (
    <section
      ref={sheet}
      className="relative flex h-[calc(100dvh-50px)] flex-col rounded-t-10 bg-white px-16 pb-[max(var(--keyboard,0px),env(safe-area-inset-bottom))]"
    >
      <SheetHeader title="Mã ưu đãi" />
      <VoucherCodeField
        code={code}
        onChange={change}
        onUse={use}
        error={error}
        onFocusChange={setIsTyping}
        isFirst={isEmpty}
      />
      <div className="relative -mx-16 min-h-0 grow">
        <div className="size-full overflow-y-auto overscroll-contain">
          {isEmpty ? <NoVouchers /> : <VoucherLists info={vouchers} onAction={follow} />}
        </div>
        {isTyping && (
          <button
            type="button"
            tabIndex={-1}
            aria-label="Đóng bàn phím"
            onClick={hideKeyboard}
            className="absolute inset-0 bg-ink/50"
          />
        )}
      </div>
      {hasChosen && !isTyping && <VoucherSummary info={vouchers} onApply={close} />}
      <CheckoutLoading isShown={isLoading} />
    </section>
  )
}

/**
 * Fills only the place of the lists; the code field above it stays usable.
 */
const NoVouchers = () => (
  <div className="flex flex-col items-center px-16 py-40 text-center text-14">
    <ImageEx url="images/emptyVouchers.png" packageName="checkout" className="size-160" />
    <h3 className="mt-16 text-16 font-bold">Chưa có mã giảm giá của Zorvo</h3>
    <p className="mt-8 text-muted">Nhập mã khác hoặc "săn” ưu đãi cùng Zorvo.</p>
  </div>
)
