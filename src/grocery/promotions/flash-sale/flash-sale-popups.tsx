/*
 * Holds the contents of two dialogs: the end of a time slot, and a server message above the sale.
 * The notice's buttons can carry a countdown, and a tap and the end of the count both run through
 * `follow`, which acts only while the dialog is open.
 */
import { useState } from 'react'
import { useCountdown } from '@/common/ui/countdown/use-countdown'
import { BigButton, WideButton } from '@/common/ui/kit/buttons'
import { CloseButton } from '@/common/ui/kit/close-button'
import { HtmlView } from '@/common/ui/media/html-view'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { useClose, useNavigator, useRoute } from '@/platform/navigation/use-route'
import type { FlashSaleAction, FlashSaleErrorInfoEntity, FlashSalePopUp } from './flash-sale'

/** Tells that a time slot is over. */
export function FlashSaleEndPopup({ popUp }: { popUp: FlashSalePopUp }) {
  // The page waits for this dialog, so closing it is what lets an expired sale reload.
  const close = useClose()
  const { image, title, description, buttonText } = popUp
  return (
    <div className="relative flex flex-col px-16 pb-16">
      {image ? (
        <GroceryPicture url={image} alt="" fit="fill" placeholder={null} className="h-200 w-full" />
      ) : (
        <ZVResourceImage image="img_chi_dai_notify" className="h-200 w-full" />
      )}
      <h2 className="mt-16 text-16 font-medium">{title}</h2>
      <p className="mt-8 mb-24">{description}</p>
      <BigButton label={buttonText} onTap={() => close()} />
      <CloseButton className="absolute top-12 left-12 text-muted" />
    </div>
  )
}

/** What the server has to say above the sale. */
export function FlashSaleNotice({ errorInfo }: { errorInfo: FlashSaleErrorInfoEntity }) {
  const close = useClose()
  const route = useRoute()
  const navigator = useNavigator()
  const { image, title, description } = errorInfo
  // The design knows one button, or two beside each other.
  const actions = errorInfo.actions.length <= 2 ? errorInfo.actions.filter(({ label }) => label !== '') : []
  // Shared by taps and countdowns. An action without a deep link only closes the dialog.
  const follow = ({ deepLink }: FlashSaleAction) => {
    // One that presses itself may have been tapped just before.
    if (!navigator.isOpen(route)) return
    // Closes first, so that the dialog is gone before the link opens another page.
    close()
    if (deepLink) void goToUrl(deepLink)
  }
  // No actions are left if none were sent, if there were more than two, or if their labels are
  // empty. The close button is then the way out, since the page opens this dialog as not
  // dismissible.
  return (
    <div className="relative p-16">
      <GroceryPicture url={image} alt="" fit="fill" placeholder={null} className="h-200 w-full" />
      <h2 className="my-16 text-16 font-bold">{title}</h2>
      <HtmlView html={description} onLinkTap={(link) => void goToUrl(link)} />
      {actions.length === 0 ? (
        <CloseButton className="absolute top-12 left-12 text-muted" />
      ) : (
        <div className="mt-24 flex gap-8">
          {actions.map((action) => (
            <ActionButton
              key={action.label}
              action={action}
              isPrimary={action.isPrimary || actions.length === 1}
              onPressed={() => follow(action)}
            />
          ))}
        </div>
      )}
    </div>
  )
}

interface ActionButtonProps {
  action: FlashSaleAction
  /**
   * Decided by the notice, which also makes a lone action primary.
   */
  isPrimary: boolean
  onPressed: () => void
}

/**
 * A time of 0 gives a plain button. The countdown has a component of its own, so its hooks run
 * only for actions that need them.
 */
const ActionButton = ({ action, ...props }: ActionButtonProps) =>
  action.remainingTime > 0 ? (
    <SelfPressingButton action={action} {...props} />
  ) : (
    <PlainButton label={action.label} {...props} />
  )

/** Counts the seconds down, and presses itself after the last one. */
function SelfPressingButton({ action, isPrimary, onPressed }: ActionButtonProps) {
  // Fixed at the first render, as later ones would otherwise push the end away. A `remainingTime`
  // of 5 ends 5000 milliseconds from now.
  const [end] = useState(() => Date.now() + action.remainingTime * 1000)
  // Milliseconds become seconds: 4000 left gives 4 and a label ending in '(4s)'. At 0 the bare
  // label remains.
  const left = useCountdown(end, onPressed) / 1000
  const label = left > 0 ? `${action.label} (${left}s)` : action.label
  return <PlainButton {...{ label, isPrimary, onPressed }} />
}

/**
 * Draws both kinds, so a counting button differs only in its label.
 */
const PlainButton = ({
  label,
  isPrimary,
  onPressed,
}: Omit<ActionButtonProps, 'action'> & { label: string }) => (
  <WideButton label={label} style={isPrimary ? 'Primary' : 'Secondary'} onTap={onPressed} />
)
