import { getBaseUrlParams } from '@/grocery/base/core/chosen-station'
import { groceryClient } from '@/grocery/base/core/grocery-client'
import { nested } from '@/grocery/base/goods/product-fields'
import { bool, int, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

export const ThanksCard = record({ image: text(), title: text(), description: text() })
export type ThanksCard = Of<typeof ThanksCard>

/** Asks how likely the buyer is to recommend the grocery. */
export const NPS = record({
  isOpen: bool('is_open'),
  image: text(),
  title: text(),
  question: text(),
  description: text(),
  /** Stands above the comment; without it nobody is reminded to choose. */
  extraDescription: text('extra_description'),
  reminderMessage: text('reminder_message'),
  /** The buyer's earlier answer; 0 when there is none. */
  surveyId: int('survey_id'),
  /** The period that the survey belongs to. */
  quarter: text(),
  thanksCard: nested(ThanksCard, 'thanks_card'),
})
export type NPS = Of<typeof NPS>

/** The survey; one that the buyer asked for is open more often. */
export const fetchNPS = ({ isOpenSurvey }: { isOpenSurvey: boolean }) =>
  groceryClient.get('/form/nps', {
    query: { ...getBaseUrlParams(), ...(isOpenSurvey && { is_open_survey: true }) },
    as: NPS,
  })

interface NPSAnswer {
  /** From 0 to 10. */
  point: number
  feedbackContent: string
  surveyId: number
}

/** Sends the buyer's answer, or changes the earlier one. */
export async function sendNPS({ point, feedbackContent, surveyId }: NPSAnswer): Promise<void> {
  const body = { ...getBaseUrlParams(), point, feedback_content: feedbackContent }
  if (surveyId === 0) await groceryClient.post('/form/nps', body)
  else await groceryClient.put('/form/nps', { ...body, survey_id: surveyId })
}
