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

/** A photo that came as text; nothing for an empty one, or for what is no Base64. */
export function jpegFromBase64(text: string): Blob | undefined {
  try {
    const photo = new Blob([fromBase64(text)], { type: 'image/jpeg' })
    return photo.size > 0 ? photo : undefined
  } catch {
    return undefined
  }
}
