import type { ReactNode } from 'react'
import { ExpandableContainer } from '@/common/ui/kit/expandable-container'

interface ExpandedSectionProps {
  isExpanded: boolean
  children: ReactNode
}

/** Slides its content in from above, also when it is open at first. */
export const ExpandedSection = ({ isExpanded, children }: ExpandedSectionProps) => (
  <ExpandableContainer
    isExpanded={isExpanded}
    isAnimateOnInit
    duration={500}
    easing="cubic-bezier(0.4, 0, 0.2, 1)"
    alignment="end"
  >
    {children}
  </ExpandableContainer>
)
