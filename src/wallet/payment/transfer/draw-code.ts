import { encode } from 'uqr'

/** Makes the code for a text: a picture as a data address. */
export function drawCode(text: string): string {
  const { data: rows, size } = encode(text, { ecc: 'M', border: 2 })
  const dot = Math.ceil(750 / size)
  const canvas = document.createElement('canvas')
  canvas.width = size * dot
  canvas.height = size * dot
  const pen = canvas.getContext('2d')
  if (!pen) return ''
  pen.fillStyle = 'white'
  pen.fillRect(0, 0, canvas.width, canvas.height)
  pen.fillStyle = 'black'
  for (const [y, row] of rows.entries())
    for (const [x, isDark] of row.entries()) if (isDark) pen.fillRect(x * dot, y * dot, dot, dot)
  return canvas.toDataURL('image/png')
}
