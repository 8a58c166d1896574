import type { ReactNode } from 'react'
import { Icon } from '@/common/ui/media/icon'
import { useClose } from '@/platform/navigation/use-route'

interface BaseTopupBottomSheetProps {
  title: string
  children: ReactNode
  /** In place of the sign that closes the sheet. */
  leftButton?: ReactNode
  /** In place of closing the sheet. */
  onLeftButtonTap?: () => void
  rightButton?: ReactNode
  onRightButtonTap?: () => void
  /** A CSS colour. */
  titleColor?: string
  titleFontSize?: number
}

/** A sheet with a title and something to close it with. */
export function BaseTopupBottomSheet({
  title,
  children,
  leftButton,
  onLeftButtonTap,
  rightButton,
  onRightButtonTap,
  titleColor = 'var(--color-utility-ink)',
  titleFontSize = 22,
}: BaseTopupBottomSheetProps) {
  const close = useClose()
  return (
    <div className="flex min-h-0 flex-col">
      <div className="mx-4 mt-5 grid shrink-0 grid-cols-[1fr_auto_1fr] items-center">
        <button
          type="button"
          aria-label={leftButton ? undefined : 'Đóng'}
          className="justify-self-start p-8 text-utility-muted"
          onClick={onLeftButtonTap ?? (() => close())}
        >
          {leftButton ?? <Icon name="close" />}
        </button>
        <h2 className="text-center font-bold" style={{ color: titleColor, fontSize: titleFontSize }}>
          {title}
        </h2>
        {rightButton && (
          <button type="button" className="justify-self-end" onClick={onRightButtonTap}>
            {rightButton}
          </button>
        )}
      </div>
      <div className="min-h-0 overflow-y-auto overscroll-contain">{children}</div>
    </div>
  )
}
