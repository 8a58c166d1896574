/*
 * Checks where `secrets` keeps a value: a host that can store it gets the calls, and what a host
 * refuses stays in the module's memory.
 */
import { expect, test } from 'vitest'
import { fakeHost } from '../host/fake-host'
import { secrets } from './secrets'

const channel = '/channel/secure-storage'

test('secrets live in the host', async () => {
  const { calls } = fakeHost({ [channel]: { read: 'token', write: null, delete: null } })
  await secrets.write('key', 'token')
  expect(await secrets.read('key')).toBe('token')
  await secrets.remove('key')
  // The read reaches the host because a write that succeeds leaves no copy in memory to answer it.
  expect(calls.map(({ method, argument }) => [method, argument])).toEqual([
    ['write', [{ key: 'key', value: 'token' }]],
    ['read', [{ key: 'key' }]],
    ['delete', [{ key: 'key' }]],
  ])
})

test('what the host cannot keep stays in memory, before its older value', async () => {
  const failing = () => {
    throw new Error('locked')
  }
  fakeHost({ [channel]: { read: 'old', write: failing } })
  await secrets.write('key', 'new')
  expect(await secrets.read('key')).toBe('new')
  await secrets.remove('key')

  fakeHost()
  // Had `remove` left its copy in memory, this read would still give 'new'.
  expect(await secrets.read('key')).toBeUndefined()
  await secrets.write('key', 'kept')
  expect(await secrets.read('key')).toBe('kept')
})
