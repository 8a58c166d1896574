/*
 * Covers the page with a dark layer and draws a second reminder switch on it, with an arrow and an
 * explanation below. The owner gives the distance from the top, so that the copy can lie over the
 * real switch, and gets both the switch's changes and the close tap. Nothing is hidden from
 * within, so the owner must stop rendering it.
 */
import { CloseButton } from '@/common/ui/kit/close-button'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { HtmlView } from '@/common/ui/media/html-view'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import type { ReminderGuidanceEntity } from './daily-check-in-board-entity'
import { RemindMe } from './remind-me'

interface ReminderGuidanceProps {
  guidance: ReminderGuidanceEntity
  /** Where the card with the reminder begins. */
  top: number
  /**
   * Gets true from here: the copied switch is fixed at off, and RemindMe reports the opposite of
   * what it shows.
   */
  onRemindMeChanged: (isRemind: boolean) => void
  /**
   * Called by the close button of the explanation.
   */
  onClose: () => void
}

/** Darkens the page but for the reminder, and tells what it is for. */
export const ReminderGuidance = ({ guidance, top, onRemindMeChanged, onClose }: ReminderGuidanceProps) => (
  <div className="absolute inset-0 z-4 overflow-y-auto bg-ink/80">
    <div role="dialog" aria-label={guidance.title} className="flex flex-col" style={{ paddingTop: top }}>
      <div className="mx-21 self-end rounded-[7px] bg-white px-12 py-5">
        <RemindMe isRemind={false} onChanged={onRemindMeChanged} />
      </div>
      <div className="mx-44 mt-8 h-8 w-16 self-end bg-white [clip-path:polygon(50%_0,100%_100%,0_100%)]" />
      <div className="mx-4 flex items-start rounded-8 bg-white">
        <span className="p-12">
          <StatusIcon status="information" />
        </span>
        <div className="min-w-0 grow py-12 text-body">
          <h2 className="font-bold">{guidance.title}</h2>
          <HtmlView html={guidance.message} className="my-8" />
          <GroceryPicture url={guidance.image} width="100%" className="max-h-200 min-h-124 rounded-8" />
        </div>
        <CloseButton onClose={onClose} size={16} className="m-12 text-muted" />
      </div>
    </div>
  </div>
)
