/*
 * Shows the outcome of a top-up request: a picture, a title, a message and up to two buttons from
 * the server's answer, with the hotline held below the scrolling part. Each button's `value` is
 * looked up in `ways`, which turns it into a navigation step. Whether a shown button has such an
 * entry also decides if the page draws its own back button and what the back handler returns.
 */
import { MediumWideButton } from '@/common/ui/kit/buttons'
import { HtmlView } from '@/common/ui/media/html-view'
import type { Topup } from '@/grocery/base/grelby-wallet/topup'
import { openPageAlone, popUntil, replacePage } from '@/grocery/base/grocery-pages'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { PageBackButton } from '@/grocery/base/ui/page-bar'
import { launchUrl } from '@/platform/device/launch-url'
import { rootNavigator } from '@/platform/navigation/navigator'
import { useBackHandler } from '@/platform/navigation/use-route'
import { pop } from '@/platform/navigation/wing-pages'

/** What became of the request for money to be collected. The buyer goes on with one of the server's buttons. */
export function TopupResultPage({ topup: { image, title, message, hotline, actions } }: { topup: Topup }) {
  // Buttons without a label go before the cut, so an empty one doesn't use up one of the two
  // places.
  const buttons = actions.filter(({ label }) => label !== '').slice(0, 2)
  const hasWayOn = buttons.some(({ value }) => value in ways)
  useBackHandler(() => hasWayOn)
  return (
    <main className="flex size-full flex-col bg-white pt-[env(safe-area-inset-top)] text-center">
      {!hasWayOn && <PageBackButton className="size-48 shrink-0 text-muted" />}
      <div className="min-h-0 grow overflow-y-auto overscroll-contain">
        <GroceryPicture url={image} alt="" height={210} placeholder={null} className="w-full" />
        <h1 className="p-16 text-16 font-medium">{title}</h1>
        <HtmlView html={message} className="px-16 leading-20 text-body" />
        {buttons.length > 0 && (
          <div className="flex gap-8 p-16">
            {buttons.map(({ label, value, position }) => {
              // A lone button is primary whatever its position. Of two, the odd position is: 1 % 2
              // is 1, so position 1 is primary and position 2 secondary.
              const isPrimary = buttons.length === 1 || position % 2 === 1
              return (
                <MediumWideButton
                  key={label}
                  label={label}
                  style={isPrimary ? 'Primary' : 'Secondary'}
                  onTap={() => ways[value]?.()}
                  className="flex-1"
                />
              )
            })}
          </div>
        )}
      </div>
      <HtmlView
        html={hotline}
        onLinkTap={(link) => void launchUrl(link)}
        className="shrink-0 p-16 pb-[calc(env(safe-area-inset-bottom)+16px)] leading-20"
      />
    </main>
  )
}

/** Where the server's buttons lead. */
const ways: Readonly<Record<string, () => void>> = {
  'back-to-home-grelby-wallet': goToWallet,
  'back-to-top-up-grelby-wallet': () => void pop(),
  'back-to-home': () => void openPageAlone('ogHomeV2'),
}

function goToWallet(): void {
  // Must be read before anything is popped, because both steps below depend on the stack as it was
  // when the button was tapped.
  const isBelow = rootNavigator.state.some(({ name }) => name === 'ogGrelbyWallet')
  popUntil(isBelow ? 'ogGrelbyWallet' : 'TopupPage')
  // From the checkout, the wallet takes the place of the request.
  if (!isBelow) void replacePage('ogGrelbyWallet')
}
