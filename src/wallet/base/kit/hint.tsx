import { type ReactNode, useEffect, useState } from 'react'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { Icon } from '@/common/ui/media/icon'
import { BasicTooltip } from '@/common/ui/toast/basic-tooltip'

/** A small sign that explains what stands beside it when it is tapped. The next touch anywhere takes that away. */
export function Hint({ children }: { children: ReactNode }) {
  const [isShown, setIsShown] = useState(false)
  useEffect(() => {
    if (!isShown) return
    const hide = () => setIsShown(false)
    document.addEventListener('pointerdown', hide, { capture: true })
    return () => document.removeEventListener('pointerdown', hide, { capture: true })
  }, [isShown])
  return (
    // It is as high as its sign also beside something higher.
    <div className="w-fit self-center">
      <BasicTooltip
        show={isShown}
        isVertical
        offset={0}
        backgroundColor="white"
        shadows="0 0 4px rgb(0 0 0 / 40%)"
        content={
          <span role="status" className="flex w-250 items-start gap-8 p-10 text-12 text-ink">
            <span className="grow">{children}</span>
            <Icon name="close" className="size-20 text-body" />
          </span>
        }
      >
        <button type="button" aria-label="Giải thích" onClick={() => setIsShown(true)} className="-m-12 p-12">
          <StatusIcon status="information" color="var(--color-muted)" />
        </button>
      </BasicTooltip>
    </div>
  )
}
