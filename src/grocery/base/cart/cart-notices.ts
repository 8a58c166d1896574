import { Signal } from '@/platform/state/signal'
import type { Notice } from '../core/notices'

/** What the cart has to say to the buyer, on whichever page they are: the snack bar shows it above the payment bar. */
export const cartNotices = new Signal<Notice>()
