import { text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** The heading of a block: its title is light HTML, and "more" leads somewhere when it has a text. */
export const HomeItemTitle = record({
  iconImage: text('icon_image'),
  titleText: text('text_name'),
  textColor: text('text_color'),
  moreLabel: text('more_text'),
  moreLabelColor: text('more_text_color'),
  moreLabelLink: text('more_text_link'),
})
export type HomeItemTitle = Of<typeof HomeItemTitle>
