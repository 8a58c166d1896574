/*
 * Runs `ResourcePack` against a mocked server and the device's real file storage. One group of
 * checks follows a pack that arrives, is reused and is replaced; the other makes a forced update
 * fail in several ways and expects the old pack untouched. Both judge by what `addressOf` then
 * gives out or by the list of stored files.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { zip } from 'sandbox/zip'
import { beforeEach, expect, test } from 'vitest'
import { files } from '@/platform/storage/files'
import { ResourcePack } from './resource-pack'

const url = 'https://pictures.zorvo.example/wheel.zip'
/**
 * Shared by all tests, which works because `check` begins by forgetting the addresses it gave out.
 * The small `maxSize` lets a row below exceed it.
 */
const pack = new ResourcePack({ folder: 'wheel_resources', root: 'wheel', maxSize: 100_000 })

// Stored files outlive a test, and `check` downloads nothing when it finds some.
beforeEach(async () => {
  for (const name of await files.list()) await files.remove(name)
})

// Files of the device are nothing that a service answers.
const fetchFile = fetch.bind(window)
const textOf = async (name: string) => {
  const address = await pack.addressOf(name)
  return address && (await fetchFile(address)).text()
}

test('unpacks the pack’s own folder once, and anew when it has to', async () => {
  // The folder lies below `x/`, which is cut off: `x/wheel_resources/a/b.png` is kept as
  // `wheel/wheel_resources/a/b.png`. The readme lies beside the folder and is skipped.
  const { requests, add } = answerWith(
    http.get(
      url,
      async () =>
        new HttpResponse(await zip({ 'x/wheel_resources/a/b.png': 'bánh xe', 'x/readme.txt': 'x' })),
    ),
  )
  expect(await pack.check(url)).toMatchObject({ ok: true })
  expect(await textOf('a/b.png')).toBe('bánh xe')
  expect(await pack.addressOf('readme.txt')).toBeUndefined()
  expect(await pack.addressOf('../readme.txt')).toBeUndefined()

  expect(await pack.check(url)).toMatchObject({ ok: true })
  // The second check found the files on the device, so there is still one request.
  expect(requests).toHaveLength(1)

  add(http.get(url, async () => new HttpResponse(await zip({ 'wheel_resources/c.png': 'mới' }))))
  expect(await pack.check(url, { isForceUpdate: true })).toMatchObject({ ok: true })
  expect(await textOf('c.png')).toBe('mới')
  // The new pack takes the place of the old one as a whole; a file that it lacks is gone.
  expect(await pack.addressOf('a/b.png')).toBeUndefined()
})

const broken = 'CÓ LỖI XẢY RA TRONG QUÁ TRÌNH TẢI GAME'

// A zip ends with the record that leads to its contents, so losing 30 bytes makes it unreadable.
// In the next two rows `new.png` comes before the bad entry, so a part already written must go
// too. The last one unpacks to 100,001 bytes, one more than allowed.
test.each([
  ['the network', () => HttpResponse.error(), 'MẤT KẾT NỐI INTERNET'],
  ['the server', () => new HttpResponse('Not found', { status: 404 }), broken],
  ['a page in its place', () => new HttpResponse('<html>'), broken],
  [
    'an archive that is cut off',
    async () => new HttpResponse((await zip({ 'wheel_resources/a.png': 'x' })).slice(0, -30)),
    broken,
  ],
  [
    'an archive that climbs out',
    async () =>
      new HttpResponse(await zip({ 'wheel_resources/new.png': 'x', 'wheel_resources/../../a.png': 'x' })),
    broken,
  ],
  [
    'an archive that would fill the phone',
    async () =>
      new HttpResponse(
        await zip({ 'wheel_resources/new.png': 'x', 'wheel_resources/b.png': ' '.repeat(100_000) }),
      ),
    broken,
  ],
])('a forced update that fails by %s keeps the old pack', async (_, response, message) => {
  const { add } = answerWith(
    http.get(url, async () => new HttpResponse(await zip({ 'wheel_resources/old.png': 'cũ' }))),
  )
  // Puts the old pack on the device, which the failing update must then leave alone.
  await pack.check(url)
  add(http.get(url, response))
  expect(await pack.check(url, { isForceUpdate: true })).toEqual({ ok: false, failure: message })
  expect(await textOf('old.png')).toBe('cũ')
  // Nor does anything of the new one stay.
  expect(await files.list()).toEqual(['wheel/wheel_resources/old.png'])
})
