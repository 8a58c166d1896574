import { isZenDeskUrl } from '@/common/help/read-article-id'
import { actionDeepLinkZorvo } from '@/platform/host/native-methods'
import { list, maybe } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { router } from '@/platform/navigation/router'
import { type BlockProps, eventBlock } from '../../base/blocks/event-block'
import { ImageItem } from '../../base/blocks/image-item'
import { hashIn } from '../../base/page/event-page'
import { useEventPage } from '../../base/page/use-event-page'
import { BlockPicture } from './block-picture'
import { useItemTap } from './use-item-tap'

const OtherBannersData = record({
  columns: maybe.int('mobile_columns'),
  images: list(ImageItem),
})

/** Banners side by side. A link may lead to another block of the page. */
function OtherBanners({ data: { columns = 1, images } }: BlockProps<Of<typeof OtherBannersData>>) {
  const page = useEventPage()
  const tapOf = useItemTap((url) => {
    if (isZenDeskUrl(url)) void actionDeepLinkZorvo(url)
    else if (!page?.scrollToHash(hashIn(url))) void router.show(url)
  })
  if (columns < 1 || images.length === 0) return null
  return (
    <div
      className="flex flex-wrap justify-center gap-x-4 gap-y-8 px-4 py-4"
      // Rounding must not push the last one into the next row.
      style={{ '--width': `calc((100% - ${(columns - 1) * 4}px) / ${columns} - 0.1px)` }}
    >
      {images.map((item, place) => {
        const tap = tapOf(item)
        const remindAndScroll = () => {
          tap?.()
          if (item.isReminder) page?.scrollToHash(hashIn(item.url))
        }
        return (
          <div
            // biome-ignore lint/suspicious/noArrayIndexKey: the same banner may stand there twice
            key={place}
            className="w-(--width)"
          >
            <BlockPicture
              url={item.image}
              width={item.width}
              height={item.height}
              text={item.title}
              onTap={tap && remindAndScroll}
              className="overflow-hidden rounded-4"
            />
          </div>
        )
      })}
    </div>
  )
}

export default eventBlock('other_banners', OtherBannersData, OtherBanners)
