import { ResourceImage } from '@/grocery/base/resources/resource-image'

/**
 * Starts the wheel from its middle; its tip points at the part that wins. A tap is never lost: when the buyer can't
 * play, it tells why.
 */
export const LKButtonCenter = ({ canPlay, onTap }: { canPlay: boolean; onTap: () => void }) => (
  <button
    type="button"
    aria-label="Quay"
    onClick={onTap}
    className="group absolute aspect-[82/90] w-[28%] -translate-y-[4.4%]"
  >
    <ResourceImage
      name={`img_wheel_rotate_${canPlay ? 'enabled' : 'disabled'}.png`}
      className="absolute inset-0 size-full group-active:opacity-0"
    />
    <ResourceImage
      name={`img_wheel_rotate_${canPlay ? 'pressed' : 'disabled'}.png`}
      className="absolute inset-0 size-full opacity-0 group-active:opacity-100"
    />
  </button>
)
