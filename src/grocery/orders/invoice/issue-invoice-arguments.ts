/*
 * Defines the invoice page's single argument, read from the key order_number.
 */
import { text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

export const IssueInvoiceArguments = record({ orderNumber: text('order_number') })
export type IssueInvoiceArguments = Of<typeof IssueInvoiceArguments>
