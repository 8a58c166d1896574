import { maybe, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { type BlockProps, eventBlock } from '../../base/blocks/event-block'
import { reminderFields } from '../../base/blocks/reminder'
import { BlockPicture } from './block-picture'
import { useItemTap } from './use-item-tap'

const ImageTitleData = record({
  alt: text(),
  title: text(),
  picture: text('img_url'),
  width: maybe.int('img_url_width'),
  height: maybe.int('img_url_height'),
  ...reminderFields,
})

/** A heading that is a picture. It leads nowhere, but may set a reminder. */
function ImageTitle({ data }: BlockProps<Of<typeof ImageTitleData>>) {
  const tapOf = useItemTap()
  const { alt, title, picture, width, height, isReminder, reminder } = data
  if (picture.trim() === '') return null
  return (
    <BlockPicture
      url={picture}
      {...{ width, height }}
      text={alt || title}
      onTap={tapOf({ isReminder, reminder })}
    />
  )
}

export default eventBlock('image_title', ImageTitleData, ImageTitle)
