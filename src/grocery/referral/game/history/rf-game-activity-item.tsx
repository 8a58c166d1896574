/*
 * Draws an activity as a row of icon, HTML texts and status button, and the shimmers that stand in
 * for such rows during a load. The row keeps no state: the caller hands in the activity with its
 * place, and hears of a tap on the status through `onStatusTap`. The colours of the row come from
 * the place, those of the status from the server.
 */
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { HtmlView } from '@/common/ui/media/html-view'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { Shimmer } from '@/grocery/base/ui/shimmer'
import type { RFGameActivity } from './history-entity'

interface RFGameActivityItemProps {
  activity: RFGameActivity
  /** Among its neighbours: every second one is grey. */
  place: number
  /**
   * Comes from the status button alone, so an activity whose status has no label can't cause it.
   */
  onStatusTap: () => void
}

/** What an invited friend did. */
export const RFGameActivityItem = ({ activity, place, onStatusTap }: RFGameActivityItemProps) => (
  <div className={`flex gap-12 p-16 ${place % 2 === 0 ? 'bg-white' : 'bg-[#fafafa]'}`}>
    <GroceryPicture
      url={activity.icon}
      width={24}
      height={24}
      placeholder={<ZVResourceImage image="icon_logo_zorvo" width={24} height={24} />}
    />
    <div className="min-w-0 flex-1">
      <HtmlView html={activity.title} className="font-bold" />
      <HtmlView html={activity.description} className="mt-4" />
    </div>
    <Status activity={activity} onTap={onStatusTap} />
  </div>
)

/**
 * It is a button with or without a colour from the server; the colour only adds the filled
 * background, bold text and side padding.
 */
function Status({ activity, onTap }: { activity: RFGameActivity; onTap: () => void }) {
  const { label, backgroundColor } = activity.status
  // An empty button would still take a third of the row. With none, the texts grow into that
  // width.
  if (!label) return null
  return (
    <button
      type="button"
      onClick={onTap}
      className={`w-1/3 shrink-0 self-start rounded-full py-10 text-center text-12 leading-14 text-body ${backgroundColor ? 'px-8 font-bold' : ''}`}
      style={backgroundColor ? { background: hexToColor(backgroundColor) } : undefined}
    >
      <HtmlView html={label} />
    </button>
  )
}

export const RFGameActivityShimmers = ({ count }: { count: number }) => (
  <div role="status" aria-label="Đang tải">
    {Array.from({ length: count }, (_, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: placeholders are all the same
      <div key={place} className="flex items-start gap-12 bg-white p-16">
        <Shimmer className="size-24 rounded-4" />
        <div className="flex flex-1 flex-col gap-4">
          <Shimmer className="h-18 w-150 max-w-full rounded-4" />
          <Shimmer className="h-18 w-150 max-w-full rounded-4" />
        </div>
        <Shimmer className="h-34 w-1/4 rounded-full" />
      </div>
    ))}
  </div>
)
