/**
 * The campaign parameters in the host's tracking cookie: behind its first point stand pairs like "utmcsr=google",
 * parted by "|".
 */
export function orderSourceOf(cookie: string): Record<string, string> {
  const pairs = cookie
    .slice(cookie.indexOf('.') + 1 || cookie.length)
    .split('|')
    .map((pair) => pair.split('='))
  const known = pairs.flatMap(([key = '', value, ...more]) => {
    const name = names.get(key)
    return name && value !== undefined && more.length === 0 ? [[name, value]] : []
  })
  return Object.fromEntries(known)
}

const names = new Map([
  ['utmcsr', 'utm_source'],
  ['gclid', 'gclid'],
  ['fbclid', 'fbclid'],
  ['utmccn', 'utm_campaign'],
  ['utmcmd', 'utm_medium'],
  ['utmctr', 'utm_term'],
  ['utmcct', 'utm_content'],
])
