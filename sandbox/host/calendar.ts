/*
 * Remembers events added on the event channel by their start alone, so two with the same start
 * count as one.
 */
import type { HostAnswers } from '@/platform/host/contract'

const saved = new Set<number>()

export default {
  online_grocery_app: { addEvent: () => `event-${Date.now()}` },
  event: {
    addEvent: ({ from }) => {
      saved.add(from)
      return `event-${Date.now()}`
    },
    isEventExisted: ({ from }) => saved.has(from),
  },
} satisfies HostAnswers
