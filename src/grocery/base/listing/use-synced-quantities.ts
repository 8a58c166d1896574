import { useSignal } from '@/platform/state/use-bloc'
import { type ChangedQuantity, syncCart, syncQuantity } from '../cart/cart-topics'

interface ProductHolder {
  syncQuantities: (changes: readonly ChangedQuantity[]) => void
}

/** Lets products follow what the cart holds. It belongs where they are loaded: changes count also until they come. */
export function useSyncedQuantities(products: ProductHolder): void {
  useSignal(syncQuantity, (change) => change && products.syncQuantities([change]))
  useSignal(syncCart, (changes) => changes && products.syncQuantities(changes))
}
