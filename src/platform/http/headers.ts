/** Headers by name; an absent or empty one isn't sent. */
export type HeaderValues = Readonly<Record<string, string | undefined>>

/** The headers as a browser can send them. Names count in any letter case; the last value of a name holds. */
export function sendableHeaders(values: HeaderValues): Headers {
  const headers = new Headers()
  for (const [name, value] of Object.entries(values)) {
    headers.delete(name)
    if (!value || reserved.test(name)) continue
    // Carrier names and addresses are Vietnamese, which fetch refuses or sends as Latin-1.
    headers.set(name, /^[\t\x20-\x7e]*$/.test(value) ? value : encodeURIComponent(value))
  }
  return headers
}

// The browser sets these itself.
const reserved = /^(user-agent|host|connection|content-length|accept-encoding|cookie|origin|referer)$/i
