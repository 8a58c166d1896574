import { copyText } from '@/grocery/base/ui/copy-text'

/** Puts the buyer's code, or the text that invites friends, on the phone's clipboard. */
export const copyCode = (text: string): Promise<boolean> =>
  copyText(text, { message: 'Đã sao chép', duration: 2000 })
