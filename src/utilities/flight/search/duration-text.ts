/** "45p", "2g5p", "1n 1g0p" */
export function durationText(minutes = 0): string {
  if (minutes < 60) return `${minutes}p`
  // 1500 minutes are one day with 60 left, so they give "1n 1g0p".
  const [days, hours] = [Math.floor(minutes / 1440), Math.floor((minutes % 1440) / 60)]
  return `${days > 0 ? `${days}n ` : ''}${hours}g${minutes % 60}p`
}
