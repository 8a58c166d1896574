/*
 * Shows the outcome of a turn without a prize: a wish on a popup background, and a button to go
 * on. `Suspense` holds both back until the opened egg has been seen, so the wish pops in only
 * then. The server's `eventMsg` is used when it has text; a missing or empty one gives way to the
 * built-in wish.
 */
import { PopIn } from '@/common/ui/motion/appear'
import { Pulse } from '@/common/ui/motion/pulse'
import { useClose } from '@/platform/navigation/use-route'
import type { TurnResult } from '../game-api'
import { letters } from '../kit/letters'
import { PackButton } from '../kit/pack-button'
import { PackPicture } from '../kit/pack-picture'
import { Suspense } from './suspense'

/** There was a good wish in the egg. */
export function LostView({ eventMsg }: Pick<TurnResult, 'eventMsg'>) {
  // The view is part of the play page and no dialog of its own, so closing leaves that page; a new
  // turn starts with a new egg.
  const close = useClose()
  return (
    <Suspense>
      <PopIn>
        <div className="relative flex min-h-[59vw] w-screen items-center justify-center px-[13vw] pt-[20vw] pb-[13vw]">
          <PackPicture
            name="eb_bg_popup_lose.png"
            className="absolute inset-0 size-full object-fill"
            instead={
              <span className="absolute inset-x-16 inset-y-0 rounded-24 border-6 border-[#ffbe00] bg-[#fff3d6]" />
            }
          />
          <p className={`relative text-center text-15 text-[#342809] ${letters.text}`}>
            {eventMsg || 'Tân niên xung túc, lắm phúc nhiều duyên, trong túi nhiều tiền, tâm hồn vui sướng'}
          </p>
        </div>
      </PopIn>
      <div className="mt-20">
        <Pulse duration={1000}>
          <PackButton
            name="eb_btn_continue_play.png"
            label="Chơi tiếp"
            height="h-50"
            onPressed={() => close()}
          />
        </Pulse>
      </div>
    </Suspense>
  )
}
