import { ImageEx } from '@/common/ui/media/image-ex'

/** Who takes part in a conversation, in a square: one picture, two that overlap, or four and how many more there are. */
export function ChatAvatars({ pictures }: { pictures: readonly string[] }) {
  const count = pictures.length
  const shown = count < 4 ? pictures.slice(0, 2) : pictures.slice(0, 4)
  const more = count - shown.length
  const places = placesFor(shown.length)
  return (
    <span className="relative block size-52 shrink-0" aria-hidden="true">
      {(shown.length > 0 ? shown : ['']).map((url, place) => (
        <span
          // biome-ignore lint/suspicious/noArrayIndexKey: two may have the same picture
          key={place}
          className={`absolute overflow-hidden rounded-full border border-line bg-line ${places[place]}`}
        >
          <ImageEx url={url} fit="cover" className="size-full" loadingPlaceHolder={<NoPicture />} />
          {more > 0 && place === shown.length - 1 && (
            <span className="absolute inset-0 flex items-center justify-center bg-[#576169]/50 text-12 font-medium text-white">
              +{more}
            </span>
          )}
        </span>
      ))}
    </span>
  )
}

function placesFor(count: number): readonly string[] {
  if (count < 2) return ['inset-0']
  // The first one lies over the second.
  if (count === 2) return ['top-0 left-0 z-1 size-36', 'right-0 bottom-0 size-32']
  return [
    'top-0 left-0 size-26',
    'top-0 right-0 size-26',
    'bottom-0 left-0 size-26',
    'right-0 bottom-0 size-26',
  ]
}

/** Somebody, as long as there is no picture of them. */
const NoPicture = () => (
  <svg viewBox="0 0 24 24" className="size-full bg-line text-faint" fill="currentColor" aria-hidden="true">
    <path d="M12 12.5a4 4 0 1 0 0-8 4 4 0 0 0 0 8zM4 24v-3c0-4 3.500-6.500 8-6.500s8 2.500 8 6.500v3z" />
  </svg>
)
