import { maybe, one, text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { savingFailure } from '../../base/saving-failure'
import { buyerHeaders, createEventClient } from '../../base/services/event-client'

const Answer = record({
  status: maybe.int(),
  message: text(),
  data: one(record({ isActive: maybe.bool('is_active_btn'), buttonText: text('btn_text'), message: text() })),
})

interface Activation {
  isDone: boolean
  /** What to tell the buyer; may be empty. */
  message: string
  /** The text of a button that has done its work. */
  received?: string
}

/** Lets the buyer take part in a cashback campaign. */
export async function activateCashback(campaign: string, eventKey: string): Promise<Activation> {
  const body = { cashback_campaign_id: campaign, event_key: eventKey }
  const answer = await client.post('event/cashback/active', body, { as: Answer, headers: buyerHeaders() })
  if (!answer.ok) return { isDone: false, message: savingFailure(answer.failure, broken) }
  const { status, message, data } = answer.value
  if (status !== 1) return { isDone: false, message }
  return { isDone: true, message: data.message, ...(data.isActive !== true && { received: data.buttonText }) }
}

const broken = 'Không tải được dữ liệu. Xin vui lòng thử lại'

/** Refusals may tell their reason with any status below 500. */
const client = createEventClient({ accepts: (status) => status < 500 })
