import { within } from './within.js'

/** @typedef {{ name: string, args: { snapshot: string } }} TraceEvent */

/**
 * Which share of the frames shown during a movement had a blank part: no line of content over a fifth of the
 * screen's height. Looks at what was really shown, so that late drawing and late mounting both count.
 *
 * @param {import('playwright').Page} studio A page of another browser, which isn't slowed down.
 * @param {import('playwright').CDPSession} session
 * @param {() => Promise<unknown>} move
 */
export async function blankShare(studio, session, move) {
  /** @type {string[]} */
  const frames = []
  session.on('Tracing.dataCollected', ({ value }) => {
    for (const { name, args } of /** @type {TraceEvent[]} */ (/** @type {unknown} */ (value))) {
      if (name === 'Screenshot') frames.push(args.snapshot)
    }
  })
  await session.send('Tracing.start', {
    transferMode: 'ReportEvents',
    traceConfig: { includedCategories: ['disabled-by-default-devtools.screenshot'] },
  })
  await within(40, 'The movement', move())
  const complete = new Promise((resolve) => session.once('Tracing.tracingComplete', resolve))
  await within(30, 'The recording', Promise.all([session.send('Tracing.end'), complete]))
  return (await within(30, 'Looking at the frames', studio.evaluate(countBlank, frames))) / frames.length
}

/**
 * Runs in a page, which can decode pictures.
 *
 * @param {string[]} frames
 */
async function countBlank(frames) {
  let count = 0
  for (const frame of frames) {
    const bytes = Uint8Array.from(atob(frame), (character) => character.charCodeAt(0))
    const picture = await createImageBitmap(new Blob([bytes]))
    const { width, height } = picture
    const context = new OffscreenCanvas(width, height).getContext('2d')
    if (!context) throw new Error('There is no canvas')
    context.drawImage(picture, 0, 0)
    const { data } = context.getImageData(0, 0, width, height)
    let run = 0
    let longest = 0
    for (let line = 0; line < height; line++) {
      const start = line * width * 4
      // Compression leaves small differences in a plain area.
      const isPlain = data
        .subarray(start, start + width * 4)
        .every((value, index) => Math.abs(value - (data[start + (index % 4)] ?? 0)) < 12)
      run = isPlain ? run + 1 : 0
      longest = Math.max(longest, run)
    }
    if (longest > height / 5) count++
  }
  return count
}
