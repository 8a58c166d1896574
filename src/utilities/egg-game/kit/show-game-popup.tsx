/*
 * Shows a notice as a dialog over the current page and hands back the dialog's promise, so a
 * caller can wait before it goes on. The notice's fields become the popup's props, and the popup
 * closes itself through the navigation hook. The dialog is labelled with the title, or with the
 * message when the title is missing or empty.
 */
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { Pulse } from '@/common/ui/motion/pulse'
import { showDialog } from '@/platform/navigation/show-dialog'
import { useClose } from '@/platform/navigation/use-route'
import type { Notice } from '../game-api'
import { click } from '../game-files'
import { letters } from './letters'
import { GameLabel, PackButton } from './pack-button'

/** Says something in the game's own way, and completes when the buyer has read it. */
export const showGamePopup = (notice: Notice): Promise<unknown> =>
  showDialog(<GamePopup {...notice} />, {
    label: notice.title || notice.message || '',
    align: 'fill',
    barrier: '#1f1f1f32',
  })

function GamePopup({ title, message, kind }: Notice) {
  const close = useClose()
  // This one kind gets the duller border and the pack's skip button; other kinds, and a notice
  // without a kind, get the pulsing confirm button.
  const hasNoTurns = kind === 'het_luot'
  return (
    <div className="flex size-full flex-col items-center justify-center gap-20 px-22 backdrop-blur-[10px]">
      <section
        className={`flex min-h-240 w-full max-w-330 flex-col items-center justify-center gap-12 rounded-24 border-6 bg-linear-to-b from-[#fffbe8] to-[#ffe9b3] px-32 py-40 text-center ${hasNoTurns ? 'border-[#c9a36b]' : 'border-[#ffbe00]'}`}
      >
        {title && <h2 className={`text-[21px] text-[#d2171f] leading-24 ${letters.title}`}>{title}</h2>}
        <p
          className={`max-h-[50vh] overflow-y-auto whitespace-pre-line text-15 text-[#2e2e2e] ${letters.text}`}
        >
          {message}
        </p>
      </section>
      {hasNoTurns ? (
        <PackButton name="eb_btn_skip.png" label="Bỏ qua" height="h-40" onPressed={() => close()} />
      ) : (
        <Pulse duration={1000}>
          <BouncingButton
            scaleFactor={0.9}
            className="block"
            onPressed={() => {
              // PackButton plays the click by itself; this button is built directly on
              // BouncingButton, so it has to call it here.
              click()
              close()
            }}
          >
            <GameLabel className="h-50">Đồng ý</GameLabel>
          </BouncingButton>
        </Pulse>
      )}
    </div>
  )
}
