/*
 * Shows rows of titles with their contents, one plain and one tappable with an icon, and a button
 * that expands and collapses.
 */
import { useState } from 'react'
import { ActionArrow } from '@/common/ui/kit/action-arrow'
import { ExpandingButton } from '@/common/ui/kit/expanding-button'
import { TitleContentRow } from '@/common/ui/kit/title-content-row'

export default {
  TitleContentRow: (
    <div className="-m-16 flex flex-col gap-8 bg-surface py-16">
      <TitleContentRow
        items={[
          { title: 'Mã đơn hàng', content: '2406150012' },
          { title: 'Người nhận', content: 'Nguyễn Thị Minh Khai' },
        ]}
        contentColor="var(--color-ink)"
      />
      <TitleContentRow
        items={[{ title: 'Chi tiết giao dịch', content: 'Xem chi tiết' }]}
        icon={<ActionArrow size={18} color="var(--color-info)" />}
        onTap={() => {}}
      />
    </div>
  ),
  ExpandingButton: <More />,
}

/**
 * Keeps the state for ExpandingButton, which is told through isExpanded what to show; without this
 * wrapper a tap would change nothing in that prop.
 */
function More() {
  const [isExpanded, setIsExpanded] = useState(false)
  return <ExpandingButton isExpanded={isExpanded} onTap={() => setIsExpanded(!isExpanded)} />
}
