/*
 * Lays a special gift over a darkened full-size backdrop: its texts and picture on a card, the
 * server's buttons below them, and a close button in the corner. The opener passes everything to
 * show as specialPopUp, and nothing is loaded or kept here. A tap on any of the action buttons
 * runs through follow, which either leaves for a link or hands the action's type back to the
 * opener as the result.
 */
import { CloseButton } from '@/common/ui/kit/close-button'
import { HtmlView } from '@/common/ui/media/html-view'
import type { ArgumentsOf, ResultOf } from '@/grocery/base/grocery-pages'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { useClose } from '@/platform/navigation/use-route'
import type { DailyCheckInAction } from './daily-check-in-board-entity'
import { DailyCheckInButton } from './daily-check-in-button'

/** Celebrates the special gift that the buyer has just got. */
export default function DailyCheckInSpecialGiftPopup({
  specialPopUp,
}: ArgumentsOf<'ogDailyCheckInSpecialGiftPopup'>) {
  const close = useClose<ResultOf<'ogDailyCheckInSpecialGiftPopup'>>()
  // Title and description are rendered as HTML below, while value is plain text, so markup in
  // value would show as written.
  const { title, value, description, backgroundImage, giftImage, coinImage, actions } = specialPopUp
  // A deep link wins over an action type: with both set, only the link is followed. With neither
  // set, the tap does nothing and the popup stays.
  const follow = ({ deepLink, actionType }: DailyCheckInAction) => {
    if (deepLink) {
      // Closes without a result before the link opens, so the opener gets no actionType to act on.
      close()
      void goToUrl(deepLink)
    } else if (actionType) close({ actionType })
  }
  // The coin picture is laid over the top of the card after it, and ignores pointer events so that
  // taps reach what lies beneath.
  return (
    <div className="relative flex size-full items-center justify-center">
      <div className="absolute inset-0 isolate bg-linear-to-b from-ink to-body opacity-90">
        <GroceryPicture
          url={backgroundImage}
          fit="fill"
          className="size-full mix-blend-screen"
          placeholder={null}
        />
      </div>
      <div className="relative max-h-full w-[calc(100%-64px)] overflow-y-auto">
        <div className="mx-24 flex min-h-420 flex-col items-center rounded-8 bg-[linear-gradient(#fdf2df_-50%,#fedd9d)] pt-32 pb-20 text-center">
          <HtmlView html={title} />
          <p className="my-4 text-[36px] leading-42 font-bold text-brand">{value}</p>
          <HtmlView html={description} className="text-body" />
          <GroceryPicture url={giftImage} width={200} height={200} fit="cover" className="mt-8" />
          <div className="flex w-full flex-col items-center gap-16">
            {actions.map((action, place) =>
              action.isPrimary ? (
                // biome-ignore lint/suspicious/noArrayIndexKey: buttons are known by their place
                <div key={place} className="w-full px-32">
                  <DailyCheckInButton text={action.label} onTap={() => follow(action)} />
                </div>
              ) : (
                <button
                  // biome-ignore lint/suspicious/noArrayIndexKey: buttons are known by their place
                  key={place}
                  type="button"
                  onClick={() => follow(action)}
                  className="p-12 text-12 font-bold text-body"
                >
                  {action.label}
                </button>
              ),
            )}
          </div>
        </div>
        <div className="pointer-events-none absolute inset-x-0 top-16">
          <GroceryPicture url={coinImage} fit="fill" className="max-h-294 w-full" placeholder={null} />
        </div>
      </div>
      <CloseButton className="absolute top-[calc(72px+env(safe-area-inset-top))] right-20 text-white" />
    </div>
  )
}
