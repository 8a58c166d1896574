import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'

/** The partner's round picture in a white ring. */
export const RedEnvelopePartnerAvatar = ({ url, size }: { url: string; size: string }) => (
  <div
    className="shrink-0 overflow-hidden rounded-full border-2 border-white"
    style={{ width: size, height: size }}
  >
    <GroceryPicture url={url} fit="cover" className="size-full" />
  </div>
)
