import { HtmlView } from '@/common/ui/media/html-view'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import type { ReceiptInfo } from '../economy-pack-entity'

/** How a pack is received, line by line. */
export const ReceiptInfos = ({ lines }: { lines: readonly ReceiptInfo[] }) => (
  <ul className="flex flex-col gap-4">
    {lines.map(({ iconUrl, text }, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the lines have nothing else that tells them apart
      <li key={place} className="flex items-center gap-8">
        {iconUrl && (
          <GroceryPicture url={iconUrl} placeholder={null} width={16} height={16} className="shrink-0" />
        )}
        <HtmlView html={text} className="min-w-0 grow text-body" />
      </li>
    ))}
  </ul>
)
