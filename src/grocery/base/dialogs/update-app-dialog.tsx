/*
 * Shows a suggestion to update in one of two modes, with a button that leads to the store. A
 * forced one has no close button or backdrop to tap and blocks the physical back button; any other
 * can be dismissed and stores its time, so that a second mount on the same day closes itself
 * without drawing. The choice falls once, at the first render, and the effect then acts on it.
 */
import { useEffect, useState } from 'react'
import { CloseButton } from '@/common/ui/kit/close-button'
import { actionCloseScreen } from '@/platform/host/native-methods'
import { useBackHandler, useClose } from '@/platform/navigation/use-route'
import { preferences } from '@/platform/storage/preferences'
import type { AppUpdate } from '../core/app-config'
import { actionGotoStore, setPhysicalBackButtonBlocking } from '../core/grocery-channel'
import { groceryShared } from '../core/grocery-shared'
import { GroceryPicture } from '../ui/grocery-picture'
import { MainButton } from '../ui/main-button'

/** Asks the buyer to install a newer version: once a day, or with no way past it. */
export default function UpdateAppDialog({ type, content }: AppUpdate) {
  const isForced = type === 'force'
  // Kept as state because the effect stores the present time: asked again at the next render,
  // `wasShownToday` would say yes and the dialog would close under the buyer.
  const [isWanted] = useState(() => isForced || !wasShownToday())
  const close = useClose()
  useBackHandler(() => isForced)

  // biome-ignore lint/correctness/useExhaustiveDependencies: `close` is another function with every drawing
  useEffect(() => {
    // Leaves before the time is stored and before the shared flag goes up, so there is nothing to
    // clean up.
    if (!isWanted) return close()
    if (isForced) void setPhysicalBackButtonBlocking(true)
    else preferences.set(lastShown, String(Date.now()))
    groceryShared.isShowingUpdateDialog.update(true)
    return () => groceryShared.isShowingUpdateDialog.update(false)
  }, [isWanted, isForced])

  if (!isWanted) return null
  return (
    <div
      className={`relative flex size-full flex-col justify-center overflow-y-auto p-16 ${isForced ? 'bg-white' : 'bg-black/12'}`}
    >
      {!isForced && (
        <button
          type="button"
          tabIndex={-1}
          aria-hidden
          onClick={() => close()}
          className="absolute inset-0 cursor-default"
        />
      )}
      <section className="relative rounded-16 bg-white p-16 shadow-[0_4px_8px_var(--color-line-strong)]">
        {!isForced && <CloseButton className="mb-12" />}
        <GroceryPicture url={content.image} className="min-h-120 w-full" />
        <h2 className="mt-16 text-16 font-bold">{content.title}</h2>
        <p className="mt-8 mb-24 whitespace-pre-line text-body">{content.description}</p>
        <MainButton
          text={content.button}
          onPressed={() => goToStore(isForced)}
          className="h-44! w-full bg-brand text-14 text-white"
        />
      </section>
    </div>
  )
}

function goToStore(isForced: boolean): void {
  // The effect's cleanup only lowers the shared flag, so the block is lifted here, before the
  // screen closes.
  if (isForced) void setPhysicalBackButtonBlocking(false)
  void actionCloseScreen()
  void actionGotoStore()
}

const lastShown = 'last_shown_update_suggestion'

function wasShownToday(): boolean {
  const time = new Date(Number(preferences.text(lastShown)))
  // Compares local calendar days, not 24 hours: shown at 23:59, it may come again at 00:01. A
  // stored text that is no number gives an invalid date, which equals no day.
  return time.toDateString() === new Date().toDateString()
}
