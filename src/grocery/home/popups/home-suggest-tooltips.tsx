/*
 * Draws the two bubbles that can hang from the search bar, for notifications and for the
 * utilities. Each compares the kind of HomeBloc's prompt with its own and renders nothing
 * otherwise, so at most one of them stands there. The steps in fixed-popups.ts put the prompts up;
 * closing goes back through `hidePrompt`. The notification bubble has two stages, a question and a
 * short farewell, which are the same prompt with `isQuestion` changed.
 */
import type { ReactNode } from 'react'
import { CloseButton } from '@/common/ui/kit/close-button'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { openPage } from '@/grocery/base/grocery-pages'
import { setTimeRemindNotification } from '@/grocery/base/notifications/suggest-notification'
import { useProvided } from '@/platform/state/provide'
import { useBloc } from '@/platform/state/use-bloc'
import { after } from '@/platform/time/timer'
import { HomeBloc } from '../home-bloc'

/** What hangs from the search bar, in whose row it stands. */
export const HomeSuggestTooltips = () => (
  <>
    <HomeSuggestNotificationTooltip />
    <HomeSuggestUtilityC2CTooltip />
  </>
)

/** Asks to allow notifications. */
export function HomeSuggestNotificationTooltip() {
  const home = useProvided(HomeBloc)
  const prompt = useBloc(home, { select: (state) => state.prompt })
  if (prompt?.kind !== 'ShowSuggestNotificationTooltipState') return null
  const { isQuestion, snackBar } = prompt
  const hide = () => home.hidePrompt('ShowSuggestNotificationTooltipState')

  // The question stays up until `openPage` resolves and then goes, whatever the buyer did in the
  // settings.
  const openSettings = async () => {
    await openPage('ogSettingNotifications')
    hide()
  }
  // Swaps the question for the text about later, which leaves after three seconds or at a tap. The
  // reminder time is stored without waiting, so the bubble changes at once.
  const putOff = () => {
    void setTimeRemindNotification()
    // Spreading the prompt keeps its kind and its texts; with another kind the bubble would vanish
    // instead of changing.
    home.showPrompt({ ...prompt, isQuestion: false })
    after(3000, hide)
  }

  // The arrow is the bubble's `before:` element and has no colour of its own, so both backgrounds
  // have to be given and have to match.
  return (
    <Bubble className="bg-ink text-white before:bg-ink">
      <ZVResourceImage image="icon16_info_solid" width={16} height={16} iconColor="white" />
      {isQuestion ? (
        <div className="grow font-medium">
          <p>{snackBar.text}</p>
          <div className="mt-8 flex gap-8">
            <button
              type="button"
              onClick={openSettings}
              className="min-h-36 rounded-4 bg-white px-12 text-ink active:bg-line"
            >
              {snackBar.primaryButtonText}
            </button>
            <button type="button" onClick={putOff} className="min-h-36 px-12">
              {snackBar.secondaryButtonText}
            </button>
          </div>
        </div>
      ) : (
        <button type="button" onClick={hide} className="grow text-left font-medium">
          {snackBar.laterText}
        </button>
      )}
    </Bubble>
  )
}

/** Announces the utilities in the same place. */
export function HomeSuggestUtilityC2CTooltip() {
  // Has no timer, unlike the farewell above: it stays until it is closed or the prompt changes.
  // The text is fixed, so the prompt's kind is all it reads.
  const home = useProvided(HomeBloc)
  const kind = useBloc(home, { select: (state) => state.prompt?.kind })
  if (kind !== 'ShowSuggestUtilityC2CTooltipState') return null
  return (
    <Bubble className="bg-white shadow-[0_2px_12px_rgb(15_30_41/24%)] before:bg-white">
      <ZVResourceImage image="icon16_info_solid" width={16} height={16} iconColor="#133096" />
      <p className="grow">Mới! Grelby đã thêm chức năng “Tiện Ích” giúp mua sắm, thanh toán tiện lợi hơn.</p>
      <CloseButton
        onClose={() => home.hidePrompt('ShowSuggestUtilityC2CTooltipState')}
        size={16}
        className="self-start"
      />
    </Bubble>
  )
}

/** A little wider than the search bar's row, with its arrow below the icon at the row's end. */
const Bubble = ({ className, children }: { className: string; children: ReactNode }) => (
  <div
    role="status"
    className={`absolute -inset-x-4 top-full z-10 mt-8 flex items-start gap-12 rounded-8 p-12 before:absolute before:-top-6 before:right-22 before:size-12 before:rotate-45 ${className}`}
  >
    {children}
  </div>
)
