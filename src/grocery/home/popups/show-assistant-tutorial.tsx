/*
 * Opens a bottom sheet that plays a short film above its description, under a heading and over a
 * button that closes it. Only the middle part scrolls, so heading and button stay in view on a low
 * screen. The tutorial's title serves both as the heading and as the sheet's label.
 */
import { useState } from 'react'
import { WideButton } from '@/common/ui/kit/buttons'
import { ImagePlaceHolder } from '@/grocery/base/ui/grocery-picture'
import { SheetHeading } from '@/grocery/base/ui/sheet-heading'
import { showOGBottomSheet } from '@/grocery/base/ui/show-og-bottom-sheet'
import { useClose } from '@/platform/navigation/use-route'
import type { AssistantTutorialEntity } from '../assistant/assistant-tutorial-entity'

/** Explains the floating assistant with a short film. */
export const showAssistantTutorial = (tutorial: AssistantTutorialEntity): void =>
  void showOGBottomSheet(<AssistantTutorial {...tutorial} />, { label: tutorial.title })

function AssistantTutorial({ title, video, description }: AssistantTutorialEntity) {
  const close = useClose()
  return (
    <section className="flex min-h-0 flex-col pt-16">
      <SheetHeading title={title} showBottomBorder />
      <div className="min-h-0 overflow-y-auto overscroll-contain p-16">
        <Film url={video} />
        <p className="mt-14 text-body">{description}</p>
      </div>
      <div className="shrink-0 border-t border-line px-16 py-8">
        <WideButton label="Đã hiểu" onTap={() => close()} />
      </div>
    </section>
  )
}

/** Plays by itself; the brand's mark stands there until it does. */
function Film({ url }: { url: string }) {
  // Turns true when the video's first frame has loaded. Until then the video is already mounted
  // but invisible, because it has to be in the page to load at all. With an empty `url` no video
  // is mounted, so the event never comes and the placeholder stays; it also stays when loading
  // fails.
  const [isReady, setIsReady] = useState(false)
  return (
    <div className="relative h-192 w-full">
      {!isReady && <ImagePlaceHolder />}
      {url !== '' && (
        <video
          src={url}
          autoPlay
          playsInline
          // Browsers let no film with sound start by itself.
          muted
          onLoadedData={() => setIsReady(true)}
          className={`absolute inset-0 size-full object-contain ${isReady ? '' : 'invisible'}`}
        />
      )}
    </div>
  )
}
