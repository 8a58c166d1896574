/*
 * Lays out small display components in their various states, as a map from caption to element.
 * Apart from `Tabs`, which remembers the chosen tab, the specimens hold no state here: their props
 * are fixed, and their handlers do nothing. `Edges` wraps the bars that should run the full width,
 * pulling them out over the side padding around a specimen.
 */
import { type ReactNode, useState } from 'react'
import { Badge } from '@/common/ui/kit/badge'
import { Icon } from '@/common/ui/media/icon'
import { ArrowUpButton } from '@/grocery/base/ui/arrow-up-button'
import { BadgeLabel } from '@/grocery/base/ui/badge-label'
import { BaseTabBar } from '@/grocery/base/ui/base-tab-bar'
import { BottomTab } from '@/grocery/base/ui/bottom-tab'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { LiteHtml } from '@/grocery/base/ui/lite-html'
import { MainButton } from '@/grocery/base/ui/main-button'
import { LoadingFailed, NothingFound } from '@/grocery/base/ui/nothing-found'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { SheetHeading } from '@/grocery/base/ui/sheet-heading'
import { Shimmer } from '@/grocery/base/ui/shimmer'
import { emoji } from '../../pictures'

/**
 * One empty handler for the props that want a function, so a tap on these specimens changes
 * nothing on the page.
 */
const act = () => {}
/**
 * Made once, so the first and the last picture load the same URL: first in a 72 by 72 box, then in
 * a 100 by 72 box with `cover`, where the change of shape shows how the picture is fitted.
 */
const tomato = emoji('tomato', { background: '#fef6f1' })

/**
 * For `GroceryPicture`, an empty `url` is the missing picture. Leaving `placeholder` out and
 * passing `null` are different cases: a default parameter replaces undefined but not null, so null
 * reaches the component as a value of its own. The border there outlines the box's 72 by 72 area.
 * The loading and disabled `MainButton` get a handler as well, so what a tap does in those states
 * is up to the button and not to a missing prop.
 */
export default {
  'GroceryPicture: loaded, missing, without placeholder, covering': (
    <div className="flex gap-12">
      <GroceryPicture url={tomato} alt="Cà chua" width={72} height={72} className="rounded-8" />
      <GroceryPicture url="" width={72} height={72} className="rounded-8" />
      <GroceryPicture
        url=""
        width={72}
        height={72}
        placeholder={null}
        className="rounded-8 border border-line"
      />
      <GroceryPicture url={tomato} width={100} height={72} fit="cover" className="rounded-8" />
    </div>
  ),
  NothingFound: (
    <NothingFound
      image="img_chi_dai_not_found"
      title="Không tìm thấy sản phẩm"
      message="Bạn thử tìm với từ khoá khác nhé."
      buttonText="Về trang chủ"
      onPressed={act}
    />
  ),
  'NothingFound: a server’s picture, no button': (
    <NothingFound imageUrl={emoji('pot-of-food')} message="Chương trình đã kết thúc." />
  ),
  LoadingFailed: <LoadingFailed onRetry={act} />,
  'MainButton: enabled, loading, disabled, white': (
    <div className="flex flex-col gap-12">
      <MainButton text="Mua với giá sốc" onPressed={act} />
      <MainButton text="Mua với giá sốc" onPressed={act} isLoading />
      <MainButton text="Gửi yêu cầu" onPressed={act} isEnabled={false} />
      <MainButton text="Để sau" onPressed={act} className="border border-line text-14 text-body" />
    </div>
  ),
  'PageBar, SheetHeading': (
    <Edges>
      <PageBar
        title="Danh sách đơn hàng đang chờ thanh toán của bạn"
        showBottomBorder
        actions={[<Icon key="search" name="search" className="mx-12 size-24 text-muted" />]}
      />
      <SheetHeading title="Điều kiện áp dụng" showBottomBorder showCloseButton={false} />
    </Edges>
  ),
  BaseTabBar: <Tabs />,
  'BottomTab: plain, selected, with a badge': (
    <div className="grid grid-cols-4">
      <BottomTab title="Trang chủ" icon="icon24_back_to_home" isSelected />
      <BottomTab title="Danh mục" icon="icon24_category_new" />
      <BottomTab
        title="Giỏ hàng"
        icon="icon24_cart"
        badge={
          <span className="absolute -top-4 left-14 min-w-16 rounded-full bg-brand px-4 text-center text-10 leading-16 text-white">
            12
          </span>
        }
      />
      <BottomTab title="Hỗ trợ" icon="icon24_chat_default" />
    </div>
  ),
  'Badge, BadgeLabel': (
    <div className="flex flex-wrap items-center gap-8">
      <Badge text="Mua 2 tặng 1" backgroundColor="#fef2f2" textColor="#ee2624" />
      <Badge
        text="Giữ lạnh"
        iconUrl={emoji('snowflake')}
        backgroundColor="#e7effe"
        textColor="#133096"
        onInfoTap={act}
      />
      <Badge text="Chỉ hôm nay" backgroundColor="#1C8717" textColor="#ffffff" radius={10} />
      <BadgeLabel text="Freeship" iconUrl={emoji('delivery-truck')} textColor="#1C8717" />
      <BadgeLabel text="Hàng mới" backgroundColor="#ffd133" />
    </div>
  ),
  'LiteHtml: bold, coloured, one line': (
    <div className="flex flex-col gap-8">
      <LiteHtml html="<span style='color:#1C8717'>Tiết kiệm <b>35.000đ</b> khi mua combo</span>" />
      <LiteHtml
        html="Đã bán <b>1,2k</b> trong 24 giờ qua tại các điểm nhận hàng gần bạn"
        className="truncate text-12 text-muted"
      />
    </div>
  ),
  'ArrowUpButton, Shimmer': (
    <div className="flex items-center gap-12">
      <ArrowUpButton onTap={act} />
      <Shimmer className="h-40 w-80 rounded-8" />
    </div>
  ),
}

/**
 * The negative side margins rely on a parent with at least that much padding; in one without it,
 * the children would stick out on both sides. The gap shows only between several children, so it
 * does nothing for the single bar in `Tabs`.
 */
function Edges({ children }: { children: ReactNode }) {
  return <div className="-mx-16 flex flex-col gap-12">{children}</div>
}

function Tabs() {
  // Counted from 0, so it starts on the second title, 'Nhận tại điểm'. `setIndex` is passed on as
  // it is, which needs `onTabChanged` to give the new index as its first argument. The bar gets
  // its selection from here, so a tap has to come back through this state.
  const [index, setIndex] = useState(1)
  return (
    <Edges>
      <BaseTabBar
        titles={['Giao tận nơi', 'Nhận tại điểm', 'Lịch sử']}
        selectedIndex={index}
        onTabChanged={setIndex}
      />
    </Edges>
  )
}
