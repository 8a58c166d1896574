/*
 * Draws the pictures, the amenities and the cancellation policy of the operator sheet. Each tab
 * hands `LoadedTab` a request, a way to draw the answer and, where nothing may have been told, a
 * test for that. Loading, failure and retry are left to `LoadedTab`, so what is drawn here can
 * count on a good answer.
 */
import { FadeScaleIn } from '@/common/ui/kit/fade-scale-in'
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import { ImageEx } from '@/common/ui/media/image-ex'
import { showPhotoViewerPage } from '@/common/ui/media/photo-viewer-page'
import { LoadedTab } from './loaded-tab'
import { fetchAmenities, fetchCancellationPolicy, fetchPhotos } from './operator-api'

/**
 * Shared by the pictures and their placeholders, so that the layout stays the same when the
 * pictures come.
 */
const grid = 'grid grid-cols-2 gap-8 p-16'
const tile = 'aspect-165/100 w-full rounded-4'

/**
 * Pictures without an address count as none. `every` is true for an empty list as well, so both no
 * pictures and only blank ones lead to the waiting note.
 */
export const Photos = ({ companyId }: { companyId: number }) => (
  <LoadedTab
    fetch={() => fetchPhotos(companyId)}
    isEmpty={(photos) => photos.every(({ file }) => !file.url)}
    loading={
      <div className={grid}>
        <ShimmerContainer className={tile} />
        <ShimmerContainer className={tile} />
      </div>
    }
  >
    {(photos) => {
      // Blank addresses go before the places are counted, because the viewer gets this same list:
      // of "a", "" and "b", "b" stands at place 1 here and opens at index 1 there. Counting in
      // `photos` would open the wrong picture.
      const images = photos.map(({ file }) => file.url).filter(Boolean)
      return (
        <ul className={grid}>
          {images.map((url, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a picture may come twice
            <li key={place}>
              <FadeScaleIn>
                <button
                  type="button"
                  aria-label={`Ảnh ${place + 1}`}
                  onClick={() => void showPhotoViewerPage({ images, initialIndex: place })}
                  className={`block overflow-hidden bg-[#fdede2] ${tile}`}
                >
                  <ImageEx url={url} fit="cover" className="size-full" />
                </button>
              </FadeScaleIn>
            </li>
          ))}
        </ul>
      )
    }}
  </LoadedTab>
)

/**
 * The name is the key of a row, so the names within one answer have to differ.
 */
export const Amenities = ({ companyId, seatTemplateId }: { companyId: number; seatTemplateId: number }) => (
  <LoadedTab
    fetch={() => fetchAmenities(companyId, seatTemplateId)}
    isEmpty={(amenities) => amenities.length === 0}
  >
    {(amenities) => (
      <ul className="divide-y divide-line px-16">
        {amenities.map(({ icon, name, description }) => (
          <li key={name}>
            <FadeScaleIn>
              <div className="flex gap-12 py-12">
                <ImageEx url={icon} width={24} height={24} className="shrink-0" />
                <p className="min-w-0">
                  <b className="block">{name}</b>
                  {description}
                </p>
              </div>
            </FadeScaleIn>
          </li>
        ))}
      </ul>
    )}
  </LoadedTab>
)

/**
 * It gives no `isEmpty`: a policy without steps still has its note to show, and just the table is
 * left out. The rows are keyed by their time text, which has to differ from step to step.
 */
export const Policy = ({ tripCode }: { tripCode: string }) => (
  <LoadedTab fetch={() => fetchCancellationPolicy(tripCode)}>
    {({ steps, note }) => (
      <FadeScaleIn>
        <div className="p-16">
          {steps.length > 0 && (
            <table className="mb-16 w-full">
              <thead>
                <tr className="border-line border-b">
                  <th className="w-2/3 py-8 text-left">Thời gian huỷ</th>
                  <th className="py-8 text-right">Phí huỷ</th>
                </tr>
              </thead>
              <tbody className="divide-y divide-line">
                {steps.map(({ time, fee }) => (
                  <tr key={time}>
                    <td className="py-10 pr-16">{time}</td>
                    <td className="py-10 text-right">{fee}</td>
                  </tr>
                ))}
              </tbody>
            </table>
          )}
          <p className="whitespace-pre-line">
            <b>Lưu ý: </b>
            {note}
          </p>
        </div>
      </FadeScaleIn>
    )}
  </LoadedTab>
)
