/*
 * Fetches the categories that feedback can be about and posts the finished feedback to the care
 * service. Categories and their topics share one recursive shape, so a single codec reads both
 * levels. The body of the post is built apart from the request, by a function the tests call
 * directly.
 */
import { int, list, text } from '@/platform/json/fields'
import { type Codec, record } from '@/platform/json/record'
import type { Result } from '@/platform/result/result'
import { type CareFailure, careClient } from '../base/services/care-client'
import type { Feedback } from './feedback-rules'

/** What feedback can be about. */
export interface Category {
  key: string
  name: string
  /** The topics in it. */
  topics: readonly Category[]
}

/**
 * The codec reads itself for `topics`, so both calls are wrapped in functions: `Category` has no
 * value yet while `record` runs, and naming it directly would throw.
 */
const Category: Codec<Category> = record({
  key: text(),
  name: text(),
  topics: list<Category>(
    { read: (value) => Category.read(value), write: (topic) => Category.write(topic) },
    'data',
  ),
})

const Sent = record({ id: int() })

/** Who feedback is from (`type`) decides what it can be about. */
export const fetchCategories = (
  type: string,
  group: string | undefined,
): Promise<Result<readonly Category[], CareFailure>> =>
  careClient('categories').get('public/category', { query: { type, cat: group }, as: list(Category) })

export const sendFeedback = (feedback: Feedback) =>
  careClient('cases').post('comment', feedbackBody(feedback), { as: Sent })

/**
 * An empty email or phone is left out altogether. A claim carries its order number in place of the
 * category fields; other feedback always has all four, as empty strings where nothing was chosen.
 */
export function feedbackBody({ user, form, category, topic, title, content }: Feedback) {
  const { email, phone, qeltId } = user
  return {
    contactName: user.name,
    content,
    caseType: form.type,
    ...(email && { email }),
    ...(phone && { phone }),
    zorvoId: String(qeltId),
    ...(form.isClaim
      ? { isClaim: true, orderNumber: form.orderNumber }
      : {
          category: category?.key ?? '',
          categoryName: category?.name ?? '',
          subCategory: topic?.key ?? '',
          subCategoryName: topic?.name ?? '',
          ...(title && { title }),
        }),
  }
}
