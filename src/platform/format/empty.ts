declare const kind: unique symbol
// Marks narrow one way only: a text that isn't blank needn't be an absent one.
type Filled = string & { readonly [kind]: 'filled' }
type Blank = string & { readonly [kind]: 'blank' }

/** Whether a text is absent or nothing but white space. */
export function isEmpty(text?: string | null): text is Blank | null | undefined {
  return !isNotEmpty(text)
}

export function isNotEmpty(text?: string | null): text is Filled {
  return !!text && text.trim() !== ''
}

export function isListEmpty(list?: readonly unknown[] | null): list is readonly [] | null | undefined {
  return !isListNotEmpty(list)
}

export function isListNotEmpty<T>(list?: readonly T[] | null): list is readonly [T, ...T[]] {
  return !!list && list.length > 0
}
