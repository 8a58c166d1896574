/*
 * Draws one saved bill, which can be swiped to remove it. A bill that is due shows its amount and
 * a button to pay; any other offers to check for new charges. The row changes nothing by itself:
 * it reports to its owner through onPay and onRemove.
 */
import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'
import { ImageEx } from '@/common/ui/media/image-ex'
import { formatCurrencyD } from '@/platform/format/money'
import type { SavedBill } from './saved-bills-api'
import { SwipeRow } from './swipe-row'

interface SavedBillRowProps {
  bill: SavedBill
  /**
   * Tells which of the two buttons was tapped, so that the owner can treat a known debt and a mere
   * check differently.
   */
  onPay: (by: 'pay' | 'check') => void
  /**
   * Called after the buyer has agreed in the dialog, so the owner need not ask again.
   */
  onRemove: () => void
}

/** A customer whose bills come again and again. */
export function SavedBillRow({ bill, onPay, onRemove }: SavedBillRowProps) {
  const { providerName, providerImage, customerId, customerName, amount, isDue } = bill
  return (
    <SwipeRow action="Xóa" onAction={async () => (await asksToRemove()) && onRemove()}>
      <div className="flex items-center gap-12 border-line border-b bg-white p-16 text-14 text-utility-ink">
        <ImageEx url={providerImage} className="size-42 shrink-0 self-start" />
        <div className="min-w-0 grow">
          <p className="line-clamp-2 font-bold">{providerName}</p>
          <p className="line-clamp-2 break-all">{customerId}</p>
          <p className="line-clamp-2">{customerName}</p>
        </div>
        <div className="flex shrink-0 flex-col items-end gap-8">
          {isDue ? (
            <>
              <b>{formatCurrencyD(amount)}</b>
              <button
                type="button"
                onClick={() => onPay('pay')}
                className="h-32 rounded-4 bg-brand px-12 font-bold text-12 text-white"
              >
                Thanh toán
              </button>
            </>
          ) : (
            <button type="button" onClick={() => onPay('check')} className="-m-8 p-8 text-info">
              Kiểm tra cước
            </button>
          )}
        </div>
      </div>
    </SwipeRow>
  )
}

/**
 * Anything but the right button counts as a no, including a dialog that ends without either
 * button.
 */
const asksToRemove = async (): Promise<boolean> =>
  (await showBilvoDialog({
    title: 'Xóa nhắc hóa đơn định kỳ',
    content: 'Hóa đơn sẽ không còn được nhắc thanh toán định kỳ. Tiếp tục xóa?',
    leftButtonBuilder: { buttonText: 'Thoát' },
    rightButtonBuilder: { buttonText: 'Xóa' },
  })) === 'right'
