/*
 * Builds a status line around the wheel's speaker picture, hands it to the app's toast helper, and
 * keeps the function that helper returns so that the optional button can end the notice early.
 */
import { showForAWhile } from '@/common/ui/toast/show-for-a-while'
import type { WheelKind } from '../base/wheel-kind'
import { WheelPicture } from './wheel-picture'

interface Notice {
  text: string
  boldText?: string
  /** Takes the notice away, too. */
  button?: { text: string; onPressed: () => unknown }
}

/** Says something below a wheel for five seconds. */
export function showWheelNotice(wheel: WheelKind, { text, boldText = '', button }: Notice): void {
  const hide = showForAWhile(
    <div
      role="status"
      className="flex items-center gap-8 rounded-8 bg-ink-soft p-12 text-14 text-white leading-18"
    >
      <WheelPicture wheel={wheel} name="graphic_elements/speaker_icon.png" width={24} height={24} />
      <p className="min-w-0 grow wrap-anywhere">
        {text} {boldText && <b className="font-semibold">{boldText}</b>}
      </p>
      {button && (
        <button
          type="button"
          className="shrink-0 rounded-4 bg-brand p-8 font-medium text-12"
          onClick={() => {
            // Taken away before the action runs, so the notice is gone even if the action opens
            // another page or throws. The action's result is not awaited.
            hide()
            void button.onPressed()
          }}
        >
          {button.text}
        </button>
      )}
    </div>,
    { duration: 5000 },
  )
}
