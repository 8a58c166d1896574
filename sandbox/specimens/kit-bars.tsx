/*
 * Lays out the bars, headers, dividers and dotted lines of the kit in their variants, and opens a
 * bottom sheet on a tap. The toolbar specimens differ in which slots are filled as well as in
 * style, with Back and Ring as simple fillers for those slots.
 */
import { ActionArrow } from '@/common/ui/kit/action-arrow'
import { FDottedLine } from '@/common/ui/kit/f-dotted-line'
import { showBottomSheet } from '@/common/ui/kit/show-bottom-sheet'
import { ZvdsMediumBtnLabel } from '@/common/ui/kit/zvds-buttons'
import { ZvdsDivider } from '@/common/ui/kit/zvds-divider'
import { ZvdsNavToolbarNormalTitle } from '@/common/ui/kit/zvds-nav-toolbar-normal-title'
import { ZvdsSectionHeader } from '@/common/ui/kit/zvds-section-header'

/**
 * Long enough to show how most toolbar styles place a title; 'Cửa hàng' is the short counterpart.
 */
const title = 'Chọn khu vực của bạn'

/**
 * The first entry of the toolbar and of the divider passes no style or size, so it shows the
 * component's own default. TITLE_02 appears with and without a notification, to compare how the
 * title sits when that slot is empty. Dotted lines come with a width, with a height and with both.
 * The sheet's content is built inside the tap handler and exists only once it is opened.
 */
export default {
  ZvdsNavToolbarNormalTitle: (
    <div className="-m-16 flex flex-col gap-8 bg-surface py-16">
      <ZvdsNavToolbarNormalTitle leading={<Back />} title={title} />
      <ZvdsNavToolbarNormalTitle
        style="TITLE_01"
        leading={<Back />}
        notification={<Ring />}
        title="Cửa hàng"
      />
      <ZvdsNavToolbarNormalTitle style="TITLE_02" leading={<Back />} notification={<Ring />} title={title} />
      <ZvdsNavToolbarNormalTitle style="TITLE_02" leading={<Back />} title={title} />
      <ZvdsNavToolbarNormalTitle style="TITLE_04" notification={<Ring />} title={title} />
      <ZvdsNavToolbarNormalTitle style="TITLE_05" title={title} />
      <ZvdsNavToolbarNormalTitle style="TITLE_06" leading={<Back />} title="Cửa hàng" />
      <ZvdsNavToolbarNormalTitle style="Action_01" leading={<Back />} title={title} actionText="Lưu" />
      <ZvdsNavToolbarNormalTitle style="Action_02" title={title} actionText="Lưu" />
    </div>
  ),
  ZvdsSectionHeader: (
    <>
      <ZvdsSectionHeader style="Header01" title="Ưu đãi mua kèm cho đơn hàng từ ba sản phẩm trở lên" />
      <ZvdsSectionHeader style="Header02" title="Zorvo gợi ý" />
    </>
  ),
  ZvdsDivider: (
    <div className="flex flex-col gap-12">
      <ZvdsDivider />
      <ZvdsDivider size="HorizontalFilled" />
      <ZvdsDivider size="LineVertical" />
      <ZvdsDivider size="LineVertical" height={18} />
    </div>
  ),
  FDottedLine: (
    <div className="flex flex-col gap-12">
      <FDottedLine width="100%" lineSpace={8} />
      <FDottedLine width={200} strokeWidth={1} color="var(--color-brand)" lineSpace={3} />
      <div className="flex gap-16">
        <FDottedLine height={52} lineSpace={4} />
        <FDottedLine width={120} height={52} lineSpace={3} />
      </div>
    </div>
  ),
  ZvdsBottomSheet: (
    <ZvdsMediumBtnLabel
      label="Mở"
      onTap={() =>
        showBottomSheet(
          <>
            <ZvdsNavToolbarNormalTitle title="Sắp xếp theo" />
            <p className="p-16 text-body">Kéo xuống hoặc chạm ra ngoài để đóng.</p>
          </>,
        )
      }
    />
  ),
}

/**
 * Flips the arrow horizontally by a negative scale, so the one arrow picture also serves for going
 * back. The span is a block because a transform has no effect on a plain inline element.
 */
function Back() {
  return (
    <span className="block -scale-x-100">
      <ActionArrow size={24} isDark />
    </span>
  )
}

/**
 * An empty circle in the size of the arrow, enough to show where the notification slot lies
 * without needing a real bell.
 */
function Ring() {
  return <span className="block size-24 rounded-full border-2 border-muted" />
}
