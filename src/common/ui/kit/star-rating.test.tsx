/*
 * Checks the label and the filled part of the stars, read from the inline `clip-path`.
 */
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { RatingBar, StarRating } from './star-rating'

test('stars are filled as far as the rating goes, or to the next half', async () => {
  const size = { starSize: 20, starSpacing: 0 }
  const { container } = await render(
    <>
      <StarRating rating={7.5} maxRating={10} {...size} />
      <StarRating rating={4} maxRating={5} {...size} showMaxRating />
      <StarRating rating={6} maxRating={5} {...size} showLabel={false} />
      <RatingBar rating={4.3} />
      <RatingBar rating={4.6} />
      <RatingBar rating={0} />
    </>,
  )
  // Keeps the clip's right inset, the part left unfilled: 7.5 of 10 hides 25%, and 6 of 5 is
  // capped, hiding 0%. A view without a label has empty text.
  const shown = [...container.children].map((view) => {
    const filled = view.querySelector<HTMLElement>('[style*="clip-path"]')
    return [view.textContent, filled?.style.clipPath.split(' -100%')[0]?.slice('inset(-100% '.length)]
  })
  expect(shown).toEqual([
    ['7.5', 'calc(25%)'],
    ['4.0/5', 'calc(20%)'],
    ['', 'calc(0%)'],
    ['', 'calc(100% - 80px)'],
    ['', 'calc(100% - 90px)'],
    ['', 'calc(100% - 0px)'],
  ])
})
