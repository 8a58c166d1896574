import { useRef } from 'react'
import { BackButton } from '@/common/ui/frame/back-button'
import { Icon } from '@/common/ui/media/icon'
import { useStyleVariables } from '@/common/ui/scroll/use-style-variables'
import { useProvided } from '@/platform/state/provide'
import { useBloc } from '@/platform/state/use-bloc'
import { ActionMenu } from '../base/action-menu'
import { CartButton } from '../base/cart-button'
import { isCart, Shop } from '../base/shop'
import { BagSign, DotsSign } from '../base/signs'
import { foldOf } from './fold'
import { ShopSearch } from './shop-search'

/**
 * Lies over the shop's picture. As the header folds, its style variable `--folded` goes from 0 to 1, its signs from
 * white to grey, and its ground comes in.
 */
export function Toolbar() {
  const shop = useProvided(Shop)
  const details = useBloc(shop, { select: (state) => state.details })
  const bar = useRef<HTMLDivElement>(null)
  useStyleVariables(bar, shop.scroll.scrolled, () => ({ '--folded': foldOf(shop.scroll) }))
  return (
    <header
      ref={bar}
      className="absolute inset-x-0 top-0 z-2 pt-[env(safe-area-inset-top)] text-[color-mix(in_srgb,var(--color-muted)_calc(var(--folded)*100%),white)]"
    >
      <div className="pointer-events-none absolute inset-0 bg-white opacity-(--folded)" />
      <div className="relative flex h-56 items-center pr-8">
        <BackButton className="h-56 w-48" />
        {details ? (
          <>
            <ShopSearch name={details.info.name} />
            {details.actions?.some(isCart) && <CartButton shop={shop} />}
            <ActionMenu shop={shop} />
          </>
        ) : (
          <ComingActions />
        )}
      </div>
    </header>
  )
}

/** The signs of what can be done once the shop has told who it is. */
const ComingActions = () => (
  <div className="flex grow justify-end gap-16 pr-8" aria-hidden="true">
    <Icon name="search" />
    <BagSign />
    <DotsSign />
  </div>
)
