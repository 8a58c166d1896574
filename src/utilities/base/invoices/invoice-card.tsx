/*
 * Shows a switch for an optional invoice and, once there is one, its company and tax code. The
 * cubit handed in is the only state: undefined means that no invoice is wanted. Switching on opens
 * the form page, whose result is written to the cubit, and switching off clears it, so the owner
 * of the cubit reads the outcome there.
 */
import { Switch } from '@/common/ui/input/switch'
import { ActionArrowButton } from '@/common/ui/kit/action-arrow'
import { BaseCardWithTitle } from '@/common/ui/kit/base-card'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import type { Cubit } from '@/platform/state/cubit'
import { useBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import type { Invoice } from '../orders/invoice'
import { openPage } from '../utility-pages'
import type { InvoiceForm } from './invoice-form-page'

interface InvoiceCardProps {
  /** The invoice that goes with the order, if the buyer wants one. */
  invoice: Cubit<Invoice | undefined>
  /** What the service wants to know, and what is known of the receiver by now. */
  form?: () => Omit<InvoiceForm, 'invoice'>
  rounded?: boolean
}

/** Lets the buyer ask for an invoice while an order is confirmed. */
export function InvoiceCard({ invoice, form, rounded = true }: InvoiceCardProps) {
  const wanted = useBloc(invoice)
  // Serves both the switch and the "Chỉnh sửa" button; the difference lies only in whether an
  // invoice is there to start from.
  const edit = useOneAtATime(async () => {
    // The form's facts are asked for at each opening, so they are as fresh as the caller makes
    // them.
    const entered = await openPage('invoiceForm', { ...form?.(), ...(wanted && { invoice: wanted }) })
    // Leaving the form unfinished brings no invoice: the cubit stays as it was, and so does the
    // switch.
    if (entered) invoice.update(entered)
  })
  return (
    <BaseCardWithTitle
      title="Yêu cầu xuất hóa đơn"
      rounded={rounded}
      hasShadow={false}
      trailing={
        <Switch
          label="Yêu cầu xuất hóa đơn"
          isOn={wanted !== undefined}
          onToggle={() => (wanted ? invoice.update(undefined) : edit())}
        />
      }
    >
      <div className="flex flex-col gap-12 px-12 pb-12">
        {wanted && (
          <div className="flex items-center justify-between gap-12 text-14 text-utility-ink">
            <div className="min-w-0">
              <p className="truncate">{wanted.companyName}</p>
              <p className="truncate">MST: {wanted.taxCode}</p>
            </div>
            <ActionArrowButton
              text="Chỉnh sửa"
              style="text-12 whitespace-nowrap text-info"
              onTap={() => edit()}
            />
          </div>
        )}
        <p className="flex items-start gap-8 rounded-4 bg-warning-tint p-8 text-12 text-utility-ink">
          <StatusIcon status="warning" />
          Zorvo chỉ tiếp nhận yêu cầu xuất hóa đơn trong vòng 24h
        </p>
      </div>
    </BaseCardWithTitle>
  )
}
