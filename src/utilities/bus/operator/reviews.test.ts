/*
 * Checks that `Reviews` keeps its choice and its list together when answers come late, out of
 * order or not at all. The mocked service holds each request open until the test answers it.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test, vi } from 'vitest'
import { Reviews } from './reviews'

test('whatever order answers come in, reviews stand under their own stars; a failure keeps the last', async () => {
  // The open requests by their lowest rating; "0" is the one for all reviews.
  const asked = new Map<string, (answer: Response) => void>()
  answerWith(
    http.get('*/bus/company/7/reviews', ({ request }) => {
      const query = new URL(request.url).searchParams
      return new Promise<Response>((answer) => asked.set(query.get('fromRating') ?? '', answer))
    }),
  )
  // Waits for the request to arrive, then sends one review whose id and rating are the number
  // asked for.
  const answer = async (stars: number) => {
    await vi.waitFor(() => expect(asked.has(String(stars))).toBe(true))
    const items = [{ id: stars, rating: stars }]
    asked.get(String(stars))?.(
      HttpResponse.json({ error: { status: 1 }, data: { page: 1, items, total: stars + 10 } }),
    )
  }
  const reviews = new Reviews(7)
  // The choice comes first, then the stars of the listed reviews: [5, 5] is choice 5 with a single
  // five-star review.
  const shown = () => [reviews.state.stars, ...reviews.state.list.state.items.map(({ stars }) => stars)]

  const all = reviews.state.list.load()
  await answer(0)
  await all
  const four = reviews.show(4)
  const five = reviews.show(5)
  await answer(5)
  expect([await five, shown()]).toEqual([true, [5, 5]])
  await answer(4)
  expect([await four, shown()]).toEqual([true, [5, 5]])

  const one = reviews.show(1)
  await vi.waitFor(() => expect(asked.has('1')).toBe(true))
  asked.get('1')?.(HttpResponse.error())
  expect([await one, shown(), reviews.state.coming]).toEqual([false, [5, 5], undefined])
  expect(reviews.state.all.state.answer?.total).toBe(10)
})
