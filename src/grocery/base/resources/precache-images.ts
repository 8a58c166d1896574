/** Loads pictures before they are shown; true when all of them are there. */
export async function precacheImages(urls: readonly string[]): Promise<boolean> {
  const loads = urls.map((url) => {
    const picture = new Image()
    picture.src = url
    return picture.decode()
  })
  const results = await Promise.allSettled(loads)
  return results.every(({ status }) => status === 'fulfilled')
}

/**
 * Completes when pictures have come, or can't be had. They are decoded as they are drawn, where `precacheImages` waits
 * for the page's next frame: while a page is being built, that one takes long.
 */
export async function fetchImages(urls: readonly string[]): Promise<void> {
  const loads = urls.map(
    (url) =>
      new Promise((resolve) => {
        const picture = new Image()
        picture.onload = resolve
        picture.onerror = resolve
        picture.src = url
      }),
  )
  await Promise.all(loads)
}
