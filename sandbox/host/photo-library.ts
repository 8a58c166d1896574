/*
 * Answers photo calls with pictures drawn on demand. An album id yields photo numbers, and `draw`
 * turns a number into a JPEG when it is asked for, so no picture is stored.
 */
import type { HostAnswers } from '@/platform/host/contract'

/**
 * The albums overlap: `camera` gives 21 to 32, which `all` holds too, with the same ids and so the
 * same pictures.
 */
const albums = {
  all: { name: 'Tất cả ảnh', first: 0, length: 60 },
  camera: { name: 'Camera', first: 20, length: 12 },
}

/** A photo is a colour with its number on it. */
function draw(id: string, size: number): string {
  const canvas = document.createElement('canvas')
  Object.assign(canvas, { width: size, height: size * 0.75 })
  const pen = canvas.getContext('2d')
  if (pen) {
    // Hues wrap at 360: photo 10 gets 470, the same as 110.
    pen.fillStyle = `hsl(${Number(id) * 47} 55% 60%)`
    pen.fillRect(0, 0, size, size)
    pen.fillStyle = 'white'
    pen.font = `bold ${size / 4}px sans-serif`
    pen.textAlign = 'center'
    pen.fillText(id, size / 2, size / 2)
  }
  // Cuts the data URL's prefix up to its first comma, which leaves the bare base64.
  return canvas.toDataURL('image/jpeg', 0.8).replace(/^.*?,/, '')
}

export default {
  '/photo-library': {
    albums: Object.entries(albums).map(([id, { name }]) => ({ id, name })),
    photos: ([{ album }]) => {
      const { first, length } = albums[album === 'camera' ? album : 'all']
      return Array.from({ length }, (_, place) => String(first + place + 1))
    },
    photo: ([{ id, size }]) => draw(id, size),
  },
} satisfies HostAnswers
