import { Badge } from '@/common/ui/kit/badge'
import { loadedHere } from '@/platform/navigation/loaded-here'
import type { ProductLabel } from '../goods/card-records'

interface BadgeListProps {
  labels: readonly ProductLabel[]
  /** Of the corners. */
  radius?: number
  /** Gaps and margins. */
  className?: string
}

/** A product's labels in one row, which is moved sideways when it is too long. */
export const BadgeList = ({ labels, radius, className = 'gap-8' }: BadgeListProps) => (
  <div className={`flex overflow-x-auto [scrollbar-width:none] [&::-webkit-scrollbar]:hidden ${className}`}>
    {labels.map(({ text, iconUrl, backgroundColor, textColor, infoContent: { title, content } }, place) => (
      <Badge
        // biome-ignore lint/suspicious/noArrayIndexKey: labels may be the same
        key={place}
        {...{ text, iconUrl, backgroundColor, textColor }}
        {...(radius !== undefined && { radius })}
        onInfoTap={title && content ? () => void explain(title, content) : undefined}
        // Rows that are one large button have it below this.
        className="relative z-1 shrink-0"
      />
    ))}
  </div>
)

async function explain(title: string, content: string): Promise<void> {
  await loadedHere(import('../ui/html-content-bottom-sheet'), (sheet) =>
    sheet.showHtmlContentBottomSheet({ title, content, buttonText: 'Đã hiểu', buttonClassName: 'p-16' }),
  )
}
