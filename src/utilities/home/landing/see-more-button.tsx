import { useState } from 'react'
import { ImageEx } from '@/common/ui/media/image-ex'
import type { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { decelerate } from '@/common/ui/scroll/tween'
import { useSignal } from '@/platform/state/use-bloc'
import './see-more-button.css'

/** Floats over the end of a long page, at whose top it is to be seen, and brings the buyer down. */
export function SeeMoreButton({ page }: { page: ScrollController }) {
  const [isVisible, setIsVisible] = useState(true)
  useSignal(page.scrolled, () => setIsVisible(page.offset <= 0))
  return (
    <button
      type="button"
      aria-label="Xem thêm"
      inert={!isVisible}
      className={`absolute bottom-50 left-1/2 -translate-x-1/2 animate-[bobbing_1100ms_cubic-bezier(0.4,0,0.2,1)_infinite_alternate] motion-reduce:animate-none transition-opacity duration-500 ${isVisible ? '' : 'opacity-0'}`}
      onClick={() => void page.animateTo(page.maxOffset, { duration: 800, easing: decelerate })}
    >
      <ImageEx url="assets/ic_action_more.png" width={120} height={37} />
    </button>
  )
}
