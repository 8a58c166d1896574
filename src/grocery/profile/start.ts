import { later } from '@/common/ui/frame/later'
import { homeServices } from '@/grocery/base/home/home-services'
import { homeMoments } from './assistant/home-moments'

/** What the buyer's own pages do on the home. */
export default function startProfile(): void {
  homeServices.update((others) => ({
    ...others,
    suggestBirthday: async (...asked) =>
      (await import('./birthday/suggest-birthday')).suggestBirthday(...asked),
    assistant: {
      View: later(async () => {
        await rest()
        return (await import('./assistant/assistant-bubble')).AssistantBubble
      }),
      fetchTutorial: async () => (await import('./assistant/fetch-assistant')).fetchTutorial(),
      refresh: () => homeMoments.send('reloaded'),
      onStartScroll: () => homeMoments.send('scrollStarted'),
      onEndScroll: () => homeMoments.send('scrollEnded'),
    },
  }))
}

/** Completes once timers have come in time for three seconds: the home is drawn, and the phone has nothing to do. */
async function rest(): Promise<void> {
  for (let calm = 0; calm < 15; ) {
    const start = performance.now()
    await new Promise((resolve) => setTimeout(resolve, 200))
    calm = performance.now() - start < 230 ? calm + 1 : 0
  }
}
