import type { Invoice } from '../orders/invoice'
import type { PageEntries } from '../utility-pages'
import type { InvoiceForm } from './invoice-form-page'

declare module '../utility-pages' {
  interface Pages {
    /** Whom the invoice of an order that is being bought is for. */
    invoiceForm: { arguments: InvoiceForm; result: Invoice }
    /** Asks for the invoice of an order; true once that has been sent. */
    issueInvoice: { arguments: { category: string; serviceId: string }; result: boolean }
  }
}

export default {
  invoiceForm: { load: () => import('./invoice-form-page') },
  issueInvoice: { load: () => import('./issue-invoice-page') },
} satisfies PageEntries
