import { formatCurrencyD } from '@/platform/format/money'
import { useBloc } from '@/platform/state/use-bloc'
import type { BlockProps } from '../block-view'
import { GroupButton } from './group-button'
import { QuantityRow } from './quantity-row'
import { usePurchase } from './use-purchase'
import { useQuantity } from './use-quantity'

/** Buys in the page's group. */
export function GroupPurchaseSection({ data, page }: BlockProps<'gb_button_buy'>) {
  const limit = useBloc(page, { select: () => page.buyLimit })
  const { quantity, choose, settle, onBlur } = useQuantity(limit)
  const buy = usePurchase(page)
  return (
    <section
      aria-label="Mua theo nhóm"
      onBlur={onBlur}
      className="shrink-0 border-line border-t bg-white pb-[env(safe-area-inset-bottom)]"
    >
      <div className="border-line border-b px-16 py-8">
        <QuantityRow quantity={quantity} limit={limit} onChoose={choose} />
      </div>
      <div className="flex items-center justify-between gap-16 px-16 py-12">
        <p>
          <span className="block text-12 text-muted">Tạm tính</span>
          <output className="font-bold text-16">{formatCurrencyD(data.price * quantity)}</output>
        </p>
        <div className="w-[53%]">
          <GroupButton
            button={data}
            onTap={() => {
              buy({ url: data.url, question: data.question, quantity })
              settle()
            }}
          />
        </div>
      </div>
    </section>
  )
}
