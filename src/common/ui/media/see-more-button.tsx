import { type RefObject, useEffect, useState } from 'react'
import { Icon } from './icon'

/** Bobs over the end of a long page until it is scrolled, and leads there. */
export function SeeMoreButton({ scroller }: { scroller: RefObject<HTMLElement | null> }) {
  const [isVisible, setIsVisible] = useState(true)

  useEffect(() => {
    const { current } = scroller
    const look = () => setIsVisible((current?.scrollTop ?? 0) <= 0)
    current?.addEventListener('scroll', look, { passive: true })
    return () => current?.removeEventListener('scroll', look)
  }, [scroller])

  return (
    <button
      type="button"
      ref={bob}
      inert={!isVisible}
      className={`absolute inset-x-0 bottom-50 mx-auto flex h-37 w-120 items-center justify-center gap-4 rounded-full bg-white text-13 font-medium text-primary shadow-[0_2px_8px_#0f1e2940] transition-opacity duration-500 ${isVisible ? '' : 'opacity-0'}`}
      onClick={() => scroller.current?.scrollTo({ top: scroller.current.scrollHeight, behavior: 'smooth' })}
    >
      Xem thêm
      <Icon name="chevronDown" className="size-16" />
    </button>
  )
}

function bob(button: HTMLElement | null) {
  const animation = button?.animate([{ transform: 'none' }, { transform: 'translateY(-5px)' }], {
    duration: 1100,
    easing: 'cubic-bezier(0.4, 0, 0.2, 1)',
    direction: 'alternate',
    iterations: Number.POSITIVE_INFINITY,
  })
  return () => animation?.cancel()
}
