import { HttpResponse, http } from 'msw'
import { pictureHost } from '../../pictures'

interface Scene {
  width: number
  height: number
  /** The colours of the ground from left to right, or from top to bottom. */
  ground: readonly string[]
  isUpright?: boolean
  title?: string
  line?: string
  /** Of the title, in parts of the height. */
  size?: number
  color?: string
  /** Draws the texts smaller and nearer to the upper left corner. */
  scale?: number
  /** Drawings by name, with their middle and side in parts of the height. */
  drawings?: readonly (readonly [name: string, x: number, y: number, side: number])[]
}

/** The address of a banner or background for sample answers. */
export const scene = (content: Scene): string =>
  `${pictureHost}/home/scenes/scene.svg?${new URLSearchParams({ content: JSON.stringify(content) })}`

export default [
  http.get(`${pictureHost}/home/scenes/scene.svg`, async ({ request }) => {
    const content: Scene = JSON.parse(new URL(request.url).searchParams.get('content') ?? '{}')
    return new HttpResponse(await draw(content), { headers: { 'content-type': 'image/svg+xml' } })
  }),
]

async function draw(content: Scene) {
  const {
    width,
    height,
    ground,
    isUpright,
    title,
    line,
    size = 0.18,
    scale = 1,
    color = '#fff',
    drawings = [],
  } = content
  const stops = ground.map(
    (stop, index) => `<stop offset="${index / (ground.length - 1)}" stop-color="${stop}"/>`,
  )
  const text = (words: string, y: number, part: number, weight: number) =>
    `<text x="${height * 0.16}" y="${height * y}" font-size="${height * part}" font-weight="${weight}">${words}</text>`
  const images = drawings.map(async ([name, x, y, side]) => {
    // As pictures of their own: their names for colours would clash in one drawing.
    const drawing = await (await fetch(`/sandbox/pictures/emoji/${name}.svg`)).text()
    const length = side * height
    const place = `x="${x * height - length / 2}" y="${y * height - length / 2}" width="${length}" height="${length}"`
    return `<image ${place} href="data:image/svg+xml,${encodeURIComponent(drawing)}"/>`
  })
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">
    <linearGradient id="ground" ${isUpright ? 'x2="0" y2="1"' : ''}>${stops.join('')}</linearGradient>
    <rect width="100%" height="100%" fill="url(#ground)"/>
    <g transform="scale(${scale})" fill="${color}" font-family="Roboto, system-ui, sans-serif">
      ${title ? text(title, 0.46, size, 700) : ''}${line ? text(line, 0.7, size * 0.6, 500) : ''}
    </g>${(await Promise.all(images)).join('')}</svg>`
}
