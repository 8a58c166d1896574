/*
 * Shows a related order as one row: its text as a link on the left and up to three of its pictures
 * on the right. Only the button with the text and the arrow opens the deeplink, as the pictures
 * stand beside it and have no handler.
 */
import { HtmlView } from '@/common/ui/media/html-view'
import { Icon } from '@/common/ui/media/icon'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import type { ReferenceOrderInfo } from './reference-order-info'

/** Leads to another order that this one belongs to. */
export function ReferenceOrder({ info }: { info: ReferenceOrderInfo }) {
  const { text, deeplink, productImages } = info
  // How many pictures don't fit. With 5 of them it is 2, and the third picture carries "+2"; with
  // 3 or fewer it is 0 or negative, and no number is shown.
  const others = productImages.length - 3
  return (
    <div className="relative flex h-48 items-center justify-between gap-8 rounded-8 border border-line px-8">
      <button
        type="button"
        onClick={() => void goToUrl(deeplink)}
        className="flex h-full min-w-0 items-center gap-4 text-left"
      >
        <HtmlView html={text} className="min-w-0 truncate text-12" />
        <Icon name="chevronDown" className="size-16 -rotate-90 text-info" />
      </button>
      <div className="flex shrink-0 gap-4">
        {productImages.slice(0, 3).map((image, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same picture may come twice
          <span key={index} className="relative size-32 overflow-hidden rounded-4 border border-surface">
            <GroceryPicture url={image} width={30} height={30} fit="cover" />
            {index === 2 && others > 0 && (
              <span className="absolute inset-0 flex items-center justify-center bg-ink/50 text-12 font-bold text-white">
                +{others}
              </span>
            )}
          </span>
        ))}
      </div>
    </div>
  )
}
