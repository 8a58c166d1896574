import type { CareFailure } from '../../base/services/care-client'
import { careFailureText } from '../../base/services/care-failure'
import { showCareMessage } from '../../base/ui/show-care-message'
import type { Unknown } from './file-once'

/** Says why a claim wasn't filed, or that nobody knows. The form stays as it is. */
export async function tellFailure(failure: CareFailure | Unknown): Promise<void> {
  if (failure.kind === 'unknown')
    await showCareMessage(
      'Chúng tôi chưa nhận được trả lời. Bạn vui lòng thử lại sau ít phút: khiếu nại đã đến nơi sẽ không bị gửi hai lần.',
      { title: 'Chưa rõ khiếu nại đã được gửi' },
    )
  else if (failure.kind !== 'cancelled') await showCareMessage(careFailureText(failure))
}
