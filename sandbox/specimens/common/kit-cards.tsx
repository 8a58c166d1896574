/*
 * Shows cards, a collapsible block and a switcher. The static specimens vary shadow, radius,
 * padding and title, while GrowingCard and Switching keep a boolean in their own state, so that a
 * tap changes the content and the surrounding component can be watched as it reacts. The generated
 * story lines serve both the collapsible text and the growing card.
 */
import { useState } from 'react'
import { ActionArrowButton } from '@/common/ui/kit/action-arrow'
import { BaseCard, BaseCardWithTitle } from '@/common/ui/kit/base-card'
import { SmallButton } from '@/common/ui/kit/buttons'
import { CardContainer, type CardShadow } from '@/common/ui/kit/card-container'
import { Collapsible } from '@/common/ui/kit/collapsible'
import { Switcher } from '@/common/ui/kit/switcher'

/**
 * Each depth is passed as the shadow, printed inside its card and used as the React key, so the
 * names must stay unique.
 */
const depths: CardShadow[] = ['Depth_0', 'Depth_2', 'Depth_4', 'Depth_8', 'Depth_16']
/**
 * The index starts at 0, so the lines run from "Bài 1" to "Bài 12". The number also makes each
 * line unique, which the Collapsible specimen relies on when it uses the line as a key.
 */
const story = Array.from(
  { length: 12 },
  (_, index) =>
    `Bài ${index + 1}. Cách chọn rau tươi, giữ lạnh đúng cách và nấu trong ngày để không mất chất.`,
)

export default {
  CardContainer: (
    <div className="-m-16 grid grid-cols-3 gap-16 bg-surface p-16">
      <CardContainer hasBorderRadius>Mặc định</CardContainer>
      {depths.map((shadow) => (
        <CardContainer key={shadow} hasBorderRadius isSmallRadius shadow={shadow}>
          {shadow}
        </CardContainer>
      ))}
      <CardContainer isSmallPadding color="var(--color-warning-tint)">
        Góc vuông
      </CardContainer>
    </div>
  ),
  'BaseCard, BaseCardWithTitle': (
    <div className="-m-16 flex flex-col gap-16 bg-surface p-16">
      <GrowingCard />
      <BaseCardWithTitle
        title="Thông tin hoá đơn"
        trailing={<ActionArrowButton text="Xem tất cả" onTap={() => {}} />}
        showDivider
      >
        <p className="p-12">Tiền điện tháng 6</p>
      </BaseCardWithTitle>
      <BaseCardWithTitle title="Yêu cầu xuất hóa đơn" isBigTitle>
        <p className="px-16 pb-16">Tiền điện tháng 6</p>
      </BaseCardWithTitle>
    </div>
  ),
  Collapsible: (
    <Collapsible
      limitCollapseHeight={160}
      className="pb-50"
      seeMore={<Toggle label="Xem thêm" />}
      seeLess={<Toggle label="Thu gọn" />}
    >
      {story.map((line) => (
        <p key={line} className="mb-8">
          {line}
        </p>
      ))}
    </Collapsible>
  ),
  Switcher: <Switching />,
}

/**
 * The paragraph is mounted only while isLong is true, so the content of BaseCard really changes
 * height on each tap.
 */
function GrowingCard() {
  const [isLong, setIsLong] = useState(false)
  return (
    <BaseCard className="p-16">
      <SmallButton label={isLong ? 'Thu gọn' : 'Xem thêm'} onTap={() => setIsLong(!isLong)} />
      {isLong && <p className="pt-12">{story[0]}</p>}
    </BaseCard>
  )
}

/**
 * Draws a label and has no handler of its own; opening and closing is left to the Collapsible that
 * receives it.
 */
function Toggle({ label }: { label: string }) {
  return <span className="block bg-white py-8 pr-16 font-bold text-info">{label}</span>
}

/**
 * The two children differ in tag and key, so React replaces the element instead of updating its
 * text, and Switcher is handed a new child on each tap.
 */
function Switching() {
  const [isPaid, setIsPaid] = useState(false)
  return (
    <div className="flex items-center gap-16">
      <SmallButton label="Đổi" onTap={() => setIsPaid(!isPaid)} />
      <Switcher>{isPaid ? <b key="paid">Đã thanh toán</b> : <span key="open">Chờ thanh toán</span>}</Switcher>
    </div>
  )
}
