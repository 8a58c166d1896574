import { useState } from 'react'
import { ActionArrow, ActionArrowButton } from '@/common/ui/kit/action-arrow'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import {
  BigButton,
  type ButtonStyle,
  MediumButton,
  MediumIconButton,
  MediumLabelledIconButton,
  MediumWideButton,
  SmallButton,
  SmallLabelledIconButton,
  SmallWideButton,
  WideButton,
} from '@/common/ui/kit/buttons'
import { ApplyBottomButton, PaymentBottomButton } from '@/common/ui/kit/payment-bottom-button'
import { RoundedButton } from '@/common/ui/kit/rounded-button'
import { ViewDetailButton } from '@/common/ui/kit/view-detail-button'

const styles: ButtonStyle[] = ['Primary', 'Secondary', 'Ghost', 'Disable']
const act = () => {}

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
  'BottomButton, greyed while it works': <PayOnce />,
  'BottomButton, without an action': <BottomButton label="Tiếp tục" />,
  'BottomButton, above the screen’s bar': <BottomButton label="Tìm vé rẻ" onPress={act} bottomPadding />,
  'ApplyBottomButton, PaymentBottomButton': (
    <>
      <ApplyBottomButton text="Áp dụng" onTap={act} />
      <PaymentBottomButton text="Dùng ngay" onTap={act} />
      <PaymentBottomButton text="Dùng ngay" isEnable={false} />
      <PaymentBottomButton text="Xác thực ngay" isNewDesign={false} onTap={act} />
      <PaymentBottomButton text="Xác thực ngay" isNewDesign={false} isEnable={false} />
    </>
  ),
  RoundedButton: (
    <div className="flex flex-wrap items-center gap-12">
      <RoundedButton actionText="Đặt vé ngay" onTapActionButton={act} />
      <RoundedButton actionText="Đặt vé ngay" />
      <RoundedButton
        actionText="Chọn mua"
        className="rounded-4 px-32 py-16 text-14 font-bold"
        onTapActionButton={act}
      />
      <RoundedButton
        actionText="Thử lại"
        colors="bg-line text-body"
        className="rounded-4 px-30 py-12 text-14 font-bold"
        onTapActionButton={act}
      />
    </div>
  ),
  'Small links': (
    <div className="flex items-center gap-16">
      <ViewDetailButton onTap={act} />
      <ActionArrowButton text="Xem tất cả" onTap={act} />
      <ActionArrow size={18} isDark />
    </div>
  ),
}

function PayOnce() {
  const [isPaying, setIsPaying] = useState(false)
  const pay = () => {
    setIsPaying(true)
    setTimeout(() => setIsPaying(false), 2000)
  }
  return <BottomButton label="Thanh toán" onPress={pay} disabled={isPaying} />
}

function Plus({ color = 'var(--color-body)' }) {
  return (
    <svg viewBox="0 0 16 16" width="16" height="16" aria-hidden="true">
      <path d="M8 2.5v11M2.5 8h11" stroke={color} strokeWidth="1.5" strokeLinecap="round" />
    </svg>
  )
}
