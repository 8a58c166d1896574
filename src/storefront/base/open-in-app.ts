import { actionDeepLinkZorvo } from '@/platform/host/native-methods'
import { Throttling } from '@/platform/time/throttling'

/** Lets the app show a shop or a product. It takes a moment, in which another tap does nothing. */
export const openInApp = (link: string): void => void opening.throttle(() => actionDeepLinkZorvo(link))

const opening = new Throttling(1000)
