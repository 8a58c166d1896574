import { useState } from 'react'
import { CheckBox } from '@/common/ui/input/check-box'
import { useClose } from '@/platform/navigation/use-route'
import { BasicHtml } from '../media/basic-html'
import { DialogButton } from './dialog-button'
import { showCard } from './show-card'

/** Closes the card, whatever has been opened above it meanwhile. */
type Close = () => void

interface BilvoDialogTitleContentProps {
  title?: string | undefined
  content?: string | undefined
  isHtml?: boolean
  /** Classes of size, weight and colour. */
  titleClassName?: string
  /** The look of a plain text; an HTML text has its own. */
  contentClassName?: string
  /** The look of the links. */
  highlightClassName?: string
  onLinkTap?: ((address: string) => void) | undefined
  /** Offers not to show the notice again, and hears of every change of mind. */
  onAskAgainChanged?: ((isChecked: boolean) => void) | undefined
  primaryButtonText?: string | undefined
  secondaryButtonText?: string | undefined
  /** The card stays until its buttons' actions close it. A button without an action closes it. */
  onPrimaryButton?: ((close: Close) => void) | undefined
  onSecondaryButton?: ((close: Close) => void) | undefined
}

/** A notice with one or two buttons. It completes when it has been closed. */
export async function showBilvoDialogTitleContent(props: BilvoDialogTitleContentProps): Promise<void> {
  await showCard(<BilvoDialogTitleContent {...props} />, {
    label: props.title,
    barrierDismissible: props.primaryButtonText === undefined && props.secondaryButtonText === undefined,
  })
}

function BilvoDialogTitleContent({
  title,
  content,
  isHtml = false,
  titleClassName = 'text-16 font-bold text-ink',
  contentClassName = 'text-14 text-body',
  highlightClassName = 'text-22 font-semibold text-utility-muted',
  onLinkTap,
  onAskAgainChanged,
  ...buttons
}: BilvoDialogTitleContentProps) {
  return (
    <div className="px-16 pb-16">
      {title && <h2 className={`mt-24 ${titleClassName}`}>{title}</h2>}
      {content &&
        (isHtml ? (
          <BasicHtml
            data={content}
            className="mt-16 overflow-clip text-14 text-utility-ink"
            linkClassName={highlightClassName}
            onLinkTap={onLinkTap}
          />
        ) : (
          <p className={`mt-16 whitespace-pre-line ${contentClassName}`}>{content}</p>
        ))}
      {onAskAgainChanged && <OptionAskAgain onChanged={onAskAgainChanged} className={contentClassName} />}
      <Buttons {...buttons} />
    </div>
  )
}

interface OptionAskAgainProps {
  onChanged: (isChecked: boolean) => void
  className: string
}

function OptionAskAgain({ onChanged, className }: OptionAskAgainProps) {
  const [isChecked, setIsChecked] = useState(false)
  return (
    <CheckBox
      isChecked={isChecked}
      onChange={(value) => {
        setIsChecked(value)
        onChanged(value)
      }}
      className={`mt-16 items-center gap-8 ${className}`}
    >
      Không hiển thị lại trên thiết bị này
    </CheckBox>
  )
}

type ButtonsProps = Pick<
  BilvoDialogTitleContentProps,
  'primaryButtonText' | 'secondaryButtonText' | 'onPrimaryButton' | 'onSecondaryButton'
>

function Buttons({
  primaryButtonText,
  secondaryButtonText,
  onPrimaryButton,
  onSecondaryButton,
}: ButtonsProps) {
  const close = useClose()
  const run = (action: ((close: Close) => void) | undefined) => () =>
    action ? action(() => close()) : close()
  if (primaryButtonText !== undefined && secondaryButtonText !== undefined) {
    return (
      <div className="mt-16 flex justify-end gap-8">
        <DialogButton isQuiet label={secondaryButtonText} onTap={run(onSecondaryButton)} className="w-120" />
        <DialogButton label={primaryButtonText} onTap={run(onPrimaryButton)} className="w-120" />
      </div>
    )
  }
  const label = primaryButtonText ?? secondaryButtonText
  if (label === undefined) return
  return (
    <DialogButton label={label} onTap={run(onPrimaryButton ?? onSecondaryButton)} className="mt-16 w-full" />
  )
}
