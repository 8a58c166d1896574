/*
 * Draws the header over the sale's products: a back button, the sale's title and the actions that
 * share its address. Going back only calls onBack, so the caller decides how the wheel returns.
 */
import { BackButton } from '@/common/ui/frame/back-button'
import { AppBarActions } from '../../../base/shop-app-bar'
import { wheelTitle } from '../../base/wheel-settings'
import { trackSaleButton } from '../../base/wheel-tracking'
import { wheelAddress } from '../../kit/wheel-addresses'

/** The bar over the products. Its way back leads to the wheel. */
export const ProductsBar = ({ onBack }: { onBack: () => void }) => (
  <header className="flex h-[calc(56px+env(safe-area-inset-top))] items-center px-4 pt-[env(safe-area-inset-top)] text-white">
    <BackButton
      onClick={() => {
        // Tracked here because onBack itself reports nothing.
        trackSaleButton('back')
        onBack()
      }}
    />
    <h2 className="min-w-0 grow truncate pr-8 pl-40 text-center text-16 max-[340px]:pl-0">
      {wheelTitle('sale')}
    </h2>
    <AppBarActions share={wheelAddress('sale')} onTap={trackSaleButton} />
  </header>
)
