/*
 * Draws an image, a message and an optional row of buttons in a column, the buttons built from the
 * same descriptions that dialogs use.
 */
import { ScaledToFit } from '../dialog/scaled-to-fit'
import type { BilvoDialogButtonBuilder } from '../dialog/show-bilvo-dialog'
import { RoundedButton } from '../kit/rounded-button'
import { ImageEx } from '../media/image-ex'

interface BodyErrorProps {
  image: string
  /**
   * Without it the paragraph still keeps the height of one line, so the buttons don't move up.
   */
  message?: string | undefined
  /**
   * Each text also serves as the React key, so no two may be alike. An empty list draws no row.
   */
  buttons?: readonly BilvoDialogButtonBuilder[]
}

/** Takes the place of a page's content that couldn't be found or loaded. */
export const BodyError = ({ image, message, buttons = [] }: BodyErrorProps) => (
  <div className="flex flex-col items-center py-16">
    <ImageEx url={image} width={96} height={96} />
    <p className="min-h-[1lh] text-center text-16 text-[#9b9b9b]">{message}</p>
    {buttons.length > 0 && (
      <div className="mt-45 flex w-full">
        <ScaledToFit>
          <span className="flex gap-16">
            {buttons.map(({ buttonText, onClick, colors }) => (
              <RoundedButton
                key={buttonText}
                actionText={buttonText}
                onTapActionButton={onClick}
                {...(colors && { colors })}
                className="h-48 rounded-24 px-30 text-16"
              />
            ))}
          </span>
        </ScaledToFit>
      </div>
    )}
  </div>
)
