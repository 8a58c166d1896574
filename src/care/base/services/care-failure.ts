import { mayHaveActed } from '@/platform/http/outcome-of'
import type { CareFailure } from './care-client'

/** What the buyer reads of a failed call: by its status, else in the service's own words. */
export function careFailureText(failure: CareFailure): string {
  const own = failure.kind === 'refused' ? failure.message : ''
  return texts.get(statusOf(failure)) ?? (own || unknownFailure)
}

/** The same without the service's words: some write them for themselves. */
export const careStatusText = (failure: CareFailure): string => texts.get(statusOf(failure)) ?? unknownFailure

export const unknownFailure = 'Đã có lỗi xảy ra. Xin thử lại sau!'

/**
 * Whether a failed call may have done its work all the same. A gateway that gives up on its service says so in the
 * service's own envelope: that is no refusal.
 */
export const careMayHaveActed = (failure: CareFailure): boolean =>
  mayHaveActed(failure) || (failure.kind === 'refused' && Math.floor(Number(failure.code) / 100) === 5)

/** The status of a failed call, also where the connection has none; 0 when nobody knows. */
export function statusOf(failure: CareFailure): number {
  switch (failure.kind) {
    case 'refused':
      return Number(failure.code)
    case 'status':
      return failure.status
    case 'timeout':
      return 408
    case 'unreachable':
      return 500
    default:
      return 0
  }
}

const texts = new Map([
  [403, 'Phiên đăng nhập đã hết hạn. Xin hãy đăng nhập lại!'],
  [404, 'Không tìm thấy máy chủ. Xin thử lại sau!'],
  [408, 'Kết nối đến máy chủ hết hạn. Xin thử lại sau!'],
  [413, 'Dung lượng tập tin quá lớn.'],
  [500, 'Kết nối đến máy chủ không thực hiện được. Xin thử lại sau!'],
])
