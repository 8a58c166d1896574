/*
 * Checks that kept records survive on the device, and that they end with the buyer they were kept
 * for. The first test reads through fresh instances to get past the memory, the second through a
 * single one to include it.
 */
import { expect, test } from 'vitest'
import { buyerFiles } from '@/common/session/buyer'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { keptRecords } from './kept-records'

test('a record outlives the module under each of its keys; one that cannot be read is none', async () => {
  const Shop = record({ name: text() })
  // Each call starts with an empty memory, so what it reads must come from the files.
  const open = () => keptRecords('shop', Shop)
  await open().keep(['100', 'nha-xinh'], { name: 'Nhà Xinh' })
  expect(await open().read('100')).toEqual({ name: 'Nhà Xinh' })
  expect(await open().read('nha-xinh')).toEqual({ name: 'Nhà Xinh' })
  await open().forget('100')
  expect(await open().read('100')).toBeUndefined()
  // The path has to match the one that `keptRecords` builds from name and key.
  await buyerFiles.write('events/shop_nha-xinh', new Blob(['{"na']))
  expect(await open().read('nha-xinh')).toBeUndefined()
})

test('what was kept for one buyer is nothing to the next', async () => {
  const records = keptRecords('page', record({ name: text() }))
  session.user.update(UserInfo.make({ userId: '1', accessToken: 'mai' }))
  await records.keep(['tet'], { name: 'Mai' })
  session.user.update(UserInfo.make({ userId: '2', accessToken: 'lan' }))
  expect(await records.read('tet')).toBeUndefined()
  session.user.update(undefined)
})
