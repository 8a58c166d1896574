import { blankShare } from './blank-share.js'
import { within } from './within.js'

/** How many times slower than this machine the phone is. */
const slowness = 9

/** @typedef {import('playwright').Page} Page */
/** @typedef {import('playwright').CDPSession} Session */

/**
 * Opens an address as on a slow phone, and looks at its first ten seconds: many pages never rest, as banners turn and
 * clocks tick.
 *
 * @param {Page} page
 * @param {Session} session
 * @param {string} address
 * @returns {Promise<Record<string, number>>}
 */
export async function measureOpening(page, session, address) {
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowness })
  await page.addInitScript(observe)
  await page.goto(address)
  await within(60, 'Drawing', until(session, 'window.seen.largest > 0 && performance.now() > 10_000'))
  const { first, largest, blocked } = await seen(session)
  return {
    'First paint, ms': first,
    'Largest paint, ms': largest,
    'Thread blocked, ms': blocked,
    'JavaScript until first paint, KB': (await evaluate(session, `(${scriptUntil})(${first})`)) / 1000,
  }
}

/**
 * Opens an address without slowing anything down, and adds up the processor's time that the page's thread takes in its
 * first eight seconds. However busy the machine is, this stays the same.
 *
 * @param {Page} page
 * @param {Session} session
 * @param {string} address
 * @returns {Promise<Record<string, number>>}
 */
export async function measureWork(page, session, address) {
  await session.send('Performance.enable', { timeDomain: 'threadTicks' })
  await page.goto(address)
  await until(session, 'performance.now() > 8000')
  const { metrics } = await session.send('Performance.getMetrics')
  const seconds = metrics.find(({ name }) => name === 'TaskDuration')?.value ?? 0
  return { 'Work, ms': seconds * 1000 }
}

/**
 * Taps something on the page that stands, and waits for what it opens.
 *
 * @param {Session} session
 * @param {{ first?: string, tap: string, shows: string }} way The selectors of both, and of what is tapped before.
 * @returns {Promise<Record<string, number>>}
 */
export async function measureTap(session, { first, tap, shows }) {
  if (first) {
    await evaluate(session, `document.querySelector(${JSON.stringify(first)}).click()`)
    await new Promise((resolve) => setTimeout(resolve, 3000))
  }
  const before = await seen(session)
  const place = await evaluate(session, `(${placeOf})(${JSON.stringify(tap)})`)
  const start = await evaluate(session, `(${awaitView})(${JSON.stringify(shows)})`)
  await session.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [place] })
  await session.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
  await within(30, `Tapping ${tap} until ${shows} has come`, until(session, 'window.seen.shown > 0'))
  await new Promise((resolve) => setTimeout(resolve, 3000))
  const after = await seen(session)
  return {
    'Largest paint, ms': after.shown - start,
    'Thread blocked, ms': after.blocked - before.blocked,
  }
}

/**
 * Flings through a long page.
 *
 * @param {Page} studio Looks at the frames.
 * @param {Session} session
 * @returns {Promise<Record<string, number>>}
 */
export async function measureFling(studio, session) {
  const before = await seen(session)
  const blank = await blankShare(studio, session, () =>
    // The gesture of a finger doesn't move a page without a screen.
    session.send('Input.synthesizeScrollGesture', {
      x: 180,
      y: 400,
      yDistance: -20_000,
      speed: 6000,
      gestureSourceType: 'mouse',
    }),
  )
  return {
    'Blank frames in a fling, %': blank * 100,
    'Blocked in a fling, ms': (await seen(session)).blocked - before.blocked,
  }
}

/**
 * Opens and closes 50 pages above a scene, to see what they leave behind.
 *
 * @param {Page} page
 * @param {Session} session
 * @returns {Promise<Record<string, number>>}
 */
export async function measureHeap(page, session) {
  await session.send('Emulation.setCPUThrottlingRate', { rate: 1 })
  await page.evaluate(async () => {
    for (let count = 0; count < 50; count++) await window.openAndClose()
  })
  await session.send('HeapProfiler.collectGarbage')
  const { usedSize } = await session.send('Runtime.getHeapUsage')
  return { 'Heap after 50 pages, MB': usedSize / 1e6 }
}

/**
 * Looks seldom, and without Playwright's own script in the page: both would be measured, too.
 *
 * @param {Session} session
 * @param {string} condition
 */
async function until(session, condition) {
  while (!(await evaluate(session, condition))) await new Promise((resolve) => setTimeout(resolve, 400))
}

/** @param {Session} session @returns {Promise<Window['seen']>} */
const seen = (session) => evaluate(session, 'window.seen')

/**
 * @param {Session} session
 * @param {string} expression
 */
async function evaluate(session, expression) {
  const answer = session.send('Runtime.evaluate', { expression, returnByValue: true })
  const { result, exceptionDetails } = await within(
    30,
    `Asking the page for ${expression.slice(0, 60)}`,
    answer,
  )
  if (exceptionDetails) throw new Error(exceptionDetails.exception?.description ?? exceptionDetails.text)
  return result.value
}

/** Runs in the page, before anything of its own. */
function observe() {
  const seen = { first: 0, largest: 0, blocked: 0, shown: 0 }
  window.seen = seen
  new PerformanceObserver((list) => {
    for (const entry of list.getEntries()) {
      const { entryType, name, startTime, duration } = entry
      if (entryType === 'longtask') seen.blocked += duration
      else if (name === 'first-contentful-paint') seen.first = startTime
      // A popup comes above the first screen.
      else if (entry instanceof LargestContentfulPaint && !entry.element?.closest('[role=dialog]'))
        seen.largest = startTime
    }
  }).observe({ entryTypes: ['longtask', 'largest-contentful-paint', 'paint'] })
}

/**
 * Runs in the page.
 *
 * @param {string} selector
 */
function placeOf(selector) {
  const element = document.querySelector(selector)
  if (!element) throw new Error(`There is nothing to tap: ${selector}`)
  const { left, top, width, height } = element.getBoundingClientRect()
  return { x: left + width / 2, y: top + height / 2 }
}

/**
 * Runs in the page: notes when something has been drawn, and answers the present time.
 *
 * @param {string} selector
 */
function awaitView(selector) {
  const observer = new MutationObserver(() => {
    if (!document.querySelector(selector)) return
    observer.disconnect()
    requestAnimationFrame(() =>
      setTimeout(() => {
        window.seen.shown = performance.now()
      }),
    )
  })
  observer.observe(document.body, { childList: true, subtree: true })
  return performance.now()
}

/**
 * Runs in the page: compressed bytes of the scripts that had come by then.
 *
 * @param {number} time
 */
function scriptUntil(time) {
  return performance
    .getEntriesByType('resource')
    .filter((entry) => entry instanceof PerformanceResourceTiming)
    .filter(({ name, responseEnd }) => name.endsWith('.js') && responseEnd <= time)
    .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0)
}
