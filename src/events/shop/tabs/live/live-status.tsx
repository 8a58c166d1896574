import { Icon } from '@/common/ui/media/icon'
import type { LiveStream } from '../../base/shop-products'
import { shortCount } from '../../base/short-amounts'

interface Status {
  label: string
  /** Of its ground. */
  className: string
}

const live: Status = { label: 'Trực tiếp', className: 'bg-[#ef2423]' }
const replay: Status = { label: 'Phát lại', className: 'bg-[#cd9f00]' }
export const upcoming: Status = { label: 'Sắp diễn ra', className: 'bg-success' }

/** The services of the block and of the tab count differently: each is read in its own way. */
export const statusInBlock = ({ status }: Pick<LiveStream, 'status'>): Status =>
  status === 2 ? live : status === 5 ? replay : upcoming

export const statusInTab = ({ status }: Pick<LiveStream, 'status'>): Status =>
  status === 5 ? replay : status === 6 ? upcoming : live

interface LiveStatusProps {
  status: Status
  /** Stands in place of the viewers. */
  start?: string | undefined
  views?: number
}

/** What a stream is doing, and how many watch it. */
export const LiveStatus = ({ status, start, views = 0 }: LiveStatusProps) => (
  <p className="flex h-16 w-fit max-w-full overflow-hidden rounded-full bg-black/60 text-9 leading-16 font-bold text-white">
    <span className={`shrink-0 px-5 uppercase ${status.className}`}>{status.label}</span>
    {start ? (
      <span className="truncate px-6">{start}</span>
    ) : (
      views > 0 && (
        <span className="flex items-center gap-2 pr-6 pl-4">
          <Icon name="eye" className="size-10" />
          {shortCount(views)}
        </span>
      )
    )}
  </p>
)
