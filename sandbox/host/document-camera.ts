import type { HostAnswers } from '@/platform/host/contract'

/** A page or a card, with its number on it. */
function draw(text: string, color: string, [width, height]: readonly [number, number]): string {
  const canvas = document.createElement('canvas')
  Object.assign(canvas, { width, height })
  const pen = canvas.getContext('2d')
  if (pen) {
    pen.fillStyle = color
    pen.fillRect(0, 0, width, height)
    pen.fillStyle = 'white'
    pen.fillRect(width * 0.06, height * 0.06, width * 0.88, height * 0.88)
    pen.fillStyle = color
    pen.font = `bold ${Math.round(width / 8)}px sans-serif`
    pen.textAlign = 'center'
    pen.fillText(text, width / 2, height / 2)
  }
  return canvas.toDataURL('image/jpeg', 0.8).replace(/^.*?,/, '')
}

const page = [600, 840] as const
const card = [840, 530] as const

/** A licence has three pages. Of the card of who stands for a firm, one side is taken; people take both and themselves. */
export default {
  '/document-camera': {
    take: ([{ type, image_file_name }]) => {
      const name = image_file_name ?? 'identity'
      if (type === 1)
        return ['Trang 1', 'Trang 2', 'Trang 3'].map((text, index) => ({
          name: `${name}_${index}.jpg`,
          data: draw(text, '#b3402e', page),
        }))
      const sides = image_file_name ? ['CCCD'] : ['Mặt trước', 'Mặt sau', 'Chân dung']
      return sides.map((text, index) => ({ name: `${name}_${index}.jpg`, data: draw(text, '#2e7ab3', card) }))
    },
  },
} satisfies HostAnswers
