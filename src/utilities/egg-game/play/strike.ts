import { after } from '@/platform/time/timer'

/** What moves when the egg is hit. */
export interface StrikeParts {
  hammer: HTMLElement | null
  flash: HTMLElement | null
  egg: HTMLElement | null
  cheer: HTMLElement | null
}

/**
 * Draws one hit: the hammer comes down and goes back; then the egg gives way and the cheer jumps up. `landed` is called
 * between the two.
 */
export function strike({ hammer, flash, egg, cheer }: StrikeParts, landed: () => void): void {
  const down = { transform: 'rotate(60deg)' }
  hammer?.animate(
    [{ transform: 'none' }, { ...down, offset: 0.1 }, { ...down, offset: 0.5 }, { transform: 'none' }],
    { duration: 2 * swing, easing: 'ease-in-out' },
  )
  flash?.animate([{ opacity: 1 }, { opacity: 1 }], { delay: swing / 5, duration: swing })
  const timing = { delay: swing, duration: 300, easing: 'ease-in-out' }
  egg?.animate([{ transform: 'none' }, { transform: 'scale(1.2, 0.8)' }, { transform: 'none' }], timing)
  cheer?.animate(
    [
      { opacity: 1, transform: 'none' },
      { opacity: 1, transform: 'scale(1.5)', offset: 0.3 },
      { opacity: 1, transform: 'scale(1.4)', offset: 0.4 },
      { opacity: 1, transform: 'scale(1.5)', offset: 0.5 },
      { opacity: 1, transform: 'scale(1.5)' },
    ],
    { delay: swing, duration: 800 },
  )
  after(swing, landed)
}

/** Milliseconds until the hammer has landed. */
export const swing = 100
