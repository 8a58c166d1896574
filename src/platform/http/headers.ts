/** The headers that a browser can send: absent ones left out, texts beyond Latin-1 percent-encoded. */
export function sendableHeaders(
  headers: Readonly<Record<string, string | undefined>>,
): Record<string, string> {
  const result: Record<string, string> = {}
  for (const [name, value] of Object.entries(headers)) {
    if (value === undefined || value === '' || reserved.test(name)) continue
    // Carrier names and addresses are Vietnamese, which fetch refuses.
    result[name] = /^[\t\x20-\x7e\xa0-\xff]*$/.test(value) ? value : encodeURIComponent(value)
  }
  return result
}

// The browser sets these itself.
const reserved = /^(user-agent|host|connection|content-length|accept-encoding|cookie|origin|referer)$/i
