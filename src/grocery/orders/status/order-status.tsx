/*
 * Draws the steps of an order as equal columns in one row and puts at most one message below them.
 * The step data comes in whole from the parent and nothing is kept between renders. One number,
 * the position of the selected step, decides both how far the connecting lines are coloured and
 * where the arrow of the message points. The end of the countdown in the message is passed up
 * through a callback.
 */
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { ZorvoLogo } from '@/common/ui/kit/zorvo-logo'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { LiteHtml } from '@/grocery/base/ui/lite-html'
import type { OrderStep } from './order-step'
import { PopOverMessage } from './pop-over-message'

interface OrderStatusProps {
  steps: readonly OrderStep[]
  onTimeOut: () => void
}

/** The steps of an order beside each other, and below them what there is to say. */
export function OrderStatus({ steps, onTimeOut }: OrderStatusProps) {
  // Counted from 1, and 1 when no step is selected or the list is empty. It is compared with an
  // index from 0, so the ids have to follow the list order. With step 3 of 4 selected, the lines
  // at index 1 and 2 are coloured, the one at index 3 stays grey, and the arrow gets index 2.
  const position = steps.find(({ isStepSelected }) => isStepSelected)?.stepId ?? 1
  // It need not be the message of the step that the order is at.
  const message = steps.find(({ messageOrderStatus }) => messageOrderStatus.message)?.messageOrderStatus
  return (
    <>
      <ol className="flex">
        {steps.map((step, index) => (
          <li
            key={step.stepId}
            aria-current={step.isStepSelected ? 'step' : undefined}
            className="relative min-w-0 flex-1 px-4 pb-8"
          >
            {index > 0 && (
              <span
                className="absolute top-10 left-0 h-4 w-[calc(100%-40px)] -translate-x-1/2 rounded-full"
                style={{ background: lineColor(step, index < position) }}
              />
            )}
            <StepIcon {...step.iconOrderStatus} />
            <LiteHtml
              html={step.textOrderStatus}
              className="mt-8 text-center text-12 leading-16 font-bold text-muted"
            />
          </li>
        ))}
      </ol>
      {message && (
        <PopOverMessage
          message={message}
          arrowIndex={position - 1}
          stepCount={steps.length}
          onTimeOut={onTimeOut}
        />
      )}
    </>
  )
}

/** Of the line that leads to a step. */
function lineColor({ isOrderFailed }: OrderStep, isPassed: boolean): string {
  // This test comes first, so a failed step that isn't reached yet keeps a grey line; red needs
  // both.
  if (!isPassed) return '#cfd2d4'
  return isOrderFailed ? '#ee2624' : '#55ba78'
}

function StepIcon({ icon, backgroundColor, borderColor }: OrderStep['iconOrderStatus']) {
  // An empty string here is falsy, so the shadow is left out and the icon has no ring.
  const ring = hexToColor(borderColor, '')
  return (
    <span
      className="relative mx-auto block size-24 rounded-full"
      style={{ background: hexToColor(backgroundColor), boxShadow: ring && `0 0 0 3px ${ring}` }}
    >
      <GroceryPicture
        url={icon}
        width={24}
        height={24}
        className="rounded-12 p-4"
        placeholder={
          <span className="-m-4 flex size-24 items-center justify-center bg-[#d6efdf]">
            <ZorvoLogo width={16} />
          </span>
        }
      />
    </span>
  )
}
