import { maybe, one, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { useBlockClick } from '../../base/blocks/block-context'
import { type BlockProps, eventBlock } from '../../base/blocks/event-block'
import { reminderFields } from '../../base/blocks/reminder'
import { useEventPage } from '../../base/page/use-event-page'
import { BlockPicture } from '../pictures/block-picture'
import { useItemTap } from '../pictures/use-item-tap'
import { showRules } from './show-rules'

const MainBannerData = record({
  banner: one(
    record({
      picture: text('mobile'),
      width: maybe.int('mobile_width'),
      height: maybe.int('mobile_height'),
      title: text(),
    }),
  ),
  /** HTML. */
  rules: text(),
  ...reminderFields,
})

/** The picture at the head of an event, which shows the event's rules or sets a reminder. */
function MainBanner({ data }: BlockProps<Of<typeof MainBannerData>>) {
  const page = useEventPage()
  const click = useBlockClick()
  const tapOf = useItemTap()
  const { banner, rules, isReminder, reminder } = data
  if (banner.picture.trim() === '') return null

  const openRules = () => {
    click({ identifier: 'term_and_condition', action: 'click_open' })
    void showRules(rules, page?.eventKey)
  }
  return (
    <BlockPicture
      url={banner.picture}
      width={banner.width}
      height={banner.height}
      text={banner.title}
      onTap={rules.trim() ? openRules : tapOf({ isReminder, reminder })}
    />
  )
}

export default eventBlock('main_banner', MainBannerData, MainBanner)
