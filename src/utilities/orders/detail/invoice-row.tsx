/*
 * A row that opens the page for requesting an invoice, handing it the category and service of the
 * order, and confirms with a toast once that page has answered.
 */
import { ActionArrow } from '@/common/ui/kit/action-arrow'
import { showToast } from '@/common/ui/toast/show-toast'
import { openPage } from '../../base/utility-pages'

interface InvoiceRowProps {
  category: string
  serviceId: string | undefined
}

/** Lets the buyer ask for an invoice for an order. */
export const InvoiceRow = ({ category, serviceId = '' }: InvoiceRowProps) => (
  <button
    type="button"
    onClick={async () => {
      // Waits until the page answers. Only a truthy answer brings the toast, so leaving the page
      // without one stays silent.
      if (await openPage('issueInvoice', { category, serviceId }))
        showToast('Đã gửi thông tin yêu cầu xuất hóa đơn thành công')
    }}
    className="mb-8 flex w-full items-center justify-between bg-white p-16 text-14 text-utility-ink"
  >
    <span className="truncate">Yêu cầu xuất hoá đơn</span>
    <ActionArrow size={18} />
  </button>
)
