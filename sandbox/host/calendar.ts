import type { HostAnswers } from '../host-port'

export default {
  online_grocery_app: { addEvent: () => `event-${Date.now()}` },
} satisfies HostAnswers
