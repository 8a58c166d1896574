/*
 * Shows the invoice card and the receiver card in their empty and filled states, and opens the
 * page that asks for an invoice after payment. The cards work on state objects made at load, so
 * what is entered outlasts a render.
 */
import { Cubit } from '@/platform/state/cubit'
import { InvoiceCard } from '@/utilities/base/invoices/invoice-card'
import { Invoice } from '@/utilities/base/orders/invoice'
import { Receiver } from '@/utilities/base/receiver/receiver'
import { ReceiverCard } from '@/utilities/base/receiver/receiver-card'
import { openPage } from '@/utilities/base/utility-pages'
import { connectPhone } from '../../connect-phone'
import { SpecimenButton } from '../../specimen-button'

connectPhone()

const wanted = Invoice.make({
  companyName: 'Công ty Sao',
  taxCode: '0101234567',
  companyAddress: '12 Kim Mã',
})
/**
 * Passed as a function, which leaves it to the card when to ask for the form. The const assertion
 * keeps the contact fields as exact names instead of plain strings.
 */
const form = () =>
  ({
    contact: ['contactName', 'contactPhoneNumber', 'contactEmail', 'contactAddress'],
    hasNote: true,
    receiver: { name: 'Trần Mai', phoneNumber: '0901234567', email: 'mai@example.com' },
  }) as const
const none = new Cubit<Invoice | undefined>(undefined)
const some = new Cubit<Invoice | undefined>(wanted)

const receiver = new Receiver()
const faulty = new Receiver()
// Typing has to come before the check, so that the check judges 0001 and not an empty phone. The
// other receiver is never checked here and starts untouched.
faulty.type('phone', '0001')
faulty.check()

export default {
  'An invoice goes with an order': (
    <div className="-mx-16 flex flex-col gap-8 bg-surface py-8">
      <InvoiceCard invoice={none} form={form} />
      <InvoiceCard invoice={some} form={form} />
    </div>
  ),
  'Who receives the goods': (
    <div className="-mx-16 flex flex-col gap-8 bg-surface py-8">
      <ReceiverCard receiver={receiver} title="Thông tin nhận vé" />
      <ReceiverCard receiver={faulty} title="Thông tin nhận vé" />
    </div>
  ),
  'An invoice for a paid order': (
    <SpecimenButton onTap={() => openPage('issueInvoice', { category: 'train', serviceId: 'V1' })}>
      Yêu cầu xuất hoá đơn
    </SpecimenButton>
  ),
}
