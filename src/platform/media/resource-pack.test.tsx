/*
 * Sends zipped archives from a mocked server through `ResourcePack` and looks at what the device
 * then holds. The tests share one `pack` and one address, so each sets its own answers and starts
 * with no files. Answers added later take the place of earlier ones, which is how a server's pack
 * changes or breaks.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { zip } from 'sandbox/zip'
import { beforeEach, expect, test } from 'vitest'
import { files } from '../storage/files'
import { preferences } from '../storage/preferences'
import { ResourcePack } from './resource-pack'

const url = 'https://pictures.zorvo.example/wheel.zip'
const pack = new ResourcePack({ folder: 'wheel_resources', root: 'wheel', maxSize: 100_000 })

// Emptying the device is enough to make the next plain `check` download: it lists the files there,
// whatever `pack` opened in an earlier test.
beforeEach(async () => {
  for (const name of await files.list()) await files.remove(name)
})

// Files of the device are nothing that a service answers.
const fetchFile = fetch.bind(window)
const textOf = async (name: string) => {
  const address = pack.addressOf(name)
  return address && (await fetchFile(address)).text()
}

test('unpacks the pack’s own folder once, and anew when it has to', async () => {
  const { requests, add } = answerWith(
    http.get(
      url,
      async () =>
        new HttpResponse(await zip({ 'x/wheel_resources/a/b.png': 'bánh xe', 'x/readme.txt': 'x' })),
    ),
  )
  expect(await pack.check(url)).toMatchObject({ ok: true })
  // `x/wheel_resources/a/b.png` is kept as `wheel/wheel_resources/a/b.png`, and asked for by what
  // follows the pack's folder.
  expect(await textOf('a/b.png')).toBe('bánh xe')
  expect(pack.addressOf('readme.txt')).toBeUndefined()
  expect(pack.addressOf('../readme.txt')).toBeUndefined()

  expect(await pack.check(url)).toMatchObject({ ok: true })
  expect(requests).toHaveLength(1)

  add(http.get(url, async () => new HttpResponse(await zip({ 'wheel_resources/c.png': 'mới' }))))
  expect(await pack.check(url, { isForceUpdate: true })).toMatchObject({ ok: true })
  expect(await textOf('c.png')).toBe('mới')
  // The new pack replaces the old one whole; files that it lacks don't linger.
  expect(pack.addressOf('a/b.png')).toBeUndefined()
})

/**
 * Read for any failure but a lost connection or a timeout.
 */
const broken = 'CÓ LỖI XẢY RA TRONG QUÁ TRÌNH TẢI GAME'

// The page arrives with status 200, so it fails only as an archive. Cutting 30 bytes takes away
// the zip's closing record, which has at least 22. The last archive holds 100,001 bytes, one more
// than `maxSize`.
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
  await pack.check(url)
  add(http.get(url, response))
  expect(await pack.check(url, { isForceUpdate: true })).toEqual({ ok: false, failure: message })
  // The old address still loads, as addresses are revoked only after a new pack has been opened.
  expect(await textOf('old.png')).toBe('cũ')
  // Nor does anything of the new one stay.
  expect(await files.list()).toEqual(['wheel/wheel_resources/old.png'])
})

test('skips files that climb out of the pack', async () => {
  const contents = { 'wheel_resources/../../a.png': 'x', 'wheel_resources/b.png': 'đúng' }
  answerWith(http.get(url, async () => new HttpResponse(await zip(contents))))
  expect(await pack.check(url)).toMatchObject({ ok: true })
  expect(await files.list()).toEqual(['wheel/wheel_resources/b.png'])
})

test('a version is fetched once, by however many ask for it, and remembered when it is there', async () => {
  const versioned = new ResourcePack({ folder: 'game', root: 'game', versionKey: 'test_version' })
  // Preferences aren't emptied with the files.
  preferences.remove('test_version')
  const archive = await zip({ 'game/a.png': 'x'.repeat(1000) })
  const headers = { 'content-length': String(archive.size) }
  const { requests, add } = answerWith(http.get(url, () => HttpResponse.error()))
  expect(await versioned.check(url, { version: 2 })).toMatchObject({ ok: false })
  // A failed download leaves the version unwritten, so the next check tries again.
  expect(versioned.isNew(2)).toBe(true)

  add(http.get(url, () => new HttpResponse(archive, { headers })))
  const shares: number[] = []
  const onProgress = (share: number) => shares.push(share)
  // The second check waits for the first and then finds version 2 there, but it listens from the
  // start and so hears the first one's progress.
  await Promise.all([
    versioned.check(url, { version: 2 }),
    // Who comes back to a page that is still loading sees how far it is.
    versioned.check(url, { version: 2, onProgress }),
  ])
  // The failed one, and one for both checks.
  expect(requests).toHaveLength(2)
  expect(shares.at(-1)).toBe(1)
  expect(versioned.isNew(2)).toBe(false)
  // Versions are compared for being the same, not the higher: 1 would be new as well.
  expect(versioned.isNew(2.5)).toBe(true)
})
