/** An outline around letters. Before Chromium 123, a stroke would cover the letters, whatever their `paint-order`. */
export const letterOutline = (width: number, colour: string) => ({
  textShadow: Array.from({ length: 16 }, (_, step) => {
    const angle = (step * Math.PI) / 8
    return `${(width * Math.cos(angle)).toFixed(1)}px ${(width * Math.sin(angle)).toFixed(1)}px ${colour}`
  }).join(),
})
