import { TabBar } from '@/common/ui/frame/tab-bar'
import type { TabController } from '@/common/ui/frame/tab-controller'
import { DigitCountdown } from '@/grocery/base/countdown/digit-countdown'
import { SelectedTabShape } from '@/grocery/base/ui/selected-tab-shape'
import { useBloc } from '@/platform/state/use-bloc'
import type { FlashSaleTabEntity } from './flash-sale'

interface FlashSaleTabBarProps {
  slots: readonly FlashSaleTabEntity[]
  tabs: TabController
  /** The time of a slot has run out. */
  onExpired: () => void
}

/** The time slots beside each other, on the page's red ground. */
export function FlashSaleTabBar({ slots, tabs, onExpired }: FlashSaleTabBarProps) {
  const { index } = useBloc(tabs)
  const isSeveral = slots.length > 1
  return (
    <div className="relative">
      {isSeveral && <div className="absolute inset-x-0 top-4 h-44 rounded-t-8 border border-white" />}
      <TabBar
        controller={tabs}
        label="Khung giờ"
        isScrollable={slots.length > 2}
        // The chosen tab's ground is higher than the tab.
        className="isolate -mb-2 h-50 pt-4 pb-2"
        tabClassName={`relative px-4 ${isSeveral ? 'w-1/2' : 'max-w-[calc(50%+12px)]'}`}
      >
        {slots.map((slot, place) => (
          <FlashSaleTab
            key={slot.slotId}
            slot={slot}
            isSelected={place === index}
            isFirst={place === 0}
            isLast={place === slots.length - 1}
            onExpired={onExpired}
          />
        ))}
      </TabBar>
    </div>
  )
}

interface FlashSaleTabProps {
  slot: FlashSaleTabEntity
  isSelected: boolean
  isFirst: boolean
  isLast: boolean
  onExpired: () => void
}

function FlashSaleTab({ slot, isSelected, isFirst, isLast, onExpired }: FlashSaleTabProps) {
  const { statusText, remainingTime, timeRange } = slot
  const [ground, sign] = isSelected ? ['#d52220', 'white'] : ['white', 'var(--color-brand)']
  return (
    <>
      {isSelected && (
        <SelectedTabShape
          isFirst={isFirst}
          className={`absolute -top-4 -bottom-2 -z-1 ${isFirst ? '-left-1' : '-left-12'} ${isLast ? '-right-1' : '-right-12'}`}
        />
      )}
      <span className="flex items-center justify-center gap-4 whitespace-nowrap max-[350px]:text-11">
        <span className={`truncate ${isSelected ? 'text-ink' : 'text-[#fbcbcb]'}`}>{statusText}</span>
        {remainingTime > 0 ? (
          <DigitCountdown
            seconds={remainingTime}
            onEnd={onExpired}
            textColor={sign}
            boxColor={ground}
            colonColor={ground}
          />
        ) : (
          <span className={`font-bold ${isSelected ? 'text-body' : 'text-[#fde5e4]'}`}>{timeRange}</span>
        )}
      </span>
    </>
  )
}
