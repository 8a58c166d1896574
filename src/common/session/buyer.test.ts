import { expect, test, vi } from 'vitest'

/** The module as it starts in a new web view: only what is stored is still there. */
async function startModule() {
  vi.resetModules()
  const [{ buyerPreferences }, { session }, { UserInfo }] = await Promise.all([
    import('./buyer'),
    import('./session'),
    import('./host-records'),
  ])
  const signIn = (userId: string) =>
    session.user.update(UserInfo.make({ userId, accessToken: `${userId}-${Math.random()}` }))
  return { buyerPreferences, signIn }
}

test('what is stored knows whose it is when the module starts anew', async () => {
  const stored: Record<string, string> = {}
  const hide = (name: string, value: unknown) => Object.defineProperty(stored, name, { value })
  hide('getItem', (name: string) => stored[name] ?? null)
  hide('setItem', (name: string, text: string) => {
    stored[name] = text
  })
  hide('removeItem', (name: string) => delete stored[name])
  vi.stubGlobal('localStorage', stored)

  const first = await startModule()
  first.signIn('mai')
  first.buyerPreferences.set('searches', ['sữa'])

  const again = await startModule()
  // The app hasn't told yet who it is.
  expect(again.buyerPreferences.has('searches')).toBe(false)
  again.signIn('mai')
  expect(again.buyerPreferences.texts('searches')).toEqual(['sữa'])

  const later = await startModule()
  later.signIn('lan')
  expect([later.buyerPreferences.has('searches'), Object.keys(stored)]).toEqual([false, []])
  vi.unstubAllGlobals()
})
