import { copyText } from '@/grocery/base/ui/copy-text'

export const copyVoucherCode = (code: string): Promise<boolean> =>
  copyText(code, { message: `Bạn đã sao chép ${code}`, duration: 2000 })
