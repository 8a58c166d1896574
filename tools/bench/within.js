/**
 * Waits for a step of the measurement; where it has hung, says which one. A page that is stuck answers nothing, and the
 * browser's own protocol waits for it for ever.
 *
 * @template T
 * @param {number} seconds
 * @param {string} step
 * @param {Promise<T>} work
 */
export async function within(seconds, step, work) {
  /** @type {NodeJS.Timeout | undefined} */
  let timer
  const late = new Promise((_, reject) => {
    timer = setTimeout(() => reject(new Error(`${step}: no end after ${seconds} s`)), seconds * 1000)
  })
  try {
    return await /** @type {Promise<T>} */ (Promise.race([work, late]))
  } finally {
    clearTimeout(timer)
  }
}
