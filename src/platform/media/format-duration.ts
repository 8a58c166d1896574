/** "01:05", with the hours where there are any: "01:02:05". */
export function formatDuration(milliseconds: number): string {
  const seconds = Math.trunc(milliseconds / 1000)
  // 3 725 000 milliseconds give [1, 2, 5], shown as "01:02:05"; 65 000 give [0, 1, 5], and the
  // zero hour is dropped.
  const parts = [Math.trunc(seconds / 3600), Math.trunc(seconds / 60) % 60, seconds % 60]
  const shown = parts[0] === 0 ? parts.slice(1) : parts
  return shown.map((part) => String(part).padStart(2, '0')).join(':')
}
