/*
 * Makes the voucher page known as a sheet, whose module is imported when load is called.
 */
import type { PageEntries } from '@/checkout/base/checkout-pages'

export default {
  vouchers: { load: () => import('./vouchers-page'), route: { kind: 'sheet' } },
} satisfies PageEntries
