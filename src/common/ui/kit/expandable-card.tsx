import { type ReactNode, useState } from 'react'
import { BouncingButton } from '../motion/bouncing-button'
import { BaseCard } from './base-card'

interface ExpandableCardProps {
  headerBuilder: (isExpanded: boolean) => ReactNode
  /** Asked only while the card is open. */
  bodyBuilder: () => ReactNode
}

/** A card whose header opens and closes it. */
export function ExpandableCard({ headerBuilder, bodyBuilder }: ExpandableCardProps) {
  const [isExpanded, setIsExpanded] = useState(false)
  return (
    <BaseCard className="mb-12 p-12">
      <div className="grid">
        <BouncingButton scaleFactor={0.97} onPressed={() => setIsExpanded(!isExpanded)}>
          {headerBuilder(isExpanded)}
        </BouncingButton>
      </div>
      {isExpanded && bodyBuilder()}
    </BaseCard>
  )
}
