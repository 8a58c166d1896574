import { ImageEx } from '@/common/ui/media/image-ex'

/** In place of an empty list of the sale. */
export const NothingHere = ({ text }: { text: string }) => (
  <div className="mb-8 flex flex-col items-center bg-white pb-16 text-utility-ink">
    <ImageEx url="assets/event1k/no_even1k.png" height={200} />
    <p className="font-bold text-16">{text}</p>
  </div>
)
