import type { ReactNode } from 'react'
import { OGExpandableContainer } from './og-expandable-container'

interface WidgetExpandedSectionProps {
  isExpanded: boolean
  children: ReactNode
}

/** Slides its content in from above, also when it is open at first. */
export const WidgetExpandedSection = ({ isExpanded, children }: WidgetExpandedSectionProps) => (
  <OGExpandableContainer
    isExpanded={isExpanded}
    isAnimateOnInit
    duration={500}
    easing="cubic-bezier(0.4, 0, 0.2, 1)"
    alignment="end"
  >
    {children}
  </OGExpandableContainer>
)
