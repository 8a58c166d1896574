/**
 * Answers with photographs where the sandbox has drawings: services send pictures that are decoded beside the page's
 * thread, drawings are parsed on it. Each is made once, by a page of its own.
 *
 * @param {import('playwright').Page} studio
 * @param {(request: Request) => Promise<Response | undefined>} answer
 */
export async function withPhotographs(studio, answer) {
  /** @type {Map<string, Promise<Buffer<ArrayBuffer>>>} */
  const taken = new Map()

  /** @param {Request} request */
  return async (request) => {
    const { url, method } = request
    const known = taken.get(url)
    const response = known ? undefined : await answer(request)
    if (!known && (method !== 'GET' || !response?.headers.get('content-type')?.includes('svg')))
      return response
    const photograph =
      known ??
      response?.text().then(async (drawing) => {
        return Buffer.from(await studio.evaluate(photographed, drawing), 'base64')
      })
    if (photograph) taken.set(url, photograph)
    return new Response(await photograph, { headers: { 'content-type': 'image/webp' } })
  }
}

/**
 * Runs in the studio.
 *
 * @param {string} drawing
 */
async function photographed(drawing) {
  const picture = new Image()
  picture.src = `data:image/svg+xml,${encodeURIComponent(drawing)}`
  await picture.decode()
  const canvas = document.createElement('canvas')
  canvas.width = picture.naturalWidth
  canvas.height = picture.naturalHeight
  canvas.getContext('2d')?.drawImage(picture, 0, 0)
  return canvas.toDataURL('image/webp', 0.8).replace(/^.*,/, '')
}
