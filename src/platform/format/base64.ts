/** Bytes in Base64; a text counts as UTF-8. */
export function toBase64(content: string | Uint8Array): string {
  const bytes = typeof content === 'string' ? new TextEncoder().encode(content) : content
  let characters = ''
  for (const byte of bytes) characters += String.fromCharCode(byte)
  return btoa(characters)
}

/** Throws when the text isn't Base64. */
export function fromBase64(text: string): Uint8Array<ArrayBuffer> {
  return Uint8Array.from(atob(text), (character) => character.charCodeAt(0))
}

/** The text whose UTF-8 is given; `atob` alone garbles Vietnamese. */
export const textFromBase64 = (text: string): string => new TextDecoder().decode(fromBase64(text))
