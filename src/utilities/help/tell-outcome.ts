import { goodsFailureText } from '@/common/services/goods-client'
import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import { mayHaveActed } from '@/platform/http/outcome-of'
import type { Result } from '@/platform/result/result'

interface WaysOn {
  /** Lists what has been sent. */
  showRequests: () => void
  /** From the form, which is done with. */
  leave: () => void
}

/** Tells what has become of a request. Unless it was sent, its form stays as it was filled in. */
export async function tellOutcome(
  answer: Result<unknown, HttpFailure | Refusal>,
  { showRequests, leave }: WaysOn,
): Promise<void> {
  if (answer.ok) {
    await showBilvoDialog({
      image: 'assets/ic_selected.svg',
      title: 'Yêu cầu đã được gửi đi',
      content:
        'Zorvo đã nhận được yêu cầu và sẽ phản hồi trong thời gian sớm nhất. Mọi yêu cầu gửi sau 20h sẽ được xử lý vào ngày hôm sau.',
      singleButtonBuilder: { buttonText: 'Đã hiểu' },
    })
    leave()
  } else if (mayHaveActed(answer.failure)) {
    await showBilvoDialog({
      title: 'Chưa rõ yêu cầu đã được gửi',
      content:
        'Chúng tôi chưa nhận được trả lời. Bạn vui lòng xem danh sách yêu cầu trước khi gửi lại, để yêu cầu không được gửi hai lần.',
      leftButtonBuilder: { buttonText: 'Đóng' },
      rightButtonBuilder: { buttonText: 'Xem yêu cầu', onClick: showRequests },
    })
  } else if (answer.failure.kind !== 'cancelled') {
    await showBilvoDialog({
      title: 'Xin lỗi!',
      content: goodsFailureText(answer.failure),
      singleButtonBuilder: { buttonText: 'Đã hiểu' },
    })
  }
}
