import type { ReactNode } from 'react'
import type { NameImage } from '@/common/ui/media/name-image'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'

interface BottomTabProps {
  title: string
  icon?: NameImage
  /** Drawn in place of the icon. */
  customIcon?: ReactNode
  /** Lies over the icon and places itself. */
  badge?: ReactNode
  onTap?: () => void
  isSelected?: boolean
  /** What automated tests know the tab by. */
  label?: string
}

/** One of the ways on in the bar at the bottom. */
export const BottomTab = ({
  title,
  icon,
  customIcon,
  badge,
  onTap,
  isSelected = false,
  label,
}: BottomTabProps) => (
  <button
    type="button"
    data-testid={label}
    aria-current={isSelected ? 'page' : undefined}
    onClick={() => onTap?.()}
    className="flex min-w-0 flex-col items-center gap-4"
  >
    <span className="relative min-h-24">
      {customIcon ??
        (icon && (
          <ZVResourceImage
            image={icon}
            width={24}
            height={24}
            iconColor={isSelected ? 'var(--color-ink)' : 'var(--color-muted)'}
          />
        ))}
      {badge}
    </span>
    <span
      className={`max-w-full truncate text-11 tracking-[0.4px] max-[340px]:text-10 max-[340px]:tracking-normal max-[300px]:sr-only ${isSelected ? 'text-ink' : 'text-body'}`}
    >
      {title}
    </span>
  </button>
)
