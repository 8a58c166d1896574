/*
 * Puts a station's notice in a dialog and resolves with the button that the buyer tapped. The
 * caller decides what the answer means; nothing is saved or opened here.
 */
import { BigButton } from '@/common/ui/kit/buttons'
import { HtmlView } from '@/common/ui/media/html-view'
import { showOGDialog } from '@/grocery/base/dialogs/show-og-dialog'
import type { PopupInfo } from '@/grocery/base/station/home-station'
import { trackInactiveStationPopupButton } from '@/grocery/base/tracking/shopping-events'
import { useClose } from '@/platform/navigation/use-route'

/**
 * Callers compare these strings, so a renamed one has to change there too.
 */
type Answer = 'on_tap_change_station' | 'on_tap_still_shopping'

/** Tells the catch of a station that the buyer is about to take. */
export const showStationNotice = (notice: PopupInfo) =>
  showOGDialog<Answer>(<StationDialog {...notice} />, { isDismissible: false, label: notice.title })

/**
 * Each part is drawn just where its text is filled. The secondary button is the one that goes on
 * with the station, while the main one turns away from it.
 */
function StationDialog({ title, subTitle, text, btnText, secondaryBtnText }: PopupInfo) {
  const close = useClose<Answer>()
  return (
    <div className="flex flex-col gap-16 p-16">
      {title && <h2 className="mt-8 text-16 font-medium">{title}</h2>}
      {subTitle && <HtmlView html={subTitle} className="text-body" />}
      {text && <HtmlView html={text} className="text-body" />}
      <div className="flex justify-end gap-12">
        {secondaryBtnText && (
          <BigButton
            style="Secondary"
            label={secondaryBtnText}
            onTap={() => close('on_tap_still_shopping')}
          />
        )}
        {btnText && (
          <BigButton
            label={btnText}
            className="min-w-0 grow"
            onTap={() => {
              // Tracked for the main button alone; going on with the station records nothing here.
              trackInactiveStationPopupButton()
              close('on_tap_change_station')
            }}
          />
        )}
      </div>
    </div>
  )
}
