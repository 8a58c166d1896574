import { FramedImage } from '@/common/ui/kit/framed-image'

/** A shop's round sign; a plain shop where it has none. */
export const ShopLogo = ({ url, size }: { url: string; size: number }) => (
  <span className="shrink-0 overflow-hidden rounded-full border border-line">
    <FramedImage
      ratio="ZvdsImageCircle"
      imageUrl={url}
      sizeWidth={size}
      placeholder={
        <svg viewBox="0 0 24 24" width={size / 2} fill="white" aria-hidden="true">
          <path d="M4 4h16l2 6a3 3 0 0 1-5 2 3.3 3.3 0 0 1-5 0 3.3 3.3 0 0 1-5 0 3 3 0 0 1-5-2zM4 14.5h16V21h-5v-4h-4v4H4z" />
        </svg>
      }
    />
  </span>
)
