import { viewErrors } from '@/platform/report/error-boundary'
import { masked } from '@/platform/report/masked'
import { setting } from '@/platform/settings/setting'
import type { Unsubscribe } from '@/platform/state/signal'
import { trackingFirebaseEvent } from './tracking-manager'

const eventName = setting('tracking.viewError', 'view_error')

/** Tells analytics of every view that fails to draw, from now on. */
export function trackViewErrors(): Unsubscribe {
  return viewErrors.listen((error) =>
    trackingFirebaseEvent(eventName, {
      center: 'dc2',
      error_type: 'event_exception',
      error_message: masked(String(error)),
    }),
  )
}
