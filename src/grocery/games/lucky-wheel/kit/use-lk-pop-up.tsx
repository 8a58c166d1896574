/*
 * Gives a page a function that shows the game's popup and settles once it is closed. useLKPopUp
 * binds it to the page's navigator and route, LKPopUp draws the content in the frame colours of
 * lwConfigs, and disconnected makes the content for failures. The title's key runs through all of
 * them: it chooses the title's picture, its alt text and the label of the dialog.
 */
import type { ReactNode } from 'react'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { HtmlView } from '@/common/ui/media/html-view'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { genderTitle } from '@/grocery/base/core/grocery-shared'
import { openHome } from '@/grocery/base/core/use-way-home'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { ResourceImage } from '@/grocery/base/resources/resource-image'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { showDialog } from '@/platform/navigation/show-dialog'
import { useBackHandler, useClose, useNavigator, useRoute } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'
import { lwConfigs } from '../lw-configs'
import { LKButton } from './lk-button'

interface LKPopUpProps {
  /**
   * The key becomes part of a file name: 'wrong' leads to img_wheel_title_wrong.png. A new key
   * therefore needs a picture of that name as well as its text.
   */
  title: keyof typeof titles
  /** HTML. */
  message: string
  /**
   * If it is absent or empty, the picture img_chi_error is drawn instead.
   */
  imageUrl?: string
  /** In place of the one that leads home. */
  button?: ReactNode
  /**
   * Shown unless this is false. The dialog isn't dismissible, so without the close button it falls
   * to the button below the frame to lead out.
   */
  isShowCloseButton?: boolean
}

/**
 * The game's popup. It completes when it has been closed, and doesn't open while another route lies above the page that
 * asks: popups never stand on each other.
 */
export function useLKPopUp() {
  // Both hooks run while the page renders, so the returned function can be called later from a
  // handler. The route is that of the page, not of the popup.
  const navigator = useNavigator()
  const route = useRoute()
  return async (content: LKPopUpProps): Promise<void> => {
    // The promise then resolves at once without a popup. A caller that awaits it can't tell this
    // from a popup that was shown and closed.
    if (!navigator.isTop(route)) return
    await showDialog(<LKPopUp {...content} />, {
      navigator,
      dismissible: false,
      barrier: 'rgb(0 0 0 / 54%)',
      label: titles[content.title],
    })
  }
}

/** What the buyer reads when anything fails. */
export const disconnected = (): LKPopUpProps => ({
  title: 'disconnected',
  message: `<b>Có chút lỗi nhỏ</b><br>Mời ${genderTitle()} trở lại sau.`,
})

/** The titles are pictures, named by these keys. */
const titles = {
  disconnected: 'Mất kết nối',
  notification: 'Thông báo',
  out_of_turns: 'Hết lượt quay',
  wrong: 'Chưa trúng thưởng',
}

/**
 * The frame begins at 50 and the title's picture at 24, so the title starts 26 above the frame's
 * upper edge. The picture takes no pointer events, and taps go through it to what lies beneath.
 */
function LKPopUp({ title, message, imageUrl, button, isShowCloseButton = true }: LKPopUpProps) {
  const { frame } = useBloc(lwConfigs)
  const close = useClose()
  // The handler answers true and closes nothing itself, so the ways out are the close button and
  // whatever the lower button does.
  useBackHandler(() => true)
  return (
    <section className="relative flex w-[calc(100vw-32px)] flex-col items-center pt-50 pb-16">
      <div
        className="flex min-h-280 w-full flex-col rounded-[38px] border-6 px-16 pt-32 pb-24"
        style={{
          background: hexToColor(frame.backgroundColor),
          borderColor: hexToColor(frame.borderColor),
        }}
      >
        <div className="flex h-148 justify-center">
          {imageUrl ? (
            <GroceryPicture url={imageUrl} placeholder={null} className="h-148 w-full" />
          ) : (
            <ZVResourceImage image="img_chi_error" className="h-148 w-full" />
          )}
        </div>
        <HtmlView
          html={message}
          onLinkTap={(link) => void goToUrl(link)}
          className="mt-16 text-center text-14 leading-20 text-body [&_b]:text-16 [&_b]:leading-24 [&_b]:text-ink"
        />
      </div>
      <div className="pointer-events-none absolute inset-x-0 top-24 flex justify-center">
        <ResourceImage name={`img_wheel_title_${title}.png`} alt={titles[title]} width={242} />
      </div>
      <div className="mt-32 w-full text-center">
        {button || <LKButton label="VỀ TRANG CHỦ" onTap={openHome} />}
      </div>
      {isShowCloseButton && (
        <button
          type="button"
          aria-label="Đóng"
          onClick={() => close()}
          className="absolute top-0 right-0 after:absolute after:-inset-10"
        >
          <ResourceImage name="icon_wheel_close_game.png" width={24} height={24} />
        </button>
      )}
    </section>
  )
}
