import { useLayoutEffect, useRef, useState } from 'react'
import { showOverlay } from '@/platform/navigation/overlays'
import { TransparentPointer } from '../ui/transparent-pointer'

/**
 * Points at the choice of delivery with a dark bubble, until it is tapped. The page below can be used as before. Answers
 * how to take the bubble away.
 */
export function showD2DTooltip(target: Element, onDismissed?: () => void): () => void {
  const { left, width, top } = target.getBoundingClientRect()
  const remove = showOverlay(<D2DTooltip center={left + width / 2} top={top} onTap={() => dismiss()} />)
  let isShown = true
  const dismiss = () => {
    if (!isShown) return
    isShown = false
    remove()
    onDismissed?.()
  }
  return dismiss
}

const size = { width: 250, height: 52 }
/** Room at the screen's edges, and between the bubble and what it points at. */
const margin = 10
const gap = 12

interface D2DTooltipProps {
  /** The middle of the target's upper edge, in the window. */
  center: number
  top: number
  onTap: () => void
}

function D2DTooltip({ center, top, onTap }: D2DTooltipProps) {
  const layer = useRef<HTMLDivElement>(null)
  const [place, setPlace] = useState<{ left: number; top: number }>()
  useLayoutEffect(() => {
    const screen = layer.current?.parentElement?.getBoundingClientRect()
    if (!screen) return
    const last = screen.width - size.width - margin
    const left = Math.min(center - screen.left - size.width / 2, Math.max(last, margin))
    setPlace({ left: Math.max(left, margin), top: top - screen.top - size.height - gap })
  }, [center, top])

  return (
    <div ref={layer} className="absolute size-0">
      {place && (
        <div role="tooltip" className="pointer-events-none absolute" style={{ ...size, ...place }}>
          <TransparentPointer
            onTap={onTap}
            className="size-full rounded-8 bg-ink-soft px-16 py-8 leading-18 text-white after:absolute after:top-full after:right-14 after:border-x-8 after:border-t-8 after:border-x-transparent after:border-t-ink-soft"
          >
            Grelby mới thêm lựa chọn giao tận nơi, mời bạn trải nghiệm.
          </TransparentPointer>
        </div>
      )}
    </div>
  )
}
