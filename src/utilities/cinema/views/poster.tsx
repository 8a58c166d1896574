import { ImageEx } from '@/common/ui/media/image-ex'

/** A picture of a film, grey until it has loaded. The title stands beside it. */
export const Poster = ({ url, className }: { url: string | undefined; className: string }) => (
  <span className={`block overflow-hidden bg-[#eee] ${className}`}>
    {url && <ImageEx url={url} fit="cover" fadeIn alignment="top" className="size-full" />}
  </span>
)
