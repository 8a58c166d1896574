/*
 * Shows the service's closing words and ends the flow. The outcome comes in ready, so nothing is
 * fetched; the button tells the app how to go on and then clears the pages.
 */
import { WideButton } from '@/common/ui/kit/buttons'
import { HtmlView } from '@/common/ui/media/html-view'
import { ImageEx } from '@/common/ui/media/image-ex'
import { Scroller } from '@/common/ui/scroll/scroller'
import { rootNavigator } from '@/platform/navigation/navigator'
import { useBackHandler } from '@/platform/navigation/use-route'
import type { Outcome } from './account-api'
import { endDeletion } from './account-channel'

/** What the service says of the deletion. Its button hands over to the app, which signs the buyer out. */
export default function OutcomePage({ outcome }: { outcome: Outcome }) {
  const { title, message, imageUrl, button } = outcome
  // Takes the back action and does nothing with it, so the button remains the way out.
  useBackHandler(() => true)
  const end = () => {
    // The action "back" leads to the app's home; every other value, an empty one too, signs out.
    // The pages go without waiting for the answer.
    void endDeletion(button.action)
    // The predicate holds for no page, so none stops the popping.
    rootNavigator.popUntil(() => false)
  }
  return (
    <div className="flex size-full flex-col bg-white pt-[env(safe-area-inset-top)] text-14 text-body">
      <ImageEx url={imageUrl} width="100%" height={210} className="shrink-0" loadingPlaceHolder={null} />
      <Scroller className="min-h-0 grow py-16 text-center">
        {title && <h1 className="px-16 text-16 font-medium text-ink">{title}</h1>}
        <HtmlView html={message} className="p-16" />
      </Scroller>
      <footer className="shrink-0 border-t border-line px-16 py-8 pb-[max(8px,env(safe-area-inset-bottom))]">
        <WideButton label={button.name || 'Thoát ứng dụng'} onTap={end} />
      </footer>
    </div>
  )
}
