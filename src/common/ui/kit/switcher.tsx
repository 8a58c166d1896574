import { type AnimationEvent, type ReactElement, useState } from 'react'
import './keyframes.css'

interface SwitcherProps {
  /** Another component or `key` makes it another view. */
  children: ReactElement
  duration?: number
}

/** When its child becomes another view, fades the old one out and then the new one in. */
export function Switcher({ children, duration = 300 }: SwitcherProps) {
  const [shown, setShown] = useState(children)
  const [isFirst, setIsFirst] = useState(true)
  const isLeaving = shown.key !== children.key || shown.type !== children.type
  if (!isLeaving && shown !== children) setShown(children)

  // Animations inside the old view tell of their end here too.
  const finish = ({ target, currentTarget }: AnimationEvent) => {
    if (!isLeaving || target !== currentTarget) return
    setShown(children)
    setIsFirst(false)
  }
  const animation = isLeaving
    ? `fade-out ${duration * 0.3}ms linear forwards`
    : isFirst
      ? undefined
      : `fade-through ${duration * 0.7}ms cubic-bezier(0, 0, 0.2, 1)`
  return (
    <div style={{ animation }} onAnimationEnd={finish}>
      {shown}
    </div>
  )
}
