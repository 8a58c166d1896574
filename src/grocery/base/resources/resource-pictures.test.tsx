/*
 * Runs checkResource and getImage against real archives that a mocked service answers with, and
 * reads the pictures back from the device's files. One test follows a pack from its first download
 * to a forced update, the other makes forced updates fail at different stages and expects the old
 * pack to survive.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { zip } from 'sandbox/zip'
import { beforeEach, expect, test } from 'vitest'
import { files } from '@/platform/storage/files'
import { checkResource, getImage } from './resource-pictures'

const url = 'https://pictures.zorvo.example/wheel.zip'

// Files outlast a test, and a pack left behind would let checkResource return without a download.
beforeEach(async () => {
  for (const name of await files.list('og-resources')) await files.remove(name)
})

// Files of the device are nothing that a service answers.
const fetchFile = fetch.bind(window)
/**
 * Undefined when the pack doesn't hold the name, otherwise what the file behind the address says.
 */
const textOf = async (name: string) => {
  const address = await getImage(name)
  return address && (await fetchFile(address)).text()
}

// What precedes wheel_resources in an entry's name is cut off, so "x/wheel_resources/a/b.png" is
// found as "a/b.png", while "x/readme.txt" lies outside and is left out.
test('unpacks the pack’s own folder once, and anew when it has to', async () => {
  const { requests, add } = answerWith(
    http.get(
      url,
      async () =>
        new HttpResponse(await zip({ 'x/wheel_resources/a/b.png': 'bánh xe', 'x/readme.txt': 'x' })),
    ),
  )
  expect(await checkResource(url)).toMatchObject({ ok: true })
  expect(await textOf('a/b.png')).toBe('bánh xe')
  expect(await getImage('readme.txt')).toBeUndefined()
  expect(await getImage('../readme.txt')).toBeUndefined()

  // The folder holds a file and nothing is forced, so the count of requests stays at one.
  expect(await checkResource(url)).toMatchObject({ ok: true })
  expect(requests).toHaveLength(1)

  // A forced update replaces the pack instead of adding to it: "a/b.png" is gone once "c.png" is
  // there.
  add(http.get(url, async () => new HttpResponse(await zip({ 'wheel_resources/c.png': 'mới' }))))
  expect(await checkResource(url, { isForceUpdate: true })).toMatchObject({ ok: true })
  expect(await textOf('c.png')).toBe('mới')
  expect(await getImage('a/b.png')).toBeUndefined()
})

const broken = 'CÓ LỖI XẢY RA TRONG QUÁ TRÌNH TẢI GAME'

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
])('a forced update that fails by %s keeps the old pack', async (_, response, message) => {
  const { add } = answerWith(
    http.get(url, async () => new HttpResponse(await zip({ 'wheel_resources/old.png': 'cũ' }))),
  )
  await checkResource(url)
  add(http.get(url, response))
  expect(await checkResource(url, { isForceUpdate: true })).toEqual({ ok: false, failure: message })
  // checkResource has dropped the known addresses by now, so this reads the old file itself.
  expect(await textOf('old.png')).toBe('cũ')
  expect(await getImage('new.png')).toBeUndefined()
})
