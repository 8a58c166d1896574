import { encode } from 'uqr'
import { ZorvoLogo } from '@/common/ui/kit/zorvo-logo'

interface QRCodeProps {
  text: string
  label: string
  size: number
  /** Of the white field in the middle, which holds the brand's mark. */
  markSize: number
}

/** With the brand's mark in the middle: the code can be read without what it covers. */
export function QRCode({ text, label, size, markSize }: QRCodeProps) {
  const { data: modules } = encode(text, { ecc: 'H', border: 0 })
  const dark = modules.flatMap((row, y) => row.flatMap((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : [])))
  return (
    <div className="relative shrink-0" style={{ width: size, height: size }}>
      <svg
        viewBox={`0 0 ${modules.length} ${modules.length}`}
        shapeRendering="crispEdges"
        role="img"
        aria-label={label}
        className="size-full"
      >
        <path d={dark.join('')} />
      </svg>
      <span
        className="absolute inset-0 m-auto flex items-center justify-center rounded-8 bg-white"
        style={{ width: markSize, height: markSize }}
      >
        <ZorvoLogo width={markSize * 0.68} height={markSize * 0.77} />
      </span>
    </div>
  )
}
