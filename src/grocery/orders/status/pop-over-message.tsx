/*
 * Shows the message of an order in a coloured bar with a small triangle above it. The type of the
 * message picks icon and colour, the index of the step picks the side of the triangle. A message
 * with an end time goes through a countdown that writes the remaining time into the text; without
 * one the text is shown as it came.
 */
import { useCountdown } from '@/common/ui/countdown/use-countdown'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { clockText } from '../parts/clock-text'
import type { MessageOrderStatus } from './order-step'

interface PopOverMessageProps {
  message: MessageOrderStatus
  /** The step that it points at, counted from 0. */
  arrowIndex: number
  stepCount: number
  onTimeOut: () => void
}

/** A message with an arrow up to the step that it belongs to. */
export function PopOverMessage({
  message: { message, type, endsAt, linkDetail },
  arrowIndex,
  stepCount,
  onTimeOut,
}: PopOverMessageProps) {
  if (message === '') return null
  // The type is matched without regard to case; an unknown or empty one gets the error look.
  const { icon, color } = looks.get(type.toLowerCase()) ?? error
  // There are just three places. Of four steps, index 0 is left, 3 is right, and 1 and 2 both
  // share the middle. A single step is left, because the first test wins.
  const side = arrowIndex === 0 ? '' : arrowIndex === stepCount - 1 ? 'ml-auto' : 'mx-auto'
  return (
    <div>
      <div className="flex px-32">
        <div
          className={`h-8 w-16 [clip-path:polygon(50%_0,100%_100%,0_100%)] ${side}`}
          style={{ background: color }}
        />
      </div>
      <div role="status" className="flex items-start rounded-8 py-8 pr-12" style={{ background: color }}>
        <span className="flex h-18 w-28 shrink-0 items-center justify-center">
          <ZVResourceImage image={icon} width={16} height={16} />
        </span>
        <p className="min-w-0 grow leading-18 text-body">
          {endsAt === undefined ? (
            message
          ) : (
            <TitleWithCountdownTimer endsAt={endsAt} template={message} onTimeOut={onTimeOut} />
          )}
        </p>
        {linkDetail && (
          <button
            type="button"
            onClick={() => void goToUrl(linkDetail)}
            className="ml-8 shrink-0 leading-18 text-info"
          >
            Chi tiết
          </button>
        )}
      </div>
    </div>
  )
}

interface TitleWithCountdownTimerProps {
  endsAt: number
  template: string
  onTimeOut: () => void
}

function TitleWithCountdownTimer({ endsAt, template, onTimeOut }: TitleWithCountdownTimerProps) {
  const left = useCountdown(endsAt, onTimeOut)
  // At zero the whole template gives way to this sentence, so no clock of zero is shown.
  if (left === 0) return 'Đã hết thời gian thanh toán.'
  // One kind of placeholder is filled in, wherever it occurs; "hh:ii" wins if both are there. A
  // template with neither is shown unchanged.
  const placeholder = template.includes('hh:ii') ? 'hh:ii' : '{time}'
  return <span className="tabular-nums">{template.replaceAll(placeholder, clockText(left))}</span>
}

const error = { icon: 'icon16_error_solid', color: '#fef2f2' } as const
const looks = new Map([
  ['info', { icon: 'icon16_info_blue', color: '#e7effe' } as const],
  ['warning', { icon: 'icon16_warning_solid', color: '#fef6f1' } as const],
])
