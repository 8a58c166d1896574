import { blankShare } from './blank-share.js'

/**
 * Opens an address as on a slow phone, scrolls it, then opens and closes 50 pages above it.
 *
 * @param {import('playwright').Page} page
 * @param {import('playwright').CDPSession} session
 * @param {string} address
 * @returns {Promise<Record<string, number>>}
 */
export async function measure(page, session, address) {
  await session.send('Emulation.setCPUThrottlingRate', { rate: 6 })
  await page.addInitScript(observe)
  await page.goto(address)
  await page.waitForFunction(
    () => window.seen.drawn > 0 && performance.now() - window.seen.lastWork > 2000,
    undefined,
    { timeout: 180_000 },
  )
  const { drawn, longTasks } = await page.evaluate(() => window.seen)
  const script = await page.evaluate(scriptUntil, drawn)

  const blank = await blankShare(page, session, () =>
    // The gesture of a finger doesn't move a page without a screen.
    session.send('Input.synthesizeScrollGesture', {
      x: 180,
      y: 400,
      yDistance: -20_000,
      speed: 6000,
      gestureSourceType: 'mouse',
    }),
  )
  const longTasksInAll = await page.evaluate(() => window.seen.longTasks)

  await session.send('Emulation.setCPUThrottlingRate', { rate: 1 })
  await page.evaluate(async () => {
    for (let count = 0; count < 50; count++) await window.openAndClose()
  })
  await session.send('HeapProfiler.collectGarbage')
  const { usedSize } = await session.send('Runtime.getHeapUsage')

  return {
    'First screen drawn, ms': drawn,
    'JavaScript until then, KB': script / 1000,
    'Long tasks while opening, ms': longTasks,
    'Blank frames while scrolling, %': blank * 100,
    'Long tasks while scrolling, ms': longTasksInAll - longTasks,
    'Heap after 50 pages, MB': usedSize / 1e6,
  }
}

/** Runs in the page, before anything of its own. */
function observe() {
  const seen = { drawn: 0, longTasks: 0, lastWork: 0 }
  window.seen = seen
  new PerformanceObserver((list) => {
    for (const { entryType, startTime, duration } of list.getEntries()) {
      if (entryType === 'longtask') seen.longTasks += duration
      else seen.drawn = startTime
      seen.lastWork = startTime + duration
    }
  }).observe({ entryTypes: ['longtask', 'largest-contentful-paint'] })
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
