/** Beyond the end and back, ever less, as on a spring: an easing for CSS and Web Animations. */
export const elasticOut = elasticOutBy(0.4)

/** The same with a spring that swings as often as fits: the longer its period, the calmer. */
export function elasticOutBy(period: number): string {
  // Web views before Chromium 113 and iOS 17.2 throw at `linear()`: there it goes beyond the end once.
  if (!globalThis.CSS?.supports('animation-timing-function', 'linear(0, 1)'))
    return 'cubic-bezier(0.175, 0.885, 0.32, 1.275)'
  const placeAt = (time: number) => {
    if (time === 0 || time === 1) return String(time)
    const swing = Math.sin(((time - period / 4) * 2 * Math.PI) / period)
    return (2 ** (-10 * time) * swing + 1).toFixed(4)
  }
  return `linear(${Array.from({ length: 61 }, (_, step) => placeAt(step / 60)).join(', ')})`
}
