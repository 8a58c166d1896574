/*
 * Shows the kit's buttons side by side: one specimen for each button style, generated from a list,
 * then hand-written ones for icon buttons, the bottom button, close and info buttons and small
 * links. All of it is static; taps go to one shared function that does nothing, so the specimens
 * are for looks and pressed states, not for behaviour.
 */
import { ActionArrow, ActionArrowButton } from '@/common/ui/kit/action-arrow'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import {
  BigButton,
  type ButtonStyle,
  MediumButton,
  MediumWideButton,
  SmallButton,
  SmallWideButton,
  WideButton,
} from '@/common/ui/kit/buttons'
import { CloseButton } from '@/common/ui/kit/close-button'
import {
  MediumIconButton,
  MediumLabelledIconButton,
  SmallLabelledIconButton,
} from '@/common/ui/kit/icon-buttons'
import { InfoButton } from '@/common/ui/kit/info-button'

/**
 * Each name becomes one specimen, for instance "Buttons, Ghost", with six sizes of button in that
 * style. The type rejects an unknown name but does not report a style that is absent from the
 * list, so a new ButtonStyle has to be added here by hand.
 */
const styles: ButtonStyle[] = ['Primary', 'Secondary', 'Ghost', 'Disable']
/**
 * Does nothing on purpose: it gives the buttons a handler, which the second BottomButton goes
 * without.
 */
const act = () => {}

/**
 * The generated entries are spread in first, so they come before the fixed ones, and a fixed entry
 * with the same name would replace a generated one.
 */
export default {
  ...Object.fromEntries(
    styles.map((style) => [
      `Buttons, ${style}`,
      <div key={style} className="-m-16 flex flex-col gap-8 bg-[#f8f8f8] p-16">
        <WideButton style={style} label="Thanh toán" onTap={act} />
        <MediumWideButton style={style} label="Về trang chủ" onTap={act} />
        <SmallWideButton style={style} label="Nhắc nhở tôi" onTap={act} />
        <div className="flex items-center gap-8">
          <BigButton style={style} label="Thêm vào giỏ" onTap={act} />
          <MediumButton style={style} label="Xác nhận" onTap={act} />
          <SmallButton style={style} label="Dùng mã" onTap={act} />
        </div>
      </div>,
    ]),
  ),
  'Buttons with icons': (
    <div className="-m-16 flex items-center gap-8 bg-[#f8f8f8] p-16">
      <MediumIconButton label="Thêm ảnh" icon={<Plus />} onTap={act} />
      <MediumLabelledIconButton label="Xem shop" icon={<Plus />} onTap={act} />
      <SmallLabelledIconButton
        label="Theo dõi"
        textStyle="text-12 font-bold text-white"
        icon={<Plus color="white" />}
        onTap={act}
      />
    </div>
  ),
  'BottomButton, without an action, too': (
    <>
      <BottomButton label="Tìm vé rẻ" onTap={act} />
      <BottomButton label="Tiếp tục" />
    </>
  ),
  'CloseButton, InfoButton': (
    <div className="flex items-center gap-24">
      <CloseButton onClose={act} />
      <CloseButton onClose={act} size={16} className="text-muted" />
      <InfoButton label="Phí dịch vụ" onTap={act} />
      <InfoButton label="Thể lệ" onTap={act} size={24} />
    </div>
  ),
  'Small links': (
    <div className="flex items-center gap-16">
      <ActionArrowButton text="Xem tất cả" onTap={act} />
      <ActionArrow size={18} isDark />
    </div>
  ),
}

/**
 * Draws both strokes from 2.5 to 13.5 in a box of 16, which leaves an equal margin on each side
 * and centres the cross at 8. It is hidden from assistive technology, so the meaning has to come
 * from the label passed next to the icon.
 */
function Plus({ color = 'var(--color-body)' }) {
  return (
    <svg viewBox="0 0 16 16" width="16" height="16" aria-hidden="true">
      <path d="M8 2.5v11M2.5 8h11" stroke={color} strokeWidth="1.5" strokeLinecap="round" />
    </svg>
  )
}
