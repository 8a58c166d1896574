import { useClose } from '@/platform/navigation/use-route'
import { DialogButton } from './dialog-button'
import { type CardOptions, showCard } from './show-card'

interface ZorvoDialogProps {
  title?: string | undefined
  content?: string | undefined
  leftButtonText: string
  /** Runs before the card closes. */
  onLeftButton?: (() => void) | undefined
  /** Without it the left button is the only one. */
  rightButtonText?: string
  /** Runs when the card has been closed. */
  onRightButton?: (() => void) | undefined
}

/** A small question or notice of the ticket pages. It completes when it has been closed. */
export async function showZorvoDialog(props: ZorvoDialogProps, options?: CardOptions): Promise<void> {
  await showCard(<ZorvoDialog {...props} />, { label: props.title, ...options })
}

function ZorvoDialog({
  title,
  content,
  leftButtonText,
  onLeftButton,
  rightButtonText,
  onRightButton,
}: ZorvoDialogProps) {
  const close = useClose()
  const isAlone = rightButtonText === undefined
  return (
    <div className="px-16 pt-24 pb-16">
      {title && <h2 className="text-16 font-bold">{title}</h2>}
      {content && <p className="mt-16 whitespace-pre-line text-14 text-body">{content}</p>}
      <div className="mt-16 flex justify-end gap-8">
        <DialogButton
          isQuiet={!isAlone}
          label={leftButtonText}
          onTap={() => {
            onLeftButton?.()
            close()
          }}
          className={isAlone ? 'w-full' : ''}
        />
        {!isAlone && (
          <DialogButton
            label={rightButtonText}
            onTap={() => {
              close()
              onRightButton?.()
            }}
          />
        )}
      </div>
    </div>
  )
}
