import { useEffect, useState } from 'react'
import { Icon } from '@/common/ui/media/icon'
import { after } from '@/platform/time/timer'
import type { Hint } from '../group-records'

/** The hint's text for as long as it is to be seen. Once hidden, it stays away. */
export function useHint(hint: Hint | undefined) {
  const [isHidden, setIsHidden] = useState(false)
  const time = hint?.time ?? -1
  useEffect(() => {
    if (time > 0) return after(time * 1000, () => setIsHidden(true))
  }, [time])
  return { text: isHidden || time < 0 ? undefined : hint?.title, hide: () => setIsHidden(true) }
}

/** Points at what stands below it. */
export const HintBubble = ({ text, onHide }: { text: string; onHide: () => void }) => (
  <div className="px-16 pb-8 drop-shadow-[0_1px_4px_#00000033]">
    <div className="flex items-start gap-8 rounded-8 bg-white p-12">
      <svg viewBox="0 0 24 24" className="mt-1 size-16 shrink-0 text-info" aria-hidden="true">
        <circle cx="12" cy="12" r="12" fill="currentColor" />
        <path d="M12 10.5v7M12 6.5v.1" stroke="white" strokeWidth="2.5" strokeLinecap="round" />
      </svg>
      <p className="min-w-0 grow">{text}</p>
      <button type="button" aria-label="Đóng" className="-m-12 p-12 text-muted" onClick={onHide}>
        <Icon name="close" className="size-16" />
      </button>
    </div>
    <div className="ml-18 h-8 w-14 bg-white [clip-path:polygon(0_0,100%_0,50%_100%)]" />
  </div>
)
