import { http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { openBlocks } from 'sandbox/testing/open-blocks'
import { expect, test, vi } from 'vitest'
import type { JsonObject } from '@/platform/json/json-object'

const dish = (id: string, more: JsonObject = {}): JsonObject => ({
  ...{ id, name: `Món ${id}`, image: 'data:,', tracking_internal: { block_id: 'B1' } },
  ...more,
})
const block = { type: 'RecommendedDishWidget', title: { text_name: 'Hôm nay ăn gì?' } }

test('dishes count as seen once for each answer, a dish at its place', async () => {
  const dishes = [dish('1', { badge_info: { text: 'Mới' } }), ...[2, 3, 4, 5].map((id) => dish(`${id}`))]
  const { screen, requests, eventsOf, reload } = await openBlocks([block], {
    answers: [http.get('*/dish/dishes', () => ogAnswer({ list: dishes }))],
  })
  await expect.element(screen.getByText('Mới')).toBeVisible()
  expect(new URL(requests[0]?.url ?? '').searchParams.get('limit')).toBe('20')
  const seen = async () =>
    (await eventsOf('og_dish_impression')).map(({ dish_id, position }) => `${position} ${dish_id}`)
  // The others stand beside the screen.
  const first = ['0 1', '1 2', '2 3']
  await vi.waitFor(async () => expect((await seen()).slice(0, 3)).toEqual(first))
  const count = (await seen()).length
  expect(count).toBeLessThan(5)

  reload()
  await vi.waitFor(async () => expect((await seen()).slice(count, count + 3)).toEqual(first))
  expect(await eventsOf('og_dish_view')).toHaveLength(2)

  await screen.getByRole('button', { name: 'Món 2' }).click()
  expect(await eventsOf('og_dish_click')).toMatchObject([{ dish_id: '2', position: '1', block_id: 'B1' }])
})

test('without dishes nothing is left of the block', async () => {
  const { screen } = await openBlocks([block], {
    answers: [http.get('*/dish/dishes', () => ogAnswer({ list: [] }))],
  })
  await expect.element(screen.getByRole('status')).not.toBeInTheDocument()
  expect(screen.getByText('Hôm nay ăn gì?').query()).toBeNull()
})
