import { mayHaveHappened, type WalletFailure } from '../base/client/open-answer'
import { reportFailure } from '../base/client/report-failure'
import { showAlert } from '../base/kit/show-alert'

/** Why a step of a payment failed. */
export interface PaymentFailure {
  /** The service's status, or a number of our own. */
  code: number
  /** In the buyer's words. */
  message: string
  /** The step's number, by which the help line knows it. */
  place?: number | undefined
  /** No answer came that could be read: the step may have done its work all the same. */
  isUnknown?: boolean
}

export interface ServiceFailure extends PaymentFailure {
  /** What the service answered. */
  answer: WalletFailure
}

export const general = 'Đã có lỗi xảy ra. Vui lòng thử lại!'

/** What a failed call means for the buyer. */
export function failureOf(answer: WalletFailure, place: number): ServiceFailure {
  const isUnknown = mayHaveHappened(answer)
  if (answer.kind === 'sessionOver')
    return { code: 0, message: 'Phiên làm việc hết hạn, bạn vui lòng đăng nhập lại.', place, answer }
  if (answer.kind !== 'refused')
    return { code: 334, message: 'Kiểm tra kết nối mạng và thử lại bạn nhé.', place, isUnknown, answer }
  return reported({ code: Number(answer.code) || 0, message: answer.message || general, place, answer })
}

/** Some failures say that tokens or settings are wrong: the wallet's own people hear of them. */
export function reported<F extends PaymentFailure>(failure: F): F {
  const { code, message } = failure
  if (code === 333 || code === 3333 || (code >= 1001 && code <= 1005))
    void reportFailure('tirselErrorLogger', code, message)
  return failure
}

/** Completes when the buyer has read it. */
export const tell = ({ message, place }: PaymentFailure): Promise<void> =>
  showAlert({ message, code: place, mustBeRead: true })
