import { event } from '@/grocery/base/tracking/event'
import { given, text } from '@/grocery/base/tracking/parameters'
import { toFirebase } from '@/grocery/base/tracking/sinks'

export const trackGrelbyTransfer = event(
  'tirsel_grelby_transfer',
  toFirebase({
    user_id: given<number | undefined>,
    cashin_version: '1',
    action: text,
    flow: 'cashin',
    result: text,
  }),
)
