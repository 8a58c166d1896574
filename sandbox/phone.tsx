import { useState } from 'react'
import { useBloc } from '@/platform/state/use-bloc'
import { choices, sizes } from './choices'
import { phoneScreen, verifyPhone } from './host-state'
import {
  connectModule,
  connectWallet,
  opening,
  openModule,
  pressBack,
  sendRoute,
  setInFront,
} from './module-frame'
import { openedWallet } from './opened-wallet'
import { WebViewFrame } from './web-view-frame'

/** The module in a frame of the phone's size, and the buttons of the phone. A real phone shows the module alone. */
export function Phone() {
  const { width } = useBloc(choices)
  const frame = useBloc(opening)
  const wallet = useBloc(openedWallet)
  const [hiddenFrame, setHiddenFrame] = useState<number>()
  // The state keeps the number of the frame that was sent to the background, not a yes or no. If
  // frame 3 was hidden and `opening` moves on to 4, the two differ, so the new module counts as in
  // front without any reset.
  const isInFront = hiddenFrame !== frame
  const turn = () => {
    // Both calls read `isInFront` as it was before the press, so the module is told the opposite
    // and the frame is remembered only on its way to the background.
    setInFront(!isInFront)
    setHiddenFrame(isInFront ? frame : undefined)
  }

  // The key makes React throw the iframe away and load the page afresh whenever `opening` gives
  // another number. The title "Module" matters, too: `openWallet` looks for an iframe of that
  // title and answers with an error where there is none. The wallet's iframe comes later in the
  // markup and is positioned over the module, which stays loaded beneath it.
  return (
    <main className="flex grow flex-col items-center gap-16 overflow-auto p-16 max-md:p-0">
      <div className="flex gap-8 max-md:hidden">
        <PhoneButton onClick={pressBack}>Back</PhoneButton>
        <PhoneButton onClick={turn}>{isInFront ? 'To background' : 'To foreground'}</PhoneButton>
        <PhoneButton onClick={sendRoute}>Send route again</PhoneButton>
        <PhoneButton onClick={openModule}>Open anew</PhoneButton>
      </div>
      <div
        className="relative shrink-0 overflow-hidden rounded-12 bg-white shadow-[0_0_0_1px_#cfd2d4,0_12px_40px_#0f1e2922] max-md:size-full! max-md:rounded-none"
        style={{ width, height: sizes[width] }}
      >
        {frame && (
          <iframe
            key={frame}
            title="Module"
            src="/index.html"
            className="size-full"
            onLoad={({ currentTarget }) => connectModule(currentTarget)}
          />
        )}
        {wallet && (
          <iframe
            title="E-wallet"
            src="/index.html"
            className="absolute inset-0 size-full bg-white"
            onLoad={({ currentTarget }) => connectWallet(currentTarget, wallet)}
          />
        )}
        <WebViewFrame />
        <NativeScreen />
      </div>
    </main>
  )
}

/** Stands for every screen of the app's own. */
function NativeScreen() {
  // Both may hold at once: then both texts show, and the button opens the module again, as being
  // closed goes first. Otherwise the button hands over a state without `opened`, which uncovers
  // the module.
  const { isClosed, opened } = useBloc(phoneScreen)
  if (!isClosed && !opened) return null
  return (
    <section
      aria-label="Native app"
      className="absolute inset-0 flex flex-col items-center justify-center gap-8 bg-ink p-24 text-center text-white"
    >
      {isClosed && <p className="text-16 font-medium">The module is closed</p>}
      {opened && (
        <>
          <p className="text-12 text-faint">The app opens</p>
          <p className="text-16 font-medium">{opened.what}</p>
          <p className="max-w-full break-words text-13 text-line">{opened.address}</p>
          {opened.address.endsWith('/thong-tin-tai-khoan') && (
            <button type="button" className="mt-16 underline" onClick={verifyPhone}>
              Verify the phone
            </button>
          )}
        </>
      )}
      <button
        type="button"
        className="mt-16 h-36 rounded-4 bg-white px-16 font-medium text-ink"
        onClick={isClosed ? openModule : () => phoneScreen.update({ isClosed })}
      >
        {isClosed ? 'Open again' : 'Back to the module'}
      </button>
    </section>
  )
}

function PhoneButton({ onClick, children }: { onClick: () => void; children: string }) {
  return (
    <button
      type="button"
      onClick={onClick}
      className="h-32 rounded-4 border border-line-strong bg-white px-12 font-medium text-ink-soft hover:border-muted"
    >
      {children}
    </button>
  )
}
