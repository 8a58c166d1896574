import { isSessionOver, type WalletFailure } from './open-answer'

/** What the buyer reads when a call failed: the service's own words for a refusal, if it has any. */
export function failureText(failure: WalletFailure): string {
  if (isSessionOver(failure)) return 'Phiên làm việc hết hạn, bạn vui lòng đăng nhập lại.'
  if (failure.kind === 'unreachable' || failure.kind === 'timeout')
    return 'Kiểm tra kết nối mạng và thử lại bạn nhé.'
  return (failure.kind === 'refused' && failure.message) || 'Đã có lỗi xảy ra. Vui lòng thử lại!'
}

/** The same for a one-time code: a wrong one is refused with a status that elsewhere means the end of the session. */
export const codeFailureText = (failure: WalletFailure): string =>
  (failure.kind === 'refused' && failure.code !== '0' && failure.message) || failureText(failure)
