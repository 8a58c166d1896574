/*
 * Draws a link that opens a voucher's products and waits for the answer of what it opened. Product
 * ids removed there are passed to the `RemovedProductIds` cubit, through which the surrounding
 * sheet can learn of them.
 */
import { Icon } from '@/common/ui/media/icon'
import { isJsonObject } from '@/platform/json/json-object'
import { readList, readText } from '@/platform/json/readers'
import { useMaybeProvided } from '@/platform/state/provide'
import { goToUrl } from '../links/go-to-url'
import { RemovedProductIds } from './removed-product-ids'
import type { Voucher } from './voucher'

/** Leads to the products for which a voucher is. What the buyer removes there leaves the order, too. */
export function ProductsApplyLabel({ action }: { action: Voucher['voucherAction'] }) {
  const { text, deeplink } = action
  // May be missing where no sheet provides it; the link still opens then, and the removed ids are
  // dropped.
  const removedProductIds = useMaybeProvided(RemovedProductIds)
  const open = async () => {
    // The answer can be of any shape, so the cubit is left alone unless it is an object with a
    // list of removed ids. An empty list does update it.
    const result = await goToUrl(deeplink)
    if (isJsonObject(result) && Array.isArray(result.removed_product_ids))
      removedProductIds?.update(readList(result.removed_product_ids).map(readText))
  }
  return (
    <button
      type="button"
      onClick={() => void open()}
      className="relative mt-12 flex max-w-full items-center gap-4 text-12 font-medium text-info after:absolute after:-inset-8"
    >
      <span className="truncate">{text}</span>
      <Icon name="chevronDown" className="size-10 -rotate-90" />
    </button>
  )
}
