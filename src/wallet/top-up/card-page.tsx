/*
 * Collects the details of a card in a shared form and hands them to whoever opened the page,
 * without charging anything.
 */
import { useClose } from '@/platform/navigation/use-route'
import type { NewCard } from '../base/card-check/link-card'
import { useCardForm } from '../base/card-check/use-card-form'
import { MainButton } from '../base/kit/main-button'
import { PageFrame } from '../base/kit/page-frame'
import { SecurityNote } from '../base/kit/security-note'

/** Asks for an international card that isn't linked, and closes with it. */
export default function TopupCardPage() {
  const close = useClose<NewCard>()
  // `card` stays empty until the form has one to give; that keeps the button disabled, so tapping
  // it can't close the page without a card.
  const { card, fields } = useCardForm()
  return (
    <PageFrame
      title="Nhập thông tin thẻ"
      footer={<MainButton label="Nạp tiền" isDisabled={!card} onTap={() => close(card)} />}
    >
      <div className="flex flex-col gap-8 py-8">{fields}</div>
      <div className="px-16 pt-16">
        <SecurityNote />
      </div>
    </PageFrame>
  )
}
