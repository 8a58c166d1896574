import { BigButton, WideButton } from './buttons'

interface Question {
  /** Both ask the same way. */
  style?: 'One' | 'Two'
  title: string
  content: string
  firstButtonLabel: string
  secondButtonLabel: string
  onTapFirstButton: () => void
  onTapSecondButton: () => void
}

interface Notice {
  /** A text and one wide button. */
  style: 'Three'
  content: string
  firstButtonLabel: string
  onTapFirstButton: () => void
}

/** What a confirmation dialog shows. It doesn't close by itself: its actions do that. */
export function ConfirmationDialog(props: Question | Notice) {
  const { content, firstButtonLabel, onTapFirstButton } = props
  return (
    <div className="flex w-[calc(100vw-80px)] max-w-320 flex-col overflow-y-auto rounded-8 bg-white px-16 pb-16">
      {props.style !== 'Three' && <h2 className="mt-24 text-16 font-medium">{props.title}</h2>}
      <p className="mt-16 whitespace-pre-line text-body">{content}</p>
      {props.style === 'Three' ? (
        <WideButton label={firstButtonLabel} onTap={onTapFirstButton} className="mt-24 shrink-0" />
      ) : (
        <div className="mt-16 flex flex-wrap justify-end gap-12">
          <BigButton style="Secondary" label={firstButtonLabel} onTap={onTapFirstButton} />
          <BigButton label={props.secondButtonLabel} onTap={props.onTapSecondButton} />
        </div>
      )}
    </div>
  )
}
