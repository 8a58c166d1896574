import { maybe, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { reminderFields } from './reminder'

/** One of a block's pictures, with what a tap on it does. */
export const ImageItem = record({
  image: text(),
  title: text(),
  url: text(),
  width: maybe.int('image_width'),
  height: maybe.int('image_height'),
  ...reminderFields,
})
export type ImageItem = Of<typeof ImageItem>
