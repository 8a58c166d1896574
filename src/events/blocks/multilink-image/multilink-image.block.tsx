import { ImageEx } from '@/common/ui/media/image-ex'
import { int, list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { type BlockProps, eventBlock } from '../../base/blocks/event-block'
import { useItemTap } from '../pictures/use-item-tap'
import { areasOf, LinkArea } from './link-areas'

const MultilinkImageData = record({
  image: text(),
  width: int('image_width'),
  height: int('image_height'),
  name: text(),
  links: list(LinkArea),
})

/** One picture with several places to tap. */
function MultilinkImage({ data }: BlockProps<Of<typeof MultilinkImageData>>) {
  const tapOf = useItemTap()
  const { image, width, height, name, links } = data
  if (width === 0 || height === 0) return null
  return (
    <div className="relative" style={{ aspectRatio: width / height }}>
      <ImageEx url={image} alt={name} fit="fill" className="size-full" />
      {areasOf(links).map(({ link, place }, index) => (
        <button
          // biome-ignore lint/suspicious/noArrayIndexKey: areas are known by their place
          key={index}
          type="button"
          aria-label={link.isReminder ? 'Nhắc tôi' : 'Xem chi tiết'}
          className="absolute"
          style={place}
          onClick={tapOf(link)}
        />
      ))}
    </div>
  )
}

export default eventBlock('multilink_image', MultilinkImageData, MultilinkImage)
