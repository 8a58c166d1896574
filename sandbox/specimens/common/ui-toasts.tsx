/*
 * Shows toasts from buttons, and a tooltip in three placements. The toasts keep no state here,
 * whereas each Hint controls whether its own tooltip is visible.
 */
import { useState } from 'react'
import { BasicTooltip } from '@/common/ui/toast/basic-tooltip'
import { showToast } from '@/common/ui/toast/show-toast'
import { SpecimenButton } from '../../specimen-button'

/**
 * Both flags default to false, which gives the tooltip beside its button; the specimens set one
 * flag at a time.
 */
function Hint({ isVertical = false, isUp = false }) {
  // Starts visible, so the placement can be seen without a tap. Tapping the tooltip can only hide
  // it, while the button toggles it and is thus the way to bring it back.
  const [show, setShow] = useState(true)
  return (
    <div className="flex h-110 items-center justify-center">
      <BasicTooltip
        show={show}
        isVertical={isVertical}
        isUp={isUp}
        offset={2}
        shadows="0 2px 8px rgb(0 0 0 / 24%)"
        content={<span className="block px-12 py-8 text-12">Giá vé rẻ nhất</span>}
        onTap={() => setShow(false)}
      >
        <SpecimenButton onTap={() => setShow(!show)}>Vé</SpecimenButton>
      </BasicTooltip>
    </div>
  )
}

export default {
  showToast: (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={() => showToast('Đã sao chép mã thẻ')}>Ngắn</SpecimenButton>
      <SpecimenButton
        onTap={() =>
          showToast('Ảnh lớn hơn 5 MB nên chưa tải lên được. Vui lòng chọn ảnh khác.', {
            status: 'error',
            duration: 5000,
          })
        }
      >
        Lỗi, dài
      </SpecimenButton>
    </div>
  ),
  'BasicTooltip, trên hoặc dưới': <Hint isVertical />,
  'BasicTooltip, luôn ở trên': <Hint isUp />,
  'BasicTooltip, bên cạnh': <Hint />,
}
