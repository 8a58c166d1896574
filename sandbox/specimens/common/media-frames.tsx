/*
 * Shows dashed frames around different contents, and the dashed and plain dividers, all static.
 */
import { DashedBorderContainer } from '@/common/ui/media/dashed-border-container'
import { DashedLineDivider, RowDivider } from '@/common/ui/media/dividers'

/**
 * The first two frames set stroke, dash and radius themselves; the later ones leave out
 * strokeWidth and dashLength and so show the defaults. Width and height are left to the content
 * where they are not given, and the last frame fills the row with 100%.
 */
export default {
  'DashedBorderContainer: a held code, a filter chip, a show time, an event': (
    <div className="flex flex-wrap items-center gap-12">
      <DashedBorderContainer color="#4a4a4a" strokeWidth={1} dashLength={4} radius={8}>
        <span className="px-16 py-8 font-bold">GIAM20K</span>
      </DashedBorderContainer>
      <DashedBorderContainer color="#ee2624" strokeWidth={1.5} dashLength={3} radius={20} height={40}>
        <span className="px-16">Dưới 100.000đ</span>
      </DashedBorderContainer>
      <DashedBorderContainer color="#4a4a4a" radius={4} width={80} height={48}>
        19:30
      </DashedBorderContainer>
      <DashedBorderContainer color="#ee6c0e" width="100%" height={40}>
        Mở khoá ưu đãi
      </DashedBorderContainer>
    </div>
  ),
  'DashedLineDivider, RowDivider': (
    <div className="py-12">
      <DashedLineDivider className="mx-16" />
      <RowDivider className="my-12" />
      <RowDivider height={8} color="var(--color-surface)" />
    </div>
  ),
}
