/*
 * Runs the buyer's storage across restarts of the module: localStorage is a plain object that
 * outlives each fresh import, so what was written there is the link between one start and the
 * next. The tests sign people in through takeUser and then look at the object's own keys to see
 * what was removed and what still waits.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'

/** The module as it starts in a new web view: only what is stored is still there. */
async function startModule() {
  vi.resetModules()
  const [{ buyerPreferences, forgetBuyer }, { takeUser }] = await Promise.all([
    import('./buyer'),
    import('./take-user'),
  ])
  // The token differs at every sign-in, so a returning buyer is known by the user id alone.
  const signIn = (id: string) => takeUser({ user_id: id, access_token: `${id}-${Math.random()}` })
  return { buyerPreferences, forgetBuyer, signIn, signOut: () => takeUser({}) }
}

let stored: Record<string, string>
beforeEach(() => {
  stored = {}
  // defineProperty makes the methods non-enumerable, so Object.keys(stored) lists just the stored
  // entries.
  const hide = (name: string, value: unknown) => Object.defineProperty(stored, name, { value })
  hide('getItem', (name: string) => stored[name] ?? null)
  hide('setItem', (name: string, text: string) => {
    stored[name] = text
  })
  hide('removeItem', (name: string) => delete stored[name])
  vi.stubGlobal('localStorage', stored)
})
afterEach(() => void vi.unstubAllGlobals())

test('what is stored knows whose it is when the module starts anew', async () => {
  const first = await startModule()
  first.signIn('mai')
  first.buyerPreferences.set('searches', ['sữa'])

  const again = await startModule()
  // The app hasn't told yet who it is.
  expect(again.buyerPreferences.has('searches')).toBe(false)
  again.signIn('mai')
  expect(again.buyerPreferences.texts('searches')).toEqual(['sữa'])

  const later = await startModule()
  // No earlier user is known in this start, so what lies under another buyer's place is removed
  // and not taken over.
  later.signIn('lan')
  expect([later.buyerPreferences.has('searches'), Object.keys(stored)]).toEqual([false, []])

  later.buyerPreferences.set('searches', ['gạo'])
  const last = await startModule()
  last.signOut()
  expect(Object.keys(stored)).toEqual([])
})

test('of whom the app tells nothing any more, nothing is shown; their things wait until it does', async () => {
  const { buyerPreferences, forgetBuyer, signIn } = await startModule()
  signIn('mai')
  buyerPreferences.set('searches', ['sữa'])
  forgetBuyer()
  expect(buyerPreferences.has('searches')).toBe(false)
  signIn('mai')
  expect(buyerPreferences.texts('searches')).toEqual(['sữa'])
  forgetBuyer()
  signIn('lan')
  expect(Object.keys(stored)).toEqual([])
})
