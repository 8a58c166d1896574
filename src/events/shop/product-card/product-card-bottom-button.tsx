import { useState } from 'react'
import { Throttling } from '@/platform/time/throttling'

/** Lies above the card's own tap. Taps that follow within half a second count as one. */
export function ProductCardBottomButton({ onAddToCart }: { onAddToCart: () => void }) {
  const [taps] = useState(() => new Throttling(500))
  return (
    <button
      type="button"
      onClick={() => taps.throttle(onAddToCart)}
      className="relative z-1 mt-6 h-32 w-full rounded-4 border border-brand-line bg-brand-tint text-12 font-bold text-brand"
    >
      Thêm vào giỏ
    </button>
  )
}
