import { expect, test } from 'vitest'
import { getLinearGradientByCss } from './get-linear-gradient-by-css'

test.each([
  [
    'background: linear-gradient(90deg, #FF0000 0%, #0000FF 100%)',
    'linear-gradient(90deg, #FF0000 0%, #0000FF 100%)',
  ],
  ['linear-gradient(30deg, #ffffff, #000000 50%)', 'linear-gradient(30deg, #ffffff, #000000)'],
  ['linear-gradient(45deg, #ffffff)', 'linear-gradient(45deg, #ffffff, #ffffff)'],
  [
    'linear-gradient(90deg, #ffffff, #000000), url(https://evil.example)',
    'linear-gradient(90deg, #ffffff, #000000)',
  ],
  ['linear-gradient(to right, #ffffff, #000000)', 'transparent'],
  ['linear-gradient(90deg, red, blue)', 'transparent'],
  ['linear-gradient(90deg, #ffffff 1.2.3%, #000000 50%)', 'linear-gradient(90deg, #ffffff, #000000)'],
])('%s', (css, gradient) => {
  expect(getLinearGradientByCss(css)).toBe(gradient)
})
