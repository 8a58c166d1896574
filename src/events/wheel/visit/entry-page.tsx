/*
 * Stands before the welcome page until the wheel's pack is there. With a pack on the device it
 * goes on at once; otherwise it shows the download, and goes on when that is done or when the
 * player chooses to do without. In each case the welcome page replaces this one. The loading part
 * knows nothing of routes and only reports through `onLoaded`.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { Pulse } from '@/common/ui/motion/pulse'
import { useNavigator, useRoute } from '@/platform/navigation/use-route'
import { after } from '@/platform/time/timer'
import { replacePage } from '../../base/event-pages'
import type { WheelKind } from '../base/wheel-kind'
import { played } from '../base/wheel-tracking'
import { DownloadProgress } from '../kit/download-progress'
import { TextButton } from '../kit/text-button'
import { WheelAppBar } from '../kit/wheel-app-bar'
import { WheelPicture } from '../kit/wheel-picture'
import { hasPack, loadPack, playWithoutPack } from './wheel-pack'
import { inPlaceOf, type WheelVisit } from './wheel-visit'

/** Shows how a wheel's pack comes; nothing but its ground where the device has it. */
export default function EntryPage({ kind, link }: WheelVisit) {
  const route = useRoute()
  const navigator = useNavigator()
  // False at first, so that with a pack on the device no loading screen flashes up.
  const [isLoading, setIsLoading] = useState(false)
  // Runs after waits in which the player may have left, so it first asks whether this page is
  // still open. Otherwise it would open the welcome page over something else.
  const goOn = (transition: 'none' | 'fade') => {
    if (navigator.isOpen(route))
      void replacePage('wheelWelcome', { kind, link }, { ...inPlaceOf(route), navigator, transition })
  }
  const begin = useEffectEvent(async () => {
    // The parameter's presence alone counts, not its value. It is noted before the first wait, so
    // that it is set before the welcome page opens.
    if (kind === 'missions') played.isShared = 'so_do' in link
    // Its file comes meanwhile. A failure shows when it is opened.
    void import('./welcome/welcome-page').catch(() => {})
    if (await hasPack(kind)) goOn('none')
    else setIsLoading(true)
  })
  useEffect(() => void begin(), [])

  return (
    <main className="relative size-full overflow-hidden bg-[#9b0505]">
      {isLoading && <PackLoading wheel={kind} onLoaded={() => goOn('fade')} />}
    </main>
  )
}

function PackLoading({ wheel, onLoaded }: { wheel: WheelKind; onLoaded: () => void }) {
  // Undefined until the download tells something; no bar is drawn before that, while a 0 does draw
  // one.
  const [progress, setProgress] = useState<number>()
  // The text that the player reads. It also chooses between the progress and the buttons to go on.
  const [failure, setFailure] = useState<string>()
  // Kept apart from the progress: it is the successful answer, not a full bar, that starts the
  // last second of waiting.
  const [isReady, setIsReady] = useState(false)
  // Serves the first try and the retry button alike. Both states are cleared first, so the old
  // failure disappears and the bar doesn't start from where it broke off.
  const load = async () => {
    setFailure(undefined)
    setProgress(undefined)
    const answer = await loadPack(wheel, setProgress)
    if (answer.ok) setIsReady(true)
    else setFailure(answer.failure)
  }
  // Lets the effect run once, though `load` is a new function at each render; as a dependency it
  // would start the download again and again.
  const begin = useEffectEvent(load)
  useEffect(() => void begin(), [])
  // The parent passes a new function at each render. As a dependency of the timer's effect it
  // could start the second anew; this way only `isReady` does.
  const goOn = useEffectEvent(onLoaded)
  // The full bar is to be seen.
  useEffect(() => (isReady ? after(1000, () => goOn()) : undefined), [isReady])

  const isSale = wheel === 'sale'
  return (
    <div className="@container-size absolute inset-0 bg-[radial-gradient(circle_at_50%_40%,#e5331f,#7f0a16)]">
      <div className="-translate-x-1/2 absolute top-1/10 left-1/2 w-[calc(100cqh/1.7)]">
        <Pulse>
          <WheelPicture
            wheel={wheel}
            name={`${isSale ? 'graphic_elements' : 'local'}/wheel_loading_screen.png`}
            className="aspect-square w-full"
            instead={
              <WheelPicture
                wheel={wheel}
                name="graphic_elements/wc_vong_quay.png"
                className="aspect-square w-full scale-80"
              />
            }
          />
        </Pulse>
      </div>
      <WheelAppBar wheel={wheel} hasActions={false} />
      <div className="absolute inset-x-0 bottom-0 flex h-1/3 flex-col items-center px-16 text-center text-white">
        {failure === undefined ? (
          <>
            <p
              role="status"
              className={`flex h-36 items-center gap-8 ${isSale ? 'font-black text-24' : 'font-bold text-19 italic'}`}
            >
              {isSale ? (
                'Chờ chút nha bạn ơi...'
              ) : (
                <>
                  <WheelPicture wheel={wheel} name="local/icon_music.png" width={32} height={24} />
                  Quay đều, quay đều...
                </>
              )}
            </p>
            <div className={`flex w-full justify-center ${isSale ? 'mt-16' : 'mt-8'}`}>
              {progress !== undefined && <DownloadProgress wheel={wheel} progress={progress} />}
            </div>
          </>
        ) : (
          <>
            <p role="alert" className="mb-8 rounded-8 bg-black/40 px-16 py-12 font-bold text-16">
              {failure}
            </p>
            <TextButton wheel={wheel} text="THỬ LẠI" textSize={21} lift={7} onPressed={load} />
            <button
              type="button"
              className={`relative p-12 font-bold text-14 underline ${isSale ? '-mt-24' : ''}`}
              onClick={() => {
                // Comes before going on, so that the choice is made by the time the welcome page
                // opens. This way there is no second of waiting, as there is no full bar to show.
                playWithoutPack(wheel)
                onLoaded()
              }}
            >
              Chơi luôn
            </button>
          </>
        )}
      </div>
    </div>
  )
}
