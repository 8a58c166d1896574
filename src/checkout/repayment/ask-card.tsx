/*
 * Shows a sheet in which the buyer types a card and chooses whether it is to be kept. The caller
 * awaits `askCard`: the confirm button closes the sheet with the card and the switch's position,
 * and without them the promise brings undefined. Nothing is sent from here, so registering the
 * card is left to the caller.
 */
import { useState } from 'react'
import { CardForm } from '@/checkout/base/card/card-form'
import { emptyCard, isCardRight, type TypedCard } from '@/checkout/base/card/card-rules'
import { SheetHeader } from '@/checkout/base/sheet-header'
import { Switch } from '@/common/ui/input/switch'
import { WideButton } from '@/common/ui/kit/buttons'
import { MessageBox } from '@/common/ui/kit/message-box'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { showSheet } from '@/common/ui/popup/show-sheet'
import { DateTime } from '@/platform/format/date-time'
import { useClose } from '@/platform/navigation/use-route'

/**
 * What the sheet closes with. The card is still as typed; the repayment page passes both fields on
 * to `addCard`.
 */
interface EnteredCard {
  card: TypedCard
  /** The e-wallet keeps it after this payment. */
  isSaved: boolean
}

/** Asks for the card that is to be charged. */
export const askCard = (isSaved: boolean): Promise<EnteredCard | undefined> =>
  showSheet<EnteredCard>(<CardSheet isSaved={isSaved} />, { label: title })

/**
 * Shared by the sheet's label and its visible header. `askCard` may stand above it, since it reads
 * the constant only when called.
 */
const title = 'Nhập Thẻ tín dụng/Thẻ ghi nợ'

/**
 * Holds the typed card and the switch in its own state, so both are gone with the sheet. The
 * confirm button's look follows `isCardRight`, judged anew on every render with the current time.
 */
function CardSheet({ isSaved: isSavedFirst }: { isSaved: boolean }) {
  const [card, setCard] = useState(emptyCard)
  // The prop gives only the first position of the switch. After that the buyer's choice counts,
  // even if the prop were to change.
  const [isSaved, setIsSaved] = useState(isSavedFirst)
  // Has the same type as `showSheet` in `askCard`, so what is closed with here is what the caller
  // receives.
  const close = useClose<EnteredCard>()
  return (
    <div className="flex min-h-0 flex-col px-16 pb-16 text-14">
      <SheetHeader title={title} />
      <div className="-mx-16 flex min-h-0 flex-col gap-16 overflow-y-auto overscroll-contain p-16">
        <MessageBox
          style="sectionInformation"
          description="Nhập ngay thẻ bạn đã dùng thanh toán đơn hàng này để áp dụng các mã ưu đãi như cũ."
        />
        <CardForm card={card} onChange={setCard} />
        <div className="flex items-center justify-between border-t border-line pt-16">
          Lưu thông tin bảo mật thẻ
          <Switch label="Lưu thông tin bảo mật thẻ" isOn={isSaved} onToggle={() => setIsSaved(!isSaved)} />
        </div>
        <p className="flex gap-8 text-12 text-muted">
          <StatusIcon status="information" size={12} />
          Lưu thông tin bảo mật thẻ (token) để thanh toán an toàn và tiết kiệm thời gian cho lần mua hàng sau.
        </p>
      </div>
      <WideButton
        style={isCardRight(card, DateTime.now()) ? 'Primary' : 'Disable'}
        label="Xác nhận"
        onTap={() => close({ card, isSaved })}
        className="shrink-0"
      />
    </div>
  )
}
