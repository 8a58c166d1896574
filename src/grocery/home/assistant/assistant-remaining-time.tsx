/*
 * Draws a small label with an item's own text and the time it has left. The seconds come from the
 * assistant bloc's countdown, looked up by the item.
 */
import { formatDuration } from '@/platform/media/format-duration'
import { useProvided } from '@/platform/state/provide'
import { useBloc } from '@/platform/state/use-bloc'
import { AssistantBloc } from './assistant-bloc'
import type { AssistantItemEntity, AssistantNotification } from './assistant-entity'

interface AssistantRemainingTimeProps {
  item: AssistantItemEntity | AssistantNotification
  /** What nobody sees isn't drawn every second. */
  isShown: boolean
}

/** Counts down what runs out. */
export function AssistantRemainingTime({ item, isShown }: AssistantRemainingTimeProps) {
  const { countDown } = useProvided(AssistantBloc)
  const seconds = useBloc(countDown, { when: () => isShown }).get(item)
  // Only a missing entry hides the label; at 0 seconds it is still drawn.
  if (seconds === undefined) return null
  // The formatter is given milliseconds, so 90 seconds go in as 90000. Trimming drops the space
  // left in front when the item's text is empty.
  return (
    <span className="ml-4 flex h-20 shrink-0 items-center rounded-4 bg-brand px-4 text-12 font-bold whitespace-nowrap text-white tabular-nums">
      {`${item.remainingTimeText} ${formatDuration(seconds * 1000)}`.trim()}
    </span>
  )
}
