import { Signal } from '@/platform/state/signal'

/** What the home tells its assistant, which may not have loaded yet. */
export const homeMoments = new Signal<'reloaded' | 'scrollStarted' | 'scrollEnded'>()
