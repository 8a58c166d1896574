/** Beyond the end and back, ever less, as on a spring: an easing for CSS and Web Animations. */
export const elasticOut = `linear(${Array.from({ length: 61 }, (_, step) => placeAt(step / 60)).join(', ')})`

function placeAt(time: number): string {
  if (time === 0 || time === 1) return String(time)
  return (2 ** (-10 * time) * Math.sin(((time - 0.1) * 2 * Math.PI) / 0.4) + 1).toFixed(4)
}
