/*
 * Answers requests for pictures with local SVG drawings, each fetched by its set and file name and
 * then nested in a new SVG of the size and colours that the query asks for.
 */
import { HttpResponse, http } from 'msw'
import { pictureHost } from '../pictures'

export default [
  http.get(`${pictureHost}/:set/:file`, async ({ params: { set, file }, request }) => {
    const drawing = await fetch(`/sandbox/pictures/${set}/${file}`)
    // A server may answer an unknown path with a page and status 200, so the type is checked too.
    const isDrawing = drawing.headers.get('content-type')?.includes('svg')
    if (!drawing.ok || !isDrawing) {
      console.error(`There is no picture ${set}/${file}`)
      return new HttpResponse(null, { status: 404 })
    }
    const look = Object.fromEntries(new URL(request.url).searchParams)
    return new HttpResponse(framed(await drawing.text(), look), {
      headers: { 'content-type': 'image/svg+xml' },
    })
  }),
]

/** The drawing in the middle of a ground of the asked size. */
function framed(drawing: string, look: Record<string, string>): string {
  const { background = 'none', color = '#3f4b53' } = look
  const width = Number(look.width ?? 160)
  const height = Number(look.height ?? width)
  // A background leaves a margin: 1029 by 343 gives a side of about 247.
  const side = Math.min(width, height) * (look.background ? 0.72 : 1)
  const place = `x="${(width - side) / 2}" y="${(height - side) / 2}" width="${side}" height="${side}"`
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" color="${color}">
    <rect width="100%" height="100%" fill="${background}"/>${drawing.replace('<svg', `<svg ${place}`)}</svg>`
}
