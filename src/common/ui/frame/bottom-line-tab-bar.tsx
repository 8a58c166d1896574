import type { ReactNode } from 'react'
import { TabBar } from './tab-bar'
import type { TabController } from './tab-controller'
import { CustomDecorateTabIndicator } from './tab-indicators'

interface BottomLineTabBarProps {
  controller: TabController
  /** The labels, one for each tab. */
  children: readonly ReactNode[]
  /** CSS colours of the line below the bar and of the one below the chosen tab. */
  borderColor?: string
  indicatorColor?: string
  /** The space beside the bar. */
  className?: string
  /** The look of the labels; the chosen one matches `aria-selected:`. */
  labelClassName?: string
}

/** Tabs of one width above a thin line. */
export const BottomLineTabBar = ({
  controller,
  children,
  borderColor = 'var(--color-line)',
  indicatorColor = 'var(--color-primary)',
  className = 'px-16',
  labelClassName = 'text-16 font-bold text-[#979797] aria-selected:text-[#4a4a4a]',
}: BottomLineTabBarProps) => (
  <div className={className}>
    <div className="border-b" style={{ borderColor }}>
      <TabBar
        controller={controller}
        tabClassName={`pb-6 ${labelClassName}`}
        indicator={
          <CustomDecorateTabIndicator color={indicatorColor} widthRatio={1} height={1} offsetY={5} />
        }
      >
        {children}
      </TabBar>
    </div>
  </div>
)
