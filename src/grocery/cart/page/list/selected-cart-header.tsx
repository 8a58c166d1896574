/*
 * Shows a sticky line with one checkbox for all products that can be bought and the number of
 * their units. Whether it is ticked is worked out from the rows in the cart bloc and not stored,
 * so unticking a single row unticks it as well.
 */
import { CheckBox } from '@/common/ui/input/check-box'
import { enableProducts } from '@/grocery/base/cart/cart-entity'
import { formatCurrency } from '@/platform/format/money'
import { useProvided } from '@/platform/state/provide'
import { useBloc } from '@/platform/state/use-bloc'
import { CartBloc } from '../cart-bloc'
import { enabledUnits } from '../cart-rows'

/** Ticks all products that can be bought, or none; it stays in sight above them. */
export function SelectedCartHeader() {
  const cart = useProvided(CartBloc)
  const { units, isSelectedAll } = useBloc(cart, {
    select: ({ products }) => ({
      units: enabledUnits(products),
      isSelectedAll: enableProducts(products).every(({ isChecked }) => isChecked),
    }),
  })
  // With no products, every() gives true, and the box would be ticked over nothing; leaving here
  // avoids that.
  if (units < 1) return null
  return (
    // biome-ignore lint/a11y/noLabelWithoutControl: the box is its control
    <label className="sticky top-0 z-2 flex h-48 items-center gap-12 bg-[#fafafa] px-16">
      <span data-testid="cart_select_all" className="flex size-24 items-center justify-center">
        <CheckBox
          label="Chọn tất cả"
          isChecked={isSelectedAll}
          onChange={(selected) => void cart.add({ kind: 'SelectAllEvent', selected })}
        />
      </span>
      <span className="truncate">Chọn tất cả ({formatCurrency(units)})</span>
    </label>
  )
}
