/*
 * Describes the announcement that comes with a station's configuration, each button carrying its
 * own colours and link; isDisplay is only data here, and nothing in the record acts on it.
 */
import { bool, list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** What the grocery has to tell at a station. */
export const HomeAnnoucement = record({
  image: text(),
  title: text(),
  content: text(),
  isDisplay: bool('is_display'),
  buttons: list(
    record({
      text: text(),
      textColor: text('text_color'),
      backgroundColor: text('background_color'),
      deepLink: text('deep_link'),
    }),
  ),
})
export type HomeAnnoucement = Of<typeof HomeAnnoucement>
