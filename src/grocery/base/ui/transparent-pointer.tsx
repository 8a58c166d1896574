import { type ReactNode, useEffect, useRef } from 'react'

interface TransparentPointerProps {
  /** The content was tapped; so was what lies below it. */
  onTap: () => void
  className?: string
  children: ReactNode
}

/** Lies above a page that can be used as if it weren't there, and hears of the taps all the same. */
export function TransparentPointer({ onTap, className = '', children }: TransparentPointerProps) {
  const element = useRef<HTMLDivElement>(null)
  const latest = useRef(onTap)
  useEffect(() => {
    latest.current = onTap
  })

  useEffect(() => {
    const hear = ({ clientX, clientY }: MouseEvent) => {
      const area = element.current?.getBoundingClientRect()
      const isInside =
        area && clientX >= area.left && clientX <= area.right && clientY >= area.top && clientY <= area.bottom
      if (isInside) latest.current()
    }
    addEventListener('click', hear, { capture: true })
    return () => removeEventListener('click', hear, { capture: true })
  }, [])

  return (
    <div ref={element} className={`pointer-events-none ${className}`}>
      {children}
    </div>
  )
}
