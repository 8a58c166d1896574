/** Letters of the Vietnamese alphabet and of no other, as plain ones. */
export const plain = (text: string): string =>
  text.normalize('NFD').replace(/[\u0300-\u0303\u0306\u0309\u031b\u0323]/g, '')

/** A name as the wallet's services take it. */
export const isPersonName = (text: string): boolean => /^[a-zđ\d\s]{3,100}$/i.test(plain(text))

/** An address of somebody's home. */
export const isHomeAddress = (text: string): boolean => /^[a-zđ\d\s\\:\-/,]{1,100}$/i.test(plain(text))
