/** A picture of the sandbox's own: drawn as an SVG, with emojis on it. */
export interface Drawing {
  width: number
  height: number
  /** What an SVG holds. */
  ground: string
  emojis?: readonly Emoji[]
}

/** By their middle. */
interface Emoji {
  name: string
  x: number
  y: number
  size: number
  /** Clockwise, in degrees. */
  turned?: number
}

/** Twice as large, for fine screens; not the grounds, which hold no detail. */
export async function paint({ width, height, ground, emojis = [] }: Drawing): Promise<Blob> {
  // Height alone decides: 375 by 812 gets a canvas of 750 by 1624, while a drawing taller than 900
  // keeps its own size.
  const scale = height > 900 ? 1 : 2
  const canvas = new OffscreenCanvas(width * scale, height * scale)
  const context = canvas.getContext('2d')
  if (!context) throw new Error('No canvas')
  // From here on, positions are in the drawing's own units, so nothing below multiplies by `scale`
  // to place itself.
  context.scale(scale, scale)
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width * scale}" height="${height * scale}" viewBox="0 0 ${width} ${height}">${ground}</svg>`
  context.drawImage(await load(`data:image/svg+xml,${encodeURIComponent(svg)}`), 0, 0, width, height)
  for (const { name, x, y, size, turned = 0 } of emojis) {
    // An emoji moves the origin to its own middle and turns there. Without the restore at the end,
    // the next one would be placed and turned relative to this one.
    context.save()
    context.translate(x, y)
    context.rotate((turned * Math.PI) / 180)
    const picture = await load(`/sandbox/pictures/emoji/${name}.svg`)
    context.drawImage(picture, -size / 2, -size / 2, size, size)
    context.restore()
  }
  return canvas.convertToBlob()
}

async function load(address: string): Promise<HTMLImageElement> {
  const picture = new Image()
  picture.src = address
  // Waits until the picture can be drawn, and rejects when it can't be loaded, so one wrong emoji
  // name makes the whole of `paint` fail.
  await picture.decode()
  return picture
}

export const gradient = (from: string, to: string, id = 'g') =>
  `<linearGradient id="${id}" x2="0" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`

interface Lettering {
  x: number
  y: number
  size: number
  color?: string
  outline?: string
}

/**
 * The outline is painted first and the fill covers its inner half: at size 50 the stroke is 10
 * wide, and 5 of it show around the letters.
 */
export const letters = (text: string, { x, y, size, color = '#fff', outline = 'none' }: Lettering) =>
  `<text x="${x}" y="${y}" text-anchor="middle" font-family="Roboto, Arial, sans-serif" font-weight="900" font-size="${size}" fill="${color}" stroke="${outline}" stroke-width="${size / 5}" stroke-linejoin="round" paint-order="stroke">${text}</text>`
