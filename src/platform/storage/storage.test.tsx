/*
 * Runs `preferences` and `files` against the browser's own storage. The preference tests store
 * values, then read them back by kind, after a change from another frame and while storing fails.
 * The file tests write small blobs, move them about and compare names and contents with what is
 * expected.
 */
import { expect, test, vi } from 'vitest'
import { files } from './files'
import { preferences } from './preferences'

test('preferences keep values of every kind, and give nothing for another kind than asked for', () => {
  // `JSON.stringify` throws on a bigint, and as a plain number this one, above 2 ** 53, would lose
  // digits.
  const values = { text: '5', number: 5, flag: true, list: ['a'], record: { id: 12345678901234567890n } }
  for (const [key, value] of Object.entries(values)) preferences.set(key, value)
  expect([preferences.text('text'), preferences.text('number', 'none')]).toEqual(['5', 'none'])
  expect([preferences.number('number'), preferences.number('text', -1)]).toEqual([5, -1])
  expect([preferences.flag('flag'), preferences.flag('text')]).toEqual([true, false])
  expect([preferences.texts('list'), preferences.texts('record')]).toEqual([['a'], []])
  expect(preferences.json('record')).toEqual(values.record)

  preferences.remove('text')
  expect([preferences.has('text'), preferences.has('number')]).toEqual([false, true])
  // A key without the `zorvo:` prefix is not the module's own, so `clear` has to leave it.
  localStorage.setItem('of-another', '1')
  preferences.clear()
  expect(Object.keys(localStorage)).toEqual(['of-another'])
})

test('preferences see what another frame has stored since', () => {
  preferences.set('count', 1)
  expect(preferences.number('count')).toBe(1)
  // An empty frame has the page's origin and so the same `localStorage`, but it writes past
  // `preferences`. A value remembered from the read above would still be 1.
  const frame = document.body.appendChild(document.createElement('iframe'))
  frame.contentWindow?.localStorage.setItem('zorvo:count', '2')
  expect(preferences.number('count')).toBe(2)
})

test('preferences last as long as the module where nothing can be stored', () => {
  // Stored while there is room, so that an older value lies in the storage when the next write
  // fails; the newer one must win.
  preferences.set('seen', false)
  const full = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('full', 'QuotaExceededError')
  })
  preferences.set('seen', true)
  expect(preferences.flag('seen')).toBe(true)
  full.mockRestore()
  // Once storing works again, the value held in memory must not hide the stored one.
  preferences.set('seen', false)
  expect(preferences.flag('seen')).toBe(false)
})

const write = async (names: Record<string, string>) => {
  for (const [name, content] of Object.entries(names)) await files.write(name, new Blob([content]))
}
/**
 * Lists by the start of the name, so 'new' finds `new.png` as well as what lies in `new/`.
 */
const contents = async () => {
  // Other tests of this browser keep files too.
  const names = [...(await files.list('game')), ...(await files.list('new'))]
  const texts = await Promise.all(names.map(async (name) => (await files.read(name))?.text()))
  return Object.fromEntries(names.map((name, index) => [name, texts[index]]))
}

test('files are moved into place as a whole, whatever else has a similar name', async () => {
  await write({
    'new/a.png': '1',
    'new/sub/b.png': '2',
    'new.png': '3',
    'game/a.png': 'old',
    'game/c.png': 'old',
  })
  // Not awaited yet: a listing begun during the move must already show its end, never a half-moved
  // folder. `game/c.png` goes, since the target is replaced and not merged.
  const moving = files.move('new', 'game')
  const seen = await contents()
  await moving
  const moved = { 'game/a.png': '1', 'game/sub/b.png': '2', 'new.png': '3' }
  expect(await contents()).toEqual(moved)
  expect(seen).toEqual(moved)

  // Nothing is left under `new/`, so a second move must not empty the target, nor take `new.png`
  // for the folder.
  await files.move('new', 'game')
  expect(await contents()).toEqual(moved)
  await files.move('new.png', 'game/a.png')
  // The target lies inside the source, so the moved names begin with the old one too and must
  // survive its removal.
  await files.move('game', 'game/old')
  expect(await contents()).toEqual({ 'game/old/a.png': '3', 'game/old/sub/b.png': '2' })
  expect(await files.list('game/old/s')).toEqual(['game/old/sub/b.png'])
  await files.remove('game/old/a.png')
  expect(await files.read('game/old/a.png')).toBeUndefined()
})
