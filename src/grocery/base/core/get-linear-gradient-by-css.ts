/**
 * The gradient in a server's CSS, written anew from its angle and colours: nothing else of the text reaches the page.
 * Transparent when it holds none.
 */
export function getLinearGradientByCss(css: string): string {
  const [, angle, list = ''] = /linear-gradient\((\d+(?:\.\d+)?)deg,\s*(.+)\)/.exec(css) ?? []
  const stops = [...list.matchAll(/#([\da-f]{6})(?:\s*(\d+(?:\.\d+)?)%)?/gi)]
  const [first] = stops
  if (angle === undefined || !first) return 'transparent'
  // Places count only when every colour has one.
  const hasPlaces = stops.every(([, , place]) => place !== undefined)
  const written = stops.map(([, color, place]) => `#${color}${hasPlaces ? ` ${place}%` : ''}`)
  return `linear-gradient(${angle}deg, ${(written.length > 1 ? written : [`#${first[1]}`, `#${first[1]}`]).join(', ')})`
}
