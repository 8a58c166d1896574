import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { showToast } from '@/common/ui/toast/show-toast'
import type { JsonObject } from '@/platform/json/json-object'
import { type CardRequest, type CardToken, createCardToken } from './card-token'

/** A card that was just entered, with what its first payment needs besides. */
export interface AddedCard extends CardToken {
  code: string
  isSaved: boolean
}

interface AddCardOptions {
  /** Hears of every answer, for analytics. */
  onAnswer: (status: 'pass' | 'fail') => void
  /** The buyer goes on without having the card saved. */
  onUnsaved?: () => void
}

/** Adds a card, and tells the buyer when it can't be. A card that is saved elsewhere can still be used once. */
export async function addCard(request: CardRequest, options: AddCardOptions): Promise<AddedCard | undefined> {
  const { card, isSaved } = request
  const answer = await withSpinner(createCardToken(request))
  if (!answer.ok) {
    if (answer.failure.kind !== 'cancelled') tellCardFailure()
    return undefined
  }
  const { errorCode, errorDescription } = answer.value
  options.onAnswer(errorCode === 0 ? 'pass' : 'fail')
  if (errorCode === 0) return { ...answer.value, code: card.code, isSaved }
  if (errorCode !== 5) {
    tellCardFailure(errorDescription)
    return undefined
  }
  const choice = await showBilvoDialog({
    overlay: true,
    content:
      'Thẻ này đã được lưu ở một tài khoản Tirsel khác, theo quy định bảo mật, mỗi thẻ chỉ được liên kết với một Ví Tirsel. Bạn có muốn tiếp tục thêm thẻ này mà không lưu không?',
    leftButtonBuilder: { buttonText: 'Không' },
    rightButtonBuilder: { buttonText: 'Tiếp tục' },
  })
  if (choice !== 'right') return undefined
  options.onUnsaved?.()
  return addCard({ ...request, isSaved: false }, options)
}

export const tellCardFailure = (text = ''): void =>
  showToast(text || 'Có lỗi trong quá trình thêm thẻ, vui lòng thử lại.', { status: 'error' })

/** The card as the checkout's requests name it. */
export const writeAddedCard = ({
  id,
  mask,
  code,
  bankId,
  expireDate,
  isSaved,
  hash,
}: AddedCard): JsonObject => ({
  card_one_click_id: id,
  card_mask: mask,
  card_cvc: code,
  bank_id: bankId,
  expire_date: expireDate,
  is_save: isSaved,
  ...(!isSaved && hash !== '' && { user_card: hash }),
})
