import { int, list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { colors } from '../goods/colors'
import { HomeItemTitleEntity } from '../goods/home-item-title-entity'
import { nested } from '../goods/product-fields'

export const ProgramDetailErrorActionEntity = record({
  label: text(),
  /** As "#" and six hexadecimal digits. */
  color: text(),
  deeplink: text(),
  // Some programmes have their link here.
  otherDeeplink: text('deep_link'),
})
export type ProgramDetailErrorActionEntity = Of<typeof ProgramDetailErrorActionEntity>

/** Why a programme isn't for this buyer; without a title there is nothing to tell. */
export const ProgramDetailErrorEntity = record({
  errorTitle: text('error_title'),
  /** HTML. */
  errorDescription: text('error_description'),
  errorImageUrl: text('error_image_url'),
  actions: list(nested(ProgramDetailErrorActionEntity)),
})
export type ProgramDetailErrorEntity = Of<typeof ProgramDetailErrorEntity>

/** A block of a landing page. Its content has a request of its own, which gets the parameters. */
export const ProgrammeBlockEntity = record({
  /** The server's name of its kind, such as "ProductListWidget". */
  type: text(),
  title: nested(HomeItemTitleEntity),
  backgroundColor: colors('background_color'),
  background: text(),
  params: text(),
})
export type ProgrammeBlockEntity = Of<typeof ProgrammeBlockEntity>

/** A landing page in the server's words. */
export const ProgramDetailEntity = record({
  id: int(),
  regionId: int('region_id'),
  type: int(),
  name: text(),
  code: text(),
  /** The terms, as HTML. */
  description: text(),
  startAt: int('start_at'),
  endAt: int('end_at'),
  error: nested(ProgramDetailErrorEntity),
  widgetConfigs: list(nested(ProgrammeBlockEntity), 'widget_configs'),
  userType: text('user_type'),
  pageId: text('page_id'),
})
export type ProgramDetailEntity = Of<typeof ProgramDetailEntity>
