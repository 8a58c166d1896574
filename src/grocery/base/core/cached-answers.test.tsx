/*
 * Checks which answers of home blocks are kept, and that one is given back only for the same place
 * and tag.
 */
import { expect, test } from 'vitest'
import { getDataFromCache, handleSaveToCache } from './cached-answers'

test('keeps the answers of the first blocks, each for the block that stood there', async () => {
  const fresh = { isCache: true, isCachedConfig: false }
  await handleSaveToCache({ ...fresh, index: 0 }, { banners: [1] }, 'og_home_banners')
  // Neither this call nor the next may write: one isn't marked for keeping, the other has no
  // place.
  await handleSaveToCache({ ...fresh, index: 0, isCache: false }, {}, 'og_home_banners')
  await handleSaveToCache({ ...fresh, index: -1 }, {}, 'og_feed')
  expect(await getDataFromCache(0, 'og_home_banners')).toEqual({ banners: [1] })
  expect(await getDataFromCache(0, 'og_feed')).toBeUndefined()
  expect(await getDataFromCache(-1, 'og_feed')).toBeUndefined()
})
