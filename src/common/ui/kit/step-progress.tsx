import { hexToColor } from './hex-to-color'
import { type Status, StatusIcon } from './status-icon'

interface Step {
  title: string
  /** Hexadecimal digits; often empty. */
  color: string
  status: string
}

/** How far an order has come, from top to bottom. */
export const StepProgress = ({ steps }: { steps: readonly Step[] }) => (
  <ol className="bg-white px-16 py-10">
    {steps.map(({ title, color, status }, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: steps may be alike, and have no more than their place
      <li key={index} className="flex items-center">
        <span className="flex w-10 flex-col items-center self-stretch">
          <Line color={index > 0 ? color : ''} />
          <StatusIcon status={statuses[status] ?? 'success'} size={10} color={hexToColor(color, orange)} />
          <Line color={index < steps.length - 1 ? color : ''} />
        </span>
        <span className="py-5 pl-10" style={{ color: hexToColor(color, '#4a4a4a') }}>
          {title}
        </span>
      </li>
    ))}
  </ol>
)

const Line = ({ color }: { color: string }) => (
  <span className="w-1 grow" style={{ background: hexToColor(color) }} />
)

const orange = '#ff9800'

const statuses: Record<string, Status> = { inprogress: 'waiting', fail: 'error', failed: 'error' }
