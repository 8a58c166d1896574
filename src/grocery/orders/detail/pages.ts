/*
 * Registers the order's pages twice under the same names: for the type checker, by adding their
 * arguments and results to Pages, and for running code, by the default export. Each load is a
 * dynamic import, so a page's module is first asked for when load is called.
 */
import type { PageEntries } from '@/grocery/base/grocery-pages'
import { IssueInvoiceArguments } from '../invoice/issue-invoice-arguments'
import type { OrderCancelArguments, OrderCancelResult } from './cancel/order-cancel-page'
import { OrderDetailArguments } from './order-detail-arguments'

declare module '@/grocery/base/grocery-pages' {
  interface Pages {
    ogOrderDetail: { arguments: OrderDetailArguments; result: undefined }
    /** Nothing when the order stands. */
    ogOrderCancel: { arguments: OrderCancelArguments; result: OrderCancelResult }
    ogIssueInvoice: { arguments: IssueInvoiceArguments; result: undefined }
  }
}

export default {
  ogOrderDetail: { read: OrderDetailArguments.read, load: () => import('./order-detail-page') },
  ogOrderCancel: { load: () => import('./cancel/order-cancel-page') },
  ogIssueInvoice: { read: IssueInvoiceArguments.read, load: () => import('../invoice/issue-invoice-page') },
} satisfies PageEntries
