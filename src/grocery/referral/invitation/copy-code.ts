import { copyWithNotice } from '@/grocery/base/ui/copy-with-notice'

/** Puts the buyer's code, or the text that invites friends, on the phone's clipboard. */
export const copyCode = (text: string, bottomPadding?: number): Promise<boolean> =>
  copyWithNotice(text, { message: 'Đã sao chép', duration: 2000, bottomPadding })
