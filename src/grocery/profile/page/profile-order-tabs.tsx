/*
 * Shows a card that leads to the order list, as a whole or at one tab. The caller owns the data
 * and passes it in one value, which also tells whether it is still loading or has failed. The
 * title row works even after a failure, since only the part below the divider depends on the tabs.
 */
import { Divider } from '@/common/ui/kit/divider'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { openPage } from '@/grocery/base/grocery-pages'
import type { OrderListTabData } from '@/grocery/base/orders/order-list-tabs'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { Shimmer } from '@/grocery/base/ui/shimmer'
import type { OrderTabs } from './order-tabs-bloc'

interface ProfileOrderTabsProps {
  /**
   * Falsy while loading, 'failed' after an error, else the list of tabs.
   */
  tabs: OrderTabs
  onRetry: () => void
}

/** The buyer's orders by their state. */
export function ProfileOrderTabs({ tabs, onRetry }: ProfileOrderTabsProps) {
  // Has to come before the comparison with 'failed': what is left after both checks is the list
  // that can be mapped.
  if (!tabs) return <Shimmer className="relative mx-16 h-120 rounded-8" />
  // A tab is opened by its position, not by its value: the second one sends { tab: 1 }. Filtering
  // or sorting the tabs here would therefore change which one the order page is asked for.
  return (
    <section className="relative mx-16 rounded-8 bg-white shadow-[0_4px_8px_1px_rgb(0_0_0/12%)]">
      <button
        type="button"
        onClick={() => void openPage('ogOrderList')}
        className="flex w-full items-center justify-between px-16 py-12 text-body"
      >
        <span className="truncate">Đơn hàng của tôi</span>
        <ZVResourceImage image="icon24_chevron_right" width={12} height={12} iconColor="currentColor" />
      </button>
      <Divider />
      {tabs === 'failed' ? (
        <p role="alert" className="flex h-80 items-center justify-center gap-8 text-muted">
          Không tải được dữ liệu.
          <button type="button" onClick={onRetry} className="-my-12 py-12 font-medium text-info">
            Thử lại
          </button>
        </p>
      ) : (
        <ul className="flex">
          {tabs.map((tab, place) => (
            <li key={tab.value} className="min-w-0 flex-1">
              <ProfileOrderTabItem tab={tab} onTap={() => void openPage('ogOrderList', { tab: place })} />
            </li>
          ))}
        </ul>
      )}
    </section>
  )
}

interface ProfileOrderTabItemProps {
  tab: OrderListTabData
  onTap: () => void
}

/**
 * The count hangs over the icon's corner without taking up room, so labels stay aligned with or
 * without it. A total of 0 shows no count.
 */
const ProfileOrderTabItem = ({ tab: { icon, label, total }, onTap }: ProfileOrderTabItemProps) => (
  <button
    type="button"
    data-testid={label}
    onClick={onTap}
    className="flex w-full flex-col items-center gap-4 px-2 pt-16 pb-12 text-body"
  >
    <span className="relative">
      <GroceryPicture url={icon} width={24} height={24} />
      {total > 0 && (
        <span className="absolute -top-9 -right-7 h-16 min-w-16 rounded-full bg-brand px-4 text-center text-12 leading-16 font-medium text-white">
          {total}
        </span>
      )}
    </span>
    <span className="max-w-full truncate text-11 tracking-[0.4px]">{label}</span>
  </button>
)
