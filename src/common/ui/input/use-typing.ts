import { type ChangeEvent, type CompositionEvent, useState } from 'react'

interface Typing {
  value: string
  onChange?: ((text: string) => void) | undefined
  /** Takes out of a text what may not be in it. */
  format?: ((text: string) => string) | undefined
}

export type Field = HTMLInputElement | HTMLTextAreaElement

/**
 * What makes an `<input>` or `<textarea>` hold the given text, formatted as it is typed.
 *
 * Vietnamese input methods compose a word from several keys: until it is done, the field shows what they put there,
 * whatever its owner makes of it. The cursor keeps its place among the characters that stay.
 */
export function useTyping({ value, onChange, format = (text) => text }: Typing) {
  const [composed, setComposed] = useState<string>()
  // Emptied meanwhile, for instance because a message was sent.
  const isEmptied = value === '' && composed !== undefined && format(composed) !== ''

  const take = (field: Field, isComposing: boolean) => {
    const text = field.value
    const formatted = format(text)
    setComposed(isComposing ? text : undefined)
    if (formatted !== value) onChange?.(formatted)
    // Fields for e-mail addresses and numbers tell of no cursor, and let none be set.
    if (isComposing || formatted === text || field.selectionEnd === null) return
    const place = format(text.slice(0, field.selectionEnd)).length
    // React writes the formatted text when this event is over, and puts the cursor at its end.
    queueMicrotask(() => field.ownerDocument.activeElement === field && field.setSelectionRange(place, place))
  }

  return {
    value: isEmptied ? value : (composed ?? value),
    onChange: ({ currentTarget }: ChangeEvent<Field>) => take(currentTarget, composed !== undefined),
    onCompositionStart: ({ currentTarget }: CompositionEvent<Field>) => setComposed(currentTarget.value),
    onCompositionEnd: ({ currentTarget }: CompositionEvent<Field>) => take(currentTarget, false),
  }
}
