/*
 * Draws pictures on canvases, sends them through compressToJpg and rewriteAsJpg, and decodes the
 * results to measure their pixels, so it needs a real browser with workers. Where a limit must lie
 * right at a file's size, it is counted from the original that was just drawn, since browsers may
 * pack the same picture differently.
 */
import { expect, test } from 'vitest'
import { compressToJpg, rewriteAsJpg } from './compress-to-jpg'

async function photo(width: number, height: number): Promise<Blob> {
  const canvas = new OffscreenCanvas(width, height)
  const context = canvas.getContext('2d')
  for (let line = 0; line < height; line += 2) context?.fillRect((line * 37) % width, line, width / 3, 1)
  return canvas.convertToBlob()
}

test.each([
  [300, 2400, 270, 2160],
  [4000, 300, 3840, 288],
  [300, 200, 300, 200],
])('a photo of %i × %i pixels that is too large gets %i × %i', async (width, height, ...size) => {
  const original = await photo(width, height)
  // A photo is passed through only when it is smaller than the limit, so one byte less than its
  // size forces a rewrite.
  const small = await compressToJpg(original, original.size - 1)
  expect(small?.type).toBe('image/jpeg')
  const picture = await createImageBitmap(small ?? new Blob())
  expect([picture.width, picture.height]).toEqual(size)
})

test.each([
  [4000, 3000, 1920, 1440],
  [1500, 4000, 1500, 4000],
])('of a photo of %i × %i pixels, %i × %i are enough to look at', async (width, height, ...size) => {
  const original = await photo(width, height)
  const [fine, plain] = await Promise.all(
    [0.9, 0.5].map((quality) => rewriteAsJpg(original, 5_000_000, { quality, enough: [1920, 1080] })),
  )
  const picture = await createImageBitmap(plain ?? new Blob())
  // Shrinking ends as soon as one side reaches its bound: 4000 × 3000 times 0.48 gives 1920 ×
  // 1440, though 1440 is above 1080. A width of 1500 is below 1920 already, so that photo keeps
  // its pixels.
  expect([picture.width, picture.height]).toEqual(size)
  expect(plain?.size).toBeLessThan(fine?.size ?? 0)
})

test('keeps a small file, lowers the quality as far as it must, and refuses what is no picture', async () => {
  const original = await photo(400, 400)
  expect(await compressToJpg(original, original.size + 1)).toBe(original)
  // A limit equal to the file's size already leads to a rewrite, as the comparison is strict.
  const [good, poor] = [await compressToJpg(original, original.size), await compressToJpg(original, 100)]
  expect(poor?.size).toBeLessThan(good?.size ?? 0)
  expect(await compressToJpg(new Blob(['text']), 1)).toBeUndefined()
})

test('a small screenshot that is written anew can still be read', async () => {
  const canvas = new OffscreenCanvas(400, 400)
  const context = canvas.getContext('2d')
  if (!context) throw new Error('Nothing to draw on')
  context.fillStyle = 'white'
  // A new canvas is transparent, which a JPEG can't store, so the ground is painted first.
  context.fillRect(0, 0, 400, 400)
  context.fillStyle = 'black'
  for (let line = 10; line < 400; line += 12)
    context.fillText('Mã đơn hàng 1024000001, 459.000đ', line % 50, line)
  const original = await canvas.convertToBlob()
  const rewritten = await rewriteAsJpg(original, 1_000_000)
  expect(rewritten?.type).toBe('image/jpeg')
  // In no more room than before, its letters would be lost.
  expect(rewritten?.size).toBeGreaterThan(2 * original.size)
})
