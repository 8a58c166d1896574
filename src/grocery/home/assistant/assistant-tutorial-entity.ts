/*
 * One record describes the tutorial's four texts, and the type is derived from it.
 */
import { text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** Explains the floating assistant. */
export const AssistantTutorialEntity = record({
  image: text(),
  video: text(),
  title: text(),
  description: text(),
})
export type AssistantTutorialEntity = Of<typeof AssistantTutorialEntity>
