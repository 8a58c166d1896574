import { ImageEx } from '@/common/ui/media/image-ex'
import type { Evidence } from './claim-group'
import { showClaimPhotos } from './show-claim-photos'

/** The photos of a claim. A tap shows them large. */
export function EvidenceStrip({ evidences }: { evidences: readonly Evidence[] }) {
  const urls = evidences.map(({ url }) => url)
  return (
    <ul aria-label="Hình ảnh" className="-mx-16 flex gap-8 overflow-x-auto px-16 [scrollbar-width:none]">
      {urls.map((url, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the photos don't change, and one may come twice
        <li key={place} className="shrink-0">
          <button
            type="button"
            aria-label={`Xem ảnh ${place + 1}`}
            onClick={() => void showClaimPhotos(urls, place)}
            className="block size-80 overflow-hidden rounded-8 border border-line"
          >
            <ImageEx url={url} fit="cover" className="size-full" />
          </button>
        </li>
      ))}
    </ul>
  )
}
