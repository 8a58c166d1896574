/*
 * Shows the title bars, section headers and dividers in their variants, as a map from specimen
 * name to a ready element. The elements are built once when the module loads, and none of them
 * holds state or passes a tap handler. Back and Ring fill the leading and notification slots of
 * the title bars, so the bars can be compared with those slots filled and left out.
 */
import { ActionArrow } from '@/common/ui/kit/action-arrow'
import { Divider } from '@/common/ui/kit/divider'
import { FDottedLine } from '@/common/ui/kit/f-dotted-line'
import { SectionHeader } from '@/common/ui/kit/section-header'
import { TitleBar } from '@/common/ui/kit/title-bar'

/**
 * Shared by several styles so that their layouts are compared on the same words; the bars titled
 * "Cửa hàng" show a shorter text.
 */
const title = 'Chọn khu vực của bạn'

export default {
  TitleBar: (
    <div className="-m-16 flex flex-col gap-8 bg-surface py-16">
      <TitleBar leading={<Back />} title={title} />
      <TitleBar style="TITLE_01" leading={<Back />} notification={<Ring />} title="Cửa hàng" />
      <TitleBar style="TITLE_02" leading={<Back />} notification={<Ring />} title={title} />
      <TitleBar style="TITLE_02" leading={<Back />} title={title} />
      <TitleBar style="TITLE_04" notification={<Ring />} title={title} />
      <TitleBar style="TITLE_05" title={title} />
      <TitleBar style="TITLE_06" leading={<Back />} title="Cửa hàng" />
      <TitleBar style="Action_01" leading={<Back />} title={title} actionText="Lưu" />
      <TitleBar style="Action_02" title={title} actionText="Lưu" />
    </div>
  ),
  SectionHeader: (
    <>
      <SectionHeader style="Header01" title="Ưu đãi mua kèm cho đơn hàng từ ba sản phẩm trở lên" />
      <SectionHeader style="Header02" title="Zorvo gợi ý" />
    </>
  ),
  Divider: (
    <div className="flex flex-col gap-12">
      <Divider />
      <Divider size="HorizontalFilled" />
      <Divider size="LineVertical" />
      <Divider size="LineVertical" height={18} />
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
}

/**
 * Mirrors ActionArrow left to right. The span has to be a block, because CSS transforms do not
 * apply to plain inline boxes.
 */
function Back() {
  return (
    <span className="block -scale-x-100">
      <ActionArrow size={24} isDark />
    </span>
  )
}

/**
 * An empty circle of fixed size. Without block the span would stay inline and ignore its width and
 * height.
 */
function Ring() {
  return <span className="block size-24 rounded-full border-2 border-muted" />
}
