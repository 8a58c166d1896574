import { useEffect, useEffectEvent } from 'react'
import type { Notice } from '@/grocery/base/core/notices'
import { NoticeBar } from '@/grocery/base/ui/notice-bar'
import { after } from '@/platform/time/timer'
import type { DailyCheckInAction } from './daily-check-in-board-entity'

export interface CheckInNotice extends Notice {
  action?: DailyCheckInAction | undefined
  isShowCloseButton?: boolean
}

interface DailyCheckInSnackBarProps {
  notice: CheckInNotice
  onActionClicked: (actionType: string) => void
  onClose: () => void
}

/** A message on the page, which may offer something to do. Every one stays for its own five seconds. */
export function DailyCheckInSnackBar({ notice, onActionClicked, onClose }: DailyCheckInSnackBarProps) {
  const { type, title, message, action, isShowCloseButton = false } = notice
  const close = useEffectEvent(onClose)
  // biome-ignore lint/correctness/useExhaustiveDependencies: each message has its own time
  useEffect(() => after(5000, () => close()), [notice])
  return (
    <div className="absolute inset-x-16 bottom-16 z-3">
      <NoticeBar
        {...{ type, title, message }}
        snackBarStyle="dark"
        buttonTitle={action?.label ?? ''}
        onTapButton={() => {
          onActionClicked(action?.actionType ?? '')
          onClose()
        }}
        onClose={isShowCloseButton ? onClose : undefined}
      />
    </div>
  )
}
