/*
 * Shows the number and the status of the order behind a bought pack, with a button that hands the
 * order's deepLink to goToUrl. The page renders it only when the pack has orderInfo.
 */
import { Divider } from '@/common/ui/kit/divider'
import { HtmlView } from '@/common/ui/media/html-view'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import type { OrderInfo } from '../economy-pack-detail'

/** The order with which the pack was bought. */
export const EconomyPackOrderInfo = ({ order }: { order: OrderInfo }) => {
  const { orderNumber, statusIcon, statusText, deepLink } = order
  // The status row appears if there is an icon or a text, and each is then checked alone: with an
  // icon and an empty text, the row holds just the 16 by 16 picture. With both empty the whole row
  // goes, its label included. The button's aria-label says whose details it opens, as the visible
  // word alone does not.
  return (
    <>
      <section className="p-16">
        <div className="flex items-center justify-between gap-8">
          <h2 className="text-16 leading-22 font-bold">Thông tin đơn hàng</h2>
          <button
            type="button"
            aria-label="Chi tiết đơn hàng"
            onClick={() => void goToUrl(deepLink)}
            className="-m-12 p-12 text-info"
          >
            Chi tiết
          </button>
        </div>
        <dl className="mt-12 flex flex-col gap-8 *:flex *:justify-between *:gap-16">
          <div>
            <dt className="shrink-0 text-muted">Mã đơn</dt>
            <dd className="truncate">{orderNumber}</dd>
          </div>
          {(statusIcon || statusText) && (
            <div>
              <dt className="shrink-0 text-muted">Trạng thái</dt>
              <dd className="flex min-w-0 items-center gap-4">
                {statusIcon && (
                  <GroceryPicture
                    url={statusIcon}
                    placeholder={null}
                    width={16}
                    height={16}
                    className="shrink-0"
                  />
                )}
                {statusText && <HtmlView html={statusText} />}
              </dd>
            </div>
          )}
        </dl>
      </section>
      <Divider size="HorizontalFilled" />
    </>
  )
}
