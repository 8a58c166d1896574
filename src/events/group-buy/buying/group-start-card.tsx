import { AnimatedSize } from '@/common/ui/kit/animated-size'
import { useBloc } from '@/platform/state/use-bloc'
import type { BlockProps } from '../block-view'
import { GroupButton } from './group-button'
import { HintBubble, useHint } from './hint-bubble'
import { QuantityRow } from './quantity-row'
import { usePurchase } from './use-purchase'
import { useQuantity } from './use-quantity'

/** Begins a group for the page's product, or joins the one that the server finds. */
export function GroupStartCard({ data, page }: BlockProps<'gb_button_popup'>) {
  const limit = useBloc(page, { select: () => page.buyLimit })
  const { quantity, choose, settle, onBlur } = useQuantity(limit)
  const buy = usePurchase(page)
  const { text, hide } = useHint(data.hint)
  return (
    <section aria-label="Mua theo nhóm" onBlur={onBlur} className="pt-16">
      <AnimatedSize duration={200}>{text && <HintBubble text={text} onHide={hide} />}</AnimatedSize>
      <div className="mx-16 flex flex-col gap-16 rounded-8 bg-white p-16 shadow-[0_1px_8px_#0000001f]">
        <QuantityRow
          quantity={quantity}
          limit={limit}
          onChoose={choose}
          isDisabled={data.type === 'disable'}
        />
        <GroupButton
          button={data}
          onTap={() => {
            if (data.question) buy({ question: data.question, quantity })
            settle()
          }}
        />
      </div>
    </section>
  )
}
