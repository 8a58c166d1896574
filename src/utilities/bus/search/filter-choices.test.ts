/*
 * Checks the pure functions behind the filters: clamping a slider's range, completing the choices
 * of a link, counting steps and writing the ends. Groups are built through `BusFilter.read`, so
 * they take the same form as those read from data.
 */
import { expect, test } from 'vitest'
import { BusFilter } from '../bus-filters'
import { endText, rangeOf, stepsOf, withAllGroups } from './filter-choices'

/**
 * A slider from 50 to 500. `members` are spread last and can override any of the defaults.
 */
const slider = (members: object) =>
  BusFilter.read({ id: 'fare', type: 'slider', min: { value: 50 }, max: { value: 500 }, ...members })

// For [400, 200] the upper end is settled first, at 200, and the lower is then capped by it,
// giving [200, 200]. With one thumb, anything but exactly two values falls back to the full range.
test.each([
  ['nothing chosen', { multi: true }, [], [50, 500]],
  ['texts of a link', { multi: true }, ['100', '300'], [100, 300]],
  ['a link with one end', { multi: true }, ['100'], [100, 500]],
  ['beyond both bounds', { multi: true }, [0, 900], [50, 500]],
  ['ends in the wrong order', { multi: true }, [400, 200], [200, 200]],
  ['a fraction', { multi: true }, [99.5, 200], [99.5, 200]],
  ['one thumb reaches to the maximum', {}, [100, 300], [100, 500]],
  ['one thumb needs both ends', {}, ['100'], [50, 500]],
])('the range of a slider: %s', (_, members, chosen, range) => {
  expect(rangeOf(slider(members), chosen)).toEqual(range)
})

test('every group has its choices, in the order of a link and then of the service', () => {
  const groups = [
    slider({}),
    BusFilter.read({ id: 'part', type: 'list' }),
    BusFilter.read({ id: 'companies', type: 'bus-company' }),
    BusFilter.read({ id: '7', type: 'list' }),
  ]
  // The companies lose 'x' because it is no whole number, while a plain list keeps 'abc' as text.
  const link = new Map([
    ['companies', ['12', 'x']],
    ['part', ['3', 'abc']],
  ])
  // Setting a key that a `Map` already has keeps its place, so the link's groups stay in front and
  // the missing ones follow in the order of `groups`.
  expect([...withAllGroups(link, groups)]).toEqual([
    ['companies', [12]],
    ['part', [3, 'abc']],
    ['fare', [50, 500]],
    ['7', []],
  ])
})

test('steps are counted from 0, and ends are written in their unit', () => {
  // 500 / 50 gives 10 steps; 500 / 900 truncates to 0, which counts as having no steps, just like
  // a missing interval.
  expect([{ interval: 50 }, {}, { interval: 900 }].map((members) => stepsOf(slider(members)))).toEqual([
    10,
    undefined,
    undefined,
  ])
  const texts = [
    ['currency', 300_000],
    ['time', 24],
    ['time', 7],
    ['number', 3],
    ['', 3],
  ] as const
  expect(texts.map(([unit, value]) => endText(slider({ unit }), value))).toEqual([
    '300.000đ',
    '23:59',
    '07:00',
    '3',
    '3.0',
  ])
})
