import { maybe, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { type BlockProps, eventBlock } from '../../base/blocks/event-block'
import { reminderFields } from '../../base/blocks/reminder'
import { BlockPicture } from './block-picture'
import { useItemTap } from './use-item-tap'

const ImageData = record({
  alt: text(),
  title: text(),
  picture: text('mobile_url'),
  width: maybe.int('mobile_url_width'),
  height: maybe.int('mobile_url_height'),
  url: text(),
  ...reminderFields,
})

/** One picture that leads somewhere or sets a reminder. */
function ImageBlock({ data }: BlockProps<Of<typeof ImageData>>) {
  const tapOf = useItemTap()
  const { alt, title, picture, width, height } = data
  if (picture.trim() === '') return null
  return <BlockPicture url={picture} {...{ width, height }} text={alt || title} onTap={tapOf(data)} />
}

export default eventBlock('image', ImageData, ImageBlock)
