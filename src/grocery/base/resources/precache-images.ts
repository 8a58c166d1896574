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
