import type { Notice } from '@/grocery/core/notices'
import { Signal } from '@/platform/state/signal'

/** What the cart has to say to the buyer, on whichever page they are: the snack bar shows it above the payment bar. */
export const cartNotices = new Signal<Notice>()
