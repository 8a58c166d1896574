/*
 * Copies a voucher code, with a notice that repeats the code.
 */
import { copyWithNotice } from '@/grocery/base/ui/copy-with-notice'

export const copyVoucherCode = (code: string): Promise<boolean> =>
  copyWithNotice(code, { message: `Bạn đã sao chép ${code}`, duration: 2000 })
