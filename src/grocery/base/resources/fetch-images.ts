/**
 * Completes when pictures have come, or can't be had. They are decoded as they are drawn: `precacheImages` waits for the
 * page's next frame, and while a page is being built, that one takes long.
 */
export const fetchImages = (urls: readonly string[]) =>
  Promise.all(
    urls.map(
      (src) => new Promise((done) => Object.assign(new Image(), { onload: done, onerror: done, src })),
    ),
  )
