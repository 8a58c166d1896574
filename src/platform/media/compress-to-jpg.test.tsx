import { expect, test } from 'vitest'
import { compressToJpg } from './compress-to-jpg'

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
  const small = await compressToJpg(original, original.size - 1)
  expect(small?.type).toBe('image/jpeg')
  const picture = await createImageBitmap(small ?? new Blob())
  expect([picture.width, picture.height]).toEqual(size)
})

test('keeps a small file, lowers the quality as far as it must, and refuses what is no picture', async () => {
  const original = await photo(400, 400)
  expect(await compressToJpg(original, original.size + 1)).toBe(original)
  const [good, poor] = [await compressToJpg(original, original.size), await compressToJpg(original, 100)]
  expect(poor?.size).toBeLessThan(good?.size ?? 0)
  expect(await compressToJpg(new Blob(['text']), 1)).toBeUndefined()
})
