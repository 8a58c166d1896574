/** Beyond the end and back, ever less, as on a spring: an easing for CSS and Web Animations. */
export const elasticOut = elasticOutBy(0.4)

/** The same with a spring that swings as often as fits: the longer its period, the calmer. */
export function elasticOutBy(period: number): string {
  const placeAt = (time: number) => {
    if (time === 0 || time === 1) return String(time)
    const swing = Math.sin(((time - period / 4) * 2 * Math.PI) / period)
    return (2 ** (-10 * time) * swing + 1).toFixed(4)
  }
  return `linear(${Array.from({ length: 61 }, (_, step) => placeAt(step / 60)).join(', ')})`
}
