interface Look {
  /** A CSS colour for the ground; see-through without it. */
  background?: string
  width?: number
  height?: number
}

/**
 * The address of a picture for sample answers. Write the name out as a plain text somewhere in the sandbox: a built
 * sandbox holds only the pictures whose names it finds there.
 */
export function emoji(name: string, look?: Look): string {
  return pictureAddress('emoji', name, { ...look })
}

/** A plain icon in one colour. */
export function icon(name: string, look?: Look & { color?: string }): string {
  return pictureAddress('icon', name, { ...look })
}

// Without a service worker, nothing can answer for another host: the development server has the pictures, too.
export const pictureHost =
  globalThis.isSecureContext === false
    ? `${location.origin}/sandbox/picture-host`
    : 'https://pictures.zorvo.example'

function pictureAddress(set: string, name: string, look: Record<string, unknown>): string {
  const query = new URLSearchParams(Object.entries(look).map(([key, value]) => [key, String(value)]))
  return `${pictureHost}/${set}/${name}.svg${Object.keys(look).length > 0 ? `?${query}` : ''}`
}
