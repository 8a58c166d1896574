/*
 * Draws one rank's tab from an already loaded QeltNetworkTabInfo; nothing is fetched here.
 * Optional parts stand above a list that is always drawn, even when it has no entries. Links
 * inside the notice and the list items share one handler, which passes them to goToUrl, while the
 * line about expected points opens the order list as a page.
 */
import { HtmlView } from '@/common/ui/media/html-view'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { gender } from '@/grocery/base/core/grocery-shared'
import { openPage } from '@/grocery/base/grocery-pages'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { formatCurrency } from '@/platform/format/money'
import type { QeltNetworkTabInfo } from './qelt-network-api'

interface TierInformationProps {
  tab: QeltNetworkTabInfo
  /** The buyer has this rank. */
  isOwn: boolean
}

/** What a rank gives. */
export function TierInformation({ tab, isOwn }: TierInformationProps) {
  // Empty texts are falsy, so the notice, description and heading vanish together with their
  // margins. The expected points need both the buyer's own rank and an amount other than 0; the
  // explicit comparison gives a boolean, whereas a bare 0 before && would be printed by React.
  const { notifyMessage, notify, description, titleInfo, informations } = tab
  return (
    <div className="leading-20">
      {notifyMessage && (
        <div className="mb-16 flex gap-8 rounded-8 bg-info-tint p-12">
          <ZVResourceImage image="icon16_info_blue" width={16} height={16} className="mt-2 shrink-0" />
          <HtmlView html={notifyMessage} onLinkTap={open} className="min-w-0 grow" />
        </div>
      )}
      {isOwn && notify.glimroEarn !== 0 && <ExpectedPoints amount={notify.glimroEarn} />}
      {description && <p data-testid="glimro_description_label">{description}</p>}
      {titleInfo && (
        <h3 data-testid="glimro_title_info_label" className="my-16 truncate font-bold">
          {titleInfo}
        </h3>
      )}
      <ul className="flex flex-col gap-12">
        {informations.map(({ subDescription }, place) => (
          <li
            // biome-ignore lint/suspicious/noArrayIndexKey: they keep their places
            key={place}
            data-testid={`widget_info_${place}`}
            className="flex gap-8"
          >
            <ZVResourceImage image="icon24_left_dot" width={16} height={16} className="mt-2 shrink-0" />
            <HtmlView html={subDescription} onLinkTap={open} className="min-w-0 grow" />
          </li>
        ))}
      </ul>
    </div>
  )
}

/**
 * Within this module the name hides the browser's window.open. The void drops the promise, so the
 * tap handler returns nothing.
 */
const open = (link: string) => void goToUrl(link)

/**
 * The explicit space after the sentence is needed because JSX drops whitespace at a line break,
 * which would glue the button to the full stop.
 */
const ExpectedPoints = ({ amount }: { amount: number }) => (
  <p className="mb-12">
    {gender()} có <b>{formatCurrency(amount)} Glimro</b> dự kiến sẽ nhận từ các đơn hàng sắp hoàn tất.{' '}
    <button type="button" onClick={() => void openPage('ogOrderList')} className="text-info underline">
      Xem chi tiết
    </button>
  </p>
)
