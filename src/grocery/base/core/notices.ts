import { Signal } from '@/platform/state/signal'

export interface Notice {
  type: 'info' | 'warning' | 'error' | 'success'
  title?: string
  message: string
  /** How long it stays, in milliseconds. */
  duration?: number
}

/** What the core has to say to the buyer, for the wing's snack bar. */
export const notices = new Signal<Notice>()
