import type { ReactNode } from 'react'
import { ImageEx } from '@/common/ui/media/image-ex'
import { useClose } from '@/platform/navigation/use-route'
import { DialogButton } from './dialog-button'
import { type CardOptions, showCard } from './show-card'

export interface BilvoDialogBuilder extends Omit<CardOptions, 'label'> {
  /** `FullImage` begins with `image`, from edge to edge; else the pictures stand above the title. */
  type?: 'FullContent' | 'FullImage'
  topImage?: string | undefined
  image?: string | undefined
  imageHeight?: number
  title?: string | undefined
  /** A text, or a `BasicHtml`. */
  content?: ReactNode
  leftButtonBuilder?: BilvoDialogButtonBuilder | undefined
  rightButtonBuilder?: BilvoDialogButtonBuilder | undefined
  /** Takes the place of the other two. */
  singleButtonBuilder?: BilvoDialogButtonBuilder | undefined
}

export type TappedButton = 'single' | 'left' | 'right'

export interface BilvoDialogButtonBuilder {
  buttonText: string
  /** Runs when the card has been closed. */
  onClick?: (() => void) | undefined
  /** Classes of ground and letters, where the button doesn't stand on a card. */
  colors?: string
}

/**
 * The usual popup of the digital goods. It answers which button was tapped, and nothing when it was dismissed.
 */
export function showBilvoDialog(builder: BilvoDialogBuilder): Promise<TappedButton | undefined> {
  const { overlay, navigator, barrierDismissible, title } = builder
  const hasButton = builder.singleButtonBuilder ?? builder.leftButtonBuilder ?? builder.rightButtonBuilder
  return showCard<TappedButton>(<BilvoDialog {...builder} />, {
    ...(overlay !== undefined && { overlay }),
    ...(navigator && { navigator }),
    // A card without a button needs another way out.
    barrierDismissible: barrierDismissible || !hasButton,
    label: title,
  })
}

function BilvoDialog({
  type = 'FullContent',
  topImage,
  image,
  imageHeight = 58,
  title,
  content,
  ...buttons
}: BilvoDialogBuilder) {
  const texts = (
    <>
      {title && <h2 className="mb-16 whitespace-pre-line text-16 font-bold">{title}</h2>}
      {content && <div className="mb-16 whitespace-pre-line text-14 text-body">{content}</div>}
      <Buttons {...buttons} />
    </>
  )
  if (type === 'FullImage') {
    return (
      <div className="pb-16">
        {image && <ImageEx url={image} fit="cover" height={imageHeight} className="mb-14 w-full" />}
        <div className="px-16">{texts}</div>
      </div>
    )
  }
  const picture = { fit: 'cover', height: imageHeight, className: 'mx-auto max-w-full' } as const
  return (
    <div className={`px-16 pb-16 ${topImage ? 'pt-32' : 'pt-24'}`}>
      {topImage && <ImageEx url={topImage} {...picture} />}
      {image && <ImageEx url={image} {...picture} />}
      {topImage && <div className="h-32" />}
      {texts}
    </div>
  )
}

type ButtonsProps = Pick<
  BilvoDialogBuilder,
  'leftButtonBuilder' | 'rightButtonBuilder' | 'singleButtonBuilder'
>

function Buttons({ leftButtonBuilder, rightButtonBuilder, singleButtonBuilder }: ButtonsProps) {
  const close = useClose<TappedButton>()
  const closeWith =
    (answer: TappedButton, { onClick }: BilvoDialogButtonBuilder) =>
    () => {
      close(answer)
      onClick?.()
    }
  if (singleButtonBuilder) {
    return (
      <DialogButton
        label={singleButtonBuilder.buttonText}
        onTap={closeWith('single', singleButtonBuilder)}
        className="w-full"
      />
    )
  }
  return (
    <div className="flex justify-end gap-8">
      {leftButtonBuilder && (
        <DialogButton
          isQuiet
          label={leftButtonBuilder.buttonText}
          onTap={closeWith('left', leftButtonBuilder)}
          className="w-120"
        />
      )}
      {rightButtonBuilder && (
        <DialogButton
          label={rightButtonBuilder.buttonText}
          onTap={closeWith('right', rightButtonBuilder)}
          className="w-120"
        />
      )}
    </div>
  )
}
