import type { HostAnswers } from '@/platform/host/contract'

export default {
  online_grocery_app: { addEvent: () => `event-${Date.now()}` },
  event: { addEvent: () => `event-${Date.now()}` },
} satisfies HostAnswers
