import { copyText } from '@/grocery/shared/kit/copy-text'

export const copyVoucherCode = (code: string): Promise<boolean> =>
  copyText(code, { message: `Bạn đã sao chép ${code}`, duration: 2000 })
