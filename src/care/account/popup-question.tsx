/*
 * Shows a popup's title and HTML and closes the card with the buyer's answer. The isRequireTick
 * flag chooses between two endings: a tick box with a button that confirms, or a single button
 * that leaves the deletion.
 */
import { useState } from 'react'
import { CheckBox } from '@/common/ui/input/check-box'
import { MediumWideButton } from '@/common/ui/kit/buttons'
import { HtmlView } from '@/common/ui/media/html-view'
import { useClose } from '@/platform/navigation/use-route'
import type { Popup } from './account-api'

/**
 * There is a third result: the "Đóng" button closes with undefined, which PolicyPage takes as
 * stopping without leaving. "confirm" can come only where a tick is required, and "leave" only
 * where it isn't.
 */
export type Answer = 'confirm' | 'leave'

/** What the service wants the buyer to know before it goes on, or why it doesn't. */
export function PopupQuestion({ title, message, isRequireTick }: Popup) {
  const close = useClose<Answer>()
  const [isAgreed, setIsAgreed] = useState(false)
  return (
    <div className="flex flex-col gap-16 p-16 text-14 text-body">
      {title && <h2 className="text-16 font-bold text-ink">{title}</h2>}
      <div className="h-150 overflow-y-auto rounded-4 bg-surface p-16">
        <HtmlView html={message} />
      </div>
      {isRequireTick ? (
        <>
          <CheckBox isChecked={isAgreed} onChange={setIsAgreed}>
            Tôi đồng ý
          </CheckBox>
          <div className="flex gap-8">
            <MediumWideButton style="Ghost" label="Đóng" onTap={() => close()} />
            <MediumWideButton
              style={isAgreed ? 'Primary' : 'Disable'}
              label="Gửi yêu cầu"
              onTap={() => close('confirm')}
            />
          </div>
        </>
      ) : (
        <MediumWideButton label="Thoát" onTap={() => close('leave')} />
      )}
    </div>
  )
}
