import { int, list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { colors } from '../goods/colors'
import { HomeItemTitle } from '../goods/home-item-title'
import { nested } from '../goods/product-fields'

export const ProgramDetailErrorAction = record({
  label: text(),
  /** As "#" and six hexadecimal digits. */
  color: text(),
  deeplink: text(),
  // Some programmes have their link here.
  otherDeeplink: text('deep_link'),
})
export type ProgramDetailErrorAction = Of<typeof ProgramDetailErrorAction>

/** Why a programme isn't for this buyer; without a title there is nothing to tell. */
export const ProgramDetailError = record({
  errorTitle: text('error_title'),
  /** HTML. */
  errorDescription: text('error_description'),
  errorImageUrl: text('error_image_url'),
  actions: list(nested(ProgramDetailErrorAction)),
})
export type ProgramDetailError = Of<typeof ProgramDetailError>

/** A block of a landing page. Its content has a request of its own, which gets the parameters. */
export const ProgrammeBlock = record({
  /** The server's name of its kind, such as "ProductListWidget". */
  type: text(),
  title: nested(HomeItemTitle),
  backgroundColor: colors('background_color'),
  background: text(),
  params: text(),
})
export type ProgrammeBlock = Of<typeof ProgrammeBlock>

/** A landing page in the server's words. */
export const ProgramDetail = record({
  id: int(),
  regionId: int('region_id'),
  type: int(),
  name: text(),
  code: text(),
  /** The terms, as HTML. */
  description: text(),
  startAt: int('start_at'),
  endAt: int('end_at'),
  error: nested(ProgramDetailError),
  widgetConfigs: list(nested(ProgrammeBlock), 'widget_configs'),
  userType: text('user_type'),
  pageId: text('page_id'),
})
export type ProgramDetail = Of<typeof ProgramDetail>
