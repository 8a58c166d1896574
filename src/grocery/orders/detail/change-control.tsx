import { useEffect, useState } from 'react'
import { InfoButton } from '@/common/ui/kit/info-button'
import { after } from '@/platform/time/timer'

interface ChangeControlProps {
  /** What can be changed, for those who don't see where the control stands. */
  subject: string
  updatable: boolean
  /** Why it can't be changed. */
  updatableMessage: string
  onChange: () => void
}

/** Lets the buyer change something, or explains why that isn't possible. */
export const ChangeControl = ({ subject, updatable, updatableMessage, onChange }: ChangeControlProps) =>
  updatable ? (
    <button
      type="button"
      aria-label={`Thay đổi ${subject}`}
      onClick={onChange}
      className="-mr-16 h-48 shrink-0 px-16 text-info"
    >
      Thay đổi
    </button>
  ) : (
    <Explanation subject={subject} message={updatableMessage} />
  )

/** It goes by itself after five seconds, or with a tap anywhere. */
function Explanation({ subject, message }: { subject: string; message: string }) {
  const [isShown, setIsShown] = useState(false)
  useEffect(() => {
    if (!isShown) return
    const hide = () => setIsShown(false)
    const stop = after(5000, hide)
    document.addEventListener('pointerdown', hide)
    return () => {
      stop()
      document.removeEventListener('pointerdown', hide)
    }
  }, [isShown])
  return (
    <div className="relative -mr-16 shrink-0">
      <InfoButton
        label={`Vì sao không thể thay đổi ${subject}`}
        onTap={() => setIsShown(message !== '')}
        className="m-16"
      />
      {isShown && (
        <p
          role="tooltip"
          className="absolute right-6 bottom-[calc(100%-8px)] z-10 w-275 rounded-8 bg-ink-soft p-12 text-white after:absolute after:top-full after:right-10 after:border-x-8 after:border-t-8 after:border-x-transparent after:border-t-ink-soft"
        >
          {message}
        </p>
      )}
    </div>
  )
}
