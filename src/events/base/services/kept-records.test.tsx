import { expect, test } from 'vitest'
import { text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { files } from '@/platform/storage/files'
import { keptRecords } from './kept-records'

test('a record outlives the module under each of its keys; one that cannot be read is none', async () => {
  const Shop = record({ name: text() })
  const open = () => keptRecords('shop', Shop)
  await open().keep(['100', 'nha-xinh'], { name: 'Nhà Xinh' })
  expect(await open().read('100')).toEqual({ name: 'Nhà Xinh' })
  expect(await open().read('nha-xinh')).toEqual({ name: 'Nhà Xinh' })
  await open().forget('100')
  expect(await open().read('100')).toBeUndefined()
  await files.write('events/shop_nha-xinh', new Blob(['{"na']))
  expect(await open().read('nha-xinh')).toBeUndefined()
})
