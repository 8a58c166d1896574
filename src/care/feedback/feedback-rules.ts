import { readBool } from '@/platform/json/readers'
import { parseAddress } from '@/platform/navigation/address'
import { careApp } from '../base/care-app'
import type { CareUser } from '../base/care-user'
import type { Category } from './feedback-api'

/** What a link makes of the form. */
export interface FeedbackForm {
  /** Whose feedback it is. */
  type: string
  /** The category that is chosen already, by its key. */
  group: string | undefined
  /** Adds to a claim, and asks for nothing but a text. */
  isClaim: boolean
  orderNumber: string
}

export function readForm(link: string): FeedbackForm {
  const query = parseAddress(link)?.searchParams
  return {
    type: query?.get('sr') ?? careApp,
    group: query?.get('cat') ?? undefined,
    isClaim: readBool(query?.get('is_claim')),
    orderNumber: query?.get('order_number') ?? '',
  }
}

/** What the buyer has typed and chosen. */
export interface Draft {
  name: string
  title: string
  content: string
  category?: Category | undefined
  topic?: Category | undefined
}

export interface Feedback extends Omit<Draft, 'name'> {
  form: FeedbackForm
  user: CareUser
}

/** The draft with what needs no choice: the link's category, and a topic that is the only one. */
export function feedbackOf(
  form: FeedbackForm,
  profile: CareUser,
  categories: readonly Category[],
  { name, ...draft }: Draft,
): Feedback {
  const category = categories.find(({ key }) => key === form.group) ?? draft.category
  const topics = category?.topics ?? []
  return {
    ...draft,
    form,
    user: { ...profile, name: profile.name || name },
    category,
    topic: topics.length === 1 ? topics[0] : draft.topic,
  }
}

/** The grocery's feedback has no title. */
export const hasTitle = ({ isClaim, group }: FeedbackForm): boolean => !isClaim && group !== grocery

/** Whether everything is there that the service asks for. */
export function isComplete({ form, user, category, topic, title, content }: Feedback): boolean {
  if (!user.name || !content) return false
  if (form.isClaim) return true
  if (!category || (hasTitle(form) && category.key !== grocery && !title)) return false
  return topic !== undefined || category.topics.length === 0
}

export const grocery = 'grelby'
