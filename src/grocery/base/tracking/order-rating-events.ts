import { session } from '@/common/session/session'
import { event } from './event'
import { text } from './parameters'
import { toFirebase } from './sinks'

export const trackOrderRatingView = event(
  'og_order_rating_view',
  toFirebase({ user_id: () => rater() ?? '', ref: text, order_number: text }),
)
export const trackOrderRatingPopup = event(
  'og_order_rating_popup',
  toFirebase({ user_id: rater, name: text, order_number: text }),
)

let firstRater: string | null | undefined

/** Whoever was signed in at the first of these events: all later ones name the same. */
function rater(): string | null {
  if (firstRater === undefined) firstRater = session.user.state?.userId ?? null
  return firstRater
}
