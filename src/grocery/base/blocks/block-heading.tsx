import { toTextColor } from '@/common/ui/kit/to-text-color'
import type { HomeItemTitle } from '../goods/home-item-title'
import { GroceryPicture } from '../ui/grocery-picture'
import { HeaderCountDown } from './header-count-down'

export interface HeaderItemProps {
  title: HomeItemTitle
  /** Seconds until the block's offer ends; 0 for one that doesn't. */
  remainingTime?: number
  onTimeOut?: () => void
  /** A CSS colour for what stands between the parts of the time. */
  separatorColor?: string | undefined
  /** A tap anywhere on the line. */
  onTap?: (() => void) | undefined
  /** The icon's size, and the gap to the title. */
  iconClassName?: string
  /** The room around the line. */
  className?: string
}

/** A block's heading: icon, title, the time left and a way to more. */
export function BlockHeading({
  title: { iconImage, titleText, textColor, moreLabel, moreLabelColor },
  remainingTime = 0,
  onTimeOut,
  separatorColor,
  onTap,
  iconClassName = 'mr-8 size-24',
  className = 'px-8 pt-8 pb-4',
}: HeaderItemProps) {
  const line = (
    <>
      <GroceryPicture url={iconImage} fit="cover" className={`rounded-8 ${iconClassName}`} />
      <span className="flex min-w-0 grow items-center gap-x-8 max-[300px]:flex-wrap">
        <span
          className="truncate text-16 leading-24 font-bold max-[300px]:whitespace-normal"
          style={{ color: toTextColor(textColor) }}
        >
          {titleText}
        </span>
        {remainingTime > 0 && (
          <HeaderCountDown {...{ remainingTime, onTimeOut, separatorColor }} className="" />
        )}
      </span>
      {moreLabel && (
        <span className="ml-8 shrink-0 text-info" style={{ color: toTextColor(moreLabelColor) }}>
          {moreLabel}
        </span>
      )}
    </>
  )
  const look = `flex w-full items-center text-left ${className}`
  return (
    <h2>
      {onTap ? (
        <button type="button" onClick={onTap} className={look}>
          {line}
        </button>
      ) : (
        <span className={look}>{line}</span>
      )}
    </h2>
  )
}
