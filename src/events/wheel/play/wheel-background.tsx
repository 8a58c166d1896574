import type { WheelKind } from '../base/wheel-kind'
import { WheelPicture } from '../kit/wheel-picture'

interface WheelBackgroundProps {
  wheel: WheelKind
  /** It darkens around a wheel that is being played. */
  light?: 'bright' | 'dim' | 'dark'
  /** A beam from above, vouchers and a present: the sales' wheel has them beside its game. */
  hasBeam?: boolean
  hasVouchers?: boolean
  hasGiftBox?: boolean
}

/** What lies behind a wheel's pages; it fills them. */
export function WheelBackground({
  wheel,
  light = 'bright',
  hasBeam = false,
  hasVouchers = false,
  hasGiftBox = false,
}: WheelBackgroundProps) {
  const isSale = wheel === 'sale'
  const fill = 'absolute inset-0 size-full'
  return (
    <div
      aria-hidden="true"
      className="pointer-events-none absolute inset-0 overflow-hidden bg-[radial-gradient(circle_at_50%_40%,#d9301c,#7f0a16)]"
    >
      <WheelPicture
        wheel={wheel}
        name={isSale ? 'graphic_elements/nen_do_va_rem.png' : 'local/common_background.png'}
        fit="cover"
        className={fill}
        instead={null}
      />
      {hasBeam && (
        <WheelPicture
          wheel={wheel}
          name="graphic_elements/lop_sang.png"
          alignment="50% 25%"
          className={fill}
          instead={null}
        />
      )}
      {hasVouchers &&
        [2, 1].map((number) => (
          <WheelPicture
            key={number}
            wheel={wheel}
            name={`graphic_elements/wc_voucher_${number}.png`}
            fit="cover"
            className={`${fill} scale-140 ${number === 2 ? '-translate-y-60' : '-translate-y-42'}`}
            instead={null}
          />
        ))}
      {hasGiftBox && (
        <WheelPicture
          wheel={wheel}
          name="graphic_elements/hop_qua.png"
          fit="cover"
          className="absolute bottom-0 w-full"
          instead={null}
        />
      )}
      <div
        className={`${fill} transition-opacity duration-250 ${isSale ? 'bg-linear-to-t from-black to-black/50' : 'bg-black'}`}
        style={{ opacity: darkness[wheel][light] }}
      />
      {isSale && (
        <WheelPicture
          wheel={wheel}
          name="graphic_elements/wc_dom_sang.png"
          alignment="50% 25%"
          className={fill}
          instead={null}
        />
      )}
      <WheelPicture
        wheel={wheel}
        name="graphic_elements/wc_img_lightning.png"
        fit="cover"
        className={`${fill} transition-opacity duration-250 ${light === 'dark' ? 'opacity-50' : 'opacity-0'}`}
        instead={null}
      />
    </div>
  )
}

/** How much a finger at the disc and a spin take away, from what lies behind the wheel and from what stands beside it. */
export const darkness = {
  sale: { bright: 0, dim: 0.8, dark: 1 },
  missions: { bright: 0, dim: 0.7, dark: 0.71 },
} as const
