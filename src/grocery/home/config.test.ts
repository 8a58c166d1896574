/*
 * Checks how a raw configuration becomes a Config and what of it survives being stored. The shared
 * sample is read, handed to adoptConfig and fetched back through getCachedConfigs, so that fresh
 * and kept values can be compared. The other tests give small malformed answers straight to
 * Config.read.
 */
import { beforeEach, expect, test } from 'vitest'
import { fakeHost } from '@/platform/host/fake-host'
import { preferences } from '@/platform/storage/preferences'
import { Config } from './config'
import { adoptConfig, getCachedConfigs } from './home-api'

beforeEach(() => {
  preferences.clear()
  fakeHost()
})

const sent = {
  station_info: { code: 'HN42', region_id: '1' },
  home_type: 'one_feed',
  is_hidden_glimro: 'false',
  station_tooltip: { is_show: '1', content: 'Trạm mới' },
  header: { background_color: ['#FFFFFF'], user_profile: { avatar: 'a.png' } },
  theme: { background_image: 'b.png', slider: { background_color_opacity: '0.4' } },
  widgets: [
    { type: 'CategoryWigdet', params: 'a=b', remaining_time: '120', tracking_internal: { algo: 'x' } },
    { type: 'CategoryWidget' },
    { type: 'FeedListWidget', background_color: ['#111111', '#222222', '#333333'] },
  ],
}

test('what is kept for the next opening draws the same page, without what may be outdated', () => {
  const config = Config.read(sent)
  expect(config.widgets.map(({ type }) => type)).toEqual([
    'CategoryWigdet',
    'CategoryWidget',
    'FeedListWidget',
  ])
  // A lone colour is doubled on reading, so one entry becomes two equal ones.
  expect(config.header.backgroundColor).toEqual(['#FFFFFF', '#FFFFFF'])
  // The sent flag says hidden, so 'false' turns into true; without the field the result would be
  // false.
  expect(config.isShowGlimro).toBe(true)

  adoptConfig(config)
  const kept = getCachedConfigs()
  const { header, theme, homeType } = config
  expect(kept).toMatchObject({ header, theme, homeType, stationInfo: { code: '' } })
  expect(kept?.stationTooltip.isShow).toBe(false)
  // adoptConfig sets the sent 120 to 0 and empties the tracking before it writes, while params
  // stay.
  expect(kept?.widgets[0]).toMatchObject({ params: 'a=b', remainingTime: 0, trackingInternal: { algo: '' } })
  expect(kept?.widgets.map(({ type }) => type)).toEqual(config.widgets.map(({ type }) => type))
})

test.each([{ petals: ['a.png'] }, null])('a theme needs a colour or a picture: %j', (theme) => {
  expect(Config.read({ theme }).theme).toBeUndefined()
})

test('a block that can’t be read leaves the others, and an object may come as an empty list', () => {
  // The bare 'x' and block B, whose header is a string, are dropped; the empty lists in A count as
  // empty objects.
  const widgets = [
    { type: 'A', tracking_internal: [], header: [] },
    'x',
    { type: 'B', header: 'x' },
    { type: 'C' },
  ]
  const config = Config.read({ widgets, header: [], station_info: [], tracking_internal: [] })
  expect(config.widgets.map(({ type }) => type)).toEqual(['A', 'C'])
})

test('an answer whose blocks are no list doesn’t count as an empty home', () => {
  // Throwing lets readConfig report a failure instead of passing on a home without blocks.
  expect(() => Config.read({ widgets: {} })).toThrow('widgets')
})
