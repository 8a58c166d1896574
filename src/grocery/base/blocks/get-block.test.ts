/*
 * Checks which address a block's content is asked for at. The block's own path replaces the one
 * the request names, its parameters come first, and the station's region is added unless they
 * already name one.
 */
import { http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { GrelbyStationInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { HomeItem } from '../goods/home-item'
import { getBlock } from './get-block'

test.each([
  [{}, '/api/v2/config/banner?region_id=1'],
  [{ params: 'sort=1' }, '/api/v2/config/banner?sort=1&region_id=1'],
  [{ path: '/api/v3/own', params: 'region_id=24&sort=1' }, '/api/v3/own?region_id=24&sort=1'],
])('a block with %j asks at %s', async (block, address) => {
  // The station's region 1 differs from the 24 in the last case, so that case shows whose region
  // wins.
  session.grelbyStation.update(GrelbyStationInfo.make({ regionId: '1' }))
  const { requests } = answerWith(http.get('*', () => ogAnswer({ title: 'Hè' })))
  const answer = await getBlock(HomeItem.make(block), {
    path: '/config/banner',
    as: record({ title: text() }),
  })
  expect(answer).toEqual({ ok: true, value: { title: 'Hè' } })
  const { pathname, searchParams } = new URL(requests[0]?.url ?? '')
  // These two come with the request whatever the block says, so the expected addresses leave them
  // out.
  searchParams.delete('platform')
  searchParams.delete('version')
  expect(`${pathname}?${searchParams}`).toBe(address)
})
