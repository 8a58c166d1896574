import { text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { nested, rows, unlessEmpty } from './product-fields'

/** A part of what an icon stands for. */
export const SubIcon = record({ id: text(), name: text(), params: text() })
export type SubIcon = Of<typeof SubIcon>

/** A way into the store: a category or something that is on right now. */
export const IconEntity = record({
  id: text(),
  name: text(),
  image: text(),
  /** A small picture on its corner. */
  labelImage: text('label_image'),
  deepLink: text('deep_link'),
  /** They ask for its products. */
  params: text(),
  subIcons: rows(nested(SubIcon), 'tabs'),
  type: text(),
})
export type IconEntity = Of<typeof IconEntity>

export const Icons = record({
  icons: rows(nested(IconEntity), 'list'),
  algo: text(),
  errorInfo: unlessEmpty(
    record({ title: text(), description: text(), type: text(), image: text() }),
    'error_info',
  ),
  pinHeader: text('pin_header'),
})
export type Icons = Of<typeof Icons>
