/*
 * Fills a landing page with the reason why its programme can't be shown: a picture, a title, an
 * HTML text and up to two buttons. Each part depends on what the error carries, with a picture of
 * the app's own in place of a missing one. Links in the text and taps on the buttons all end in
 * goToUrl.
 */
import { WideButton } from '@/common/ui/kit/buttons'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { HtmlView } from '@/common/ui/media/html-view'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { Scroller } from '@/common/ui/scroll/scroller'
import { goToUrl } from '../links/go-to-url'
import { GroceryPicture } from '../ui/grocery-picture'
import type { ProgramDetailError, ProgramDetailErrorAction } from './program-detail'

/** Tells in the server's words why there is no programme for this buyer, and where else to go. */
export const EventLandingError = ({ error }: { error: ProgramDetailError }) => {
  const { errorTitle, errorDescription, errorImageUrl, actions } = error
  // The number of actions chooses the buttons. One gives a WideButton, two give a pair side by
  // side in their own colours, and none or more than two give no row, since others must be empty.
  const [first, second, ...others] = actions
  return (
    <Scroller className="flex flex-col items-center gap-16 p-16 text-center">
      {errorImageUrl ? (
        <GroceryPicture url={errorImageUrl} width={200} height={200} placeholder={null} />
      ) : (
        <ZVResourceImage image="img_chi1" width={200} height={200} />
      )}
      {errorTitle && <h2 className="text-16 font-medium">{errorTitle}</h2>}
      <HtmlView html={errorDescription} onLinkTap={(link) => void goToUrl(link)} />
      {first && others.length === 0 && (
        <div className="flex w-full gap-8">
          {second ? (
            [first, second].map((action) => <ErrorButton key={action.label} {...action} />)
          ) : (
            <WideButton label={first.label} onTap={() => follow(first)} />
          )}
        </div>
      )}
    </Scroller>
  )
}

/**
 * One of a pair; flex-1 gives both the same share of the row. The brand colour goes along for a
 * colour that hexToColor can't use.
 */
const ErrorButton = (action: ProgramDetailErrorAction) => (
  <button
    type="button"
    onClick={() => follow(action)}
    className="h-48 flex-1 rounded-4 px-8 font-bold text-white"
    style={{ background: hexToColor(action.color, 'var(--color-brand)') }}
  >
    {action.label}
  </button>
)

/**
 * With || an empty deeplink gives way to the other link, which ?? would not do.
 */
const follow = ({ deeplink, otherDeeplink }: ProgramDetailErrorAction) =>
  void goToUrl(deeplink || otherDeeplink)
