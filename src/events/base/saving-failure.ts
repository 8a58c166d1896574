import type { HttpFailure, Refusal } from '@/platform/http/client'
import { mayHaveActed } from '@/platform/http/outcome-of'

/** What the buyer reads when a voucher wasn't saved. Where the answer was lost, it may lie in their wallet all the same. */
export const savingFailure = (failure: HttpFailure | Refusal, refused: string): string =>
  mayHaveActed(failure)
    ? 'Chưa rõ mã đã được lưu hay chưa. Vào "Ưu đãi của tôi" để kiểm tra trước khi thử lại.'
    : refused
