/*
 * Renders one example of many of the kit's views in a real browser and compares what the browser
 * computed with a table of expected looks. Each entry of the table becomes a test named by its
 * key: the view is rendered in a column, `lookOf` measures it, and the fields that the entry gives
 * are compared. Colours pass through `hex`, so that the table can hold them in the form designers
 * and stylesheets use.
 */
import type { ReactElement } from 'react'
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { NumberBadge, SmallBadgeLabel } from './badges'
import { BaseCard } from './base-card'
import { BottomButton } from './bottom-button'
import { BrandSpinner } from './brand-spinner'
import {
  BigButton,
  MediumButton,
  MediumWideButton,
  SmallButton,
  SmallWideButton,
  WideButton,
} from './buttons'
import { CardContainer } from './card-container'
import { ClampedText } from './clamped-text'
import { Divider } from './divider'
import { FramedImage } from './framed-image'
import { MediumIconButton, SmallLabelledIconButton } from './icon-buttons'
import { DotLoadingIndicator } from './loading-indicators'
import { SectionHeader } from './section-header'
import { TitleBar } from './title-bar'

/**
 * What is measured of a view. An entry of the table gives only the fields it cares about, which is
 * why they are optional.
 */
interface Look {
  width?: number
  height?: number
  background?: string
  radius?: string
  /**
   * `none` for a view without a shadow.
   */
  shadow?: string | undefined
  /** Size, weight and colour. */
  text?: string
}

const text = 'Xong'
const red = '#ee2624'
/**
 * Completes offsets and blur to the browser's computed form, with the colour first and the spread
 * last: `0px 4px 8px` becomes `rgba(0, 0, 0, 0.12) 0px 4px 8px 0px`.
 */
const shadow = (look: string) => `rgba(0, 0, 0, 0.12) ${look} 0px`

/**
 * Sizes are in CSS pixels, and 375 stands for the full width of the test page. Some follow from
 * the props: dots of 10 have gaps of 5, so the row is 3 × 10 + 2 × 5 = 40 wide, and a 16:9 picture
 * 320 wide is 320 × 9 / 16 = 180 high.
 */
const looks: Record<string, Look & { view: ReactElement }> = {
  text: { view: <ClampedText>{text}</ClampedText>, text: '14 700 #0f1e29' },
  'wide button': {
    view: <WideButton label={text} />,
    width: 375,
    height: 48,
    background: red,
    radius: '4px',
    text: '14 700 #ffffff',
  },
  'wide button, recoloured': {
    view: <WideButton label={text} textColor="#3f4b53" fontSize={12} />,
    background: red,
    text: '12 700 #3f4b53',
  },
  'wide button, disabled': {
    view: <WideButton style="Disable" label={text} textColor="#3f4b53" />,
    background: '#f2f3f4',
    text: '14 700 #b7bbbf',
  },
  'medium wide button': {
    view: <MediumWideButton style="Secondary" label={text} />,
    width: 375,
    height: 40,
    background: '#ffffff',
    text: '14 700 #6f787e',
  },
  'small wide button': {
    view: <SmallWideButton style="Ghost" label={text} />,
    width: 375,
    height: 32,
    background: '#e7e8ea',
    text: '14 700 #3f4b53',
  },
  'big label button': {
    view: <BigButton label={text} />,
    height: 48,
    background: red,
    text: '14 700 #ffffff',
  },
  'medium label button': { view: <MediumButton label={text} />, height: 40, text: '14 700 #ffffff' },
  'small label button': { view: <SmallButton label={text} />, height: 32, text: '12 700 #ffffff' },
  'icon button': {
    view: <MediumIconButton label={text} icon={<i />} onTap={() => {}} />,
    width: 40,
    height: 40,
    background: '#ffffff',
    radius: '4px',
  },
  'icon and label button': {
    view: <SmallLabelledIconButton label={text} icon={<i />} onTap={() => {}} />,
    height: 32,
    background: red,
    text: '14 700 #0f1e29',
  },
  'bottom button': {
    view: <BottomButton label={text} onTap={() => {}} />,
    width: 375,
    height: 65,
    text: '14 700 #ffffff',
  },
  'bottom button without an action': { view: <BottomButton label={text} />, text: '14 700 #b7bbbf' },
  'number badge': {
    view: <NumberBadge number="12" />,
    width: 17,
    height: 17,
    background: red,
    text: '12 500 #ffffff',
  },
  'label badge': {
    view: <SmallBadgeLabel label={text} backgroundColor={red} textColor="#ffffff" />,
    background: red,
    radius: '16px',
    text: '11 500 #ffffff',
  },
  spinner: { view: <BrandSpinner />, width: 32, height: 32 },
  'small spinner': { view: <BrandSpinner size="Small" />, width: 24, height: 24 },
  'big spinner': { view: <BrandSpinner size="Big" />, width: 64, height: 64 },
  dots: { view: <DotLoadingIndicator size={10} />, width: 40, height: 10 },
  'card container': {
    view: (
      <CardContainer hasBorderRadius isSmallRadius>
        {text}
      </CardContainer>
    ),
    background: '#ffffff',
    radius: '4px',
    shadow: shadow('0px 4px 8px'),
  },
  'card container, square and flat': {
    view: (
      <CardContainer isSmallRadius shadow="Depth_0">
        {text}
      </CardContainer>
    ),
    radius: '0px',
    shadow: 'none',
  },
  card: {
    view: <BaseCard>{text}</BaseCard>,
    background: '#ffffff',
    radius: '4px',
    shadow: shadow('0px 4px 4px'),
  },
  toolbar: {
    view: <TitleBar title={text} />,
    width: 375,
    height: 44,
    text: '16 500 #0f1e29',
  },
  'section header': { view: <SectionHeader style="Header01" title={text} />, text: '16 500 #0f1e29' },
  'small section header': {
    view: <SectionHeader style="Header02" title={text} />,
    text: '12 500 #6f787e',
  },
  line: { view: <Divider />, width: 375, height: 1, background: '#e7e8ea' },
  band: { view: <Divider size="HorizontalFilled" />, width: 375, height: 8 },
  'upright line': { view: <Divider size="LineVertical" />, width: 1, height: 10 },
  'picture 16:9': {
    view: <FramedImage ratio="ZvdsImage169" sizeWidth={320} imageUrl="" />,
    width: 320,
    height: 180,
  },
  'picture 9:16': {
    view: <FramedImage ratio="ZvdsImage916" sizeWidth={90} imageUrl="" />,
    width: 90,
    height: 160,
  },
  'picture 4:1': {
    view: <FramedImage ratio="ZvdsImage41" sizeWidth={320} imageUrl="" />,
    width: 320,
    height: 80,
  },
  'round picture': {
    view: <FramedImage ratio="ZvdsImageCircle" sizeWidth={40} imageUrl="" />,
    width: 40,
    height: 40,
  },
}

// `view` is taken out first, so that `look` holds nothing but expectations. `toMatchObject` then
// ignores the measured fields that an entry leaves out.
test.each(Object.entries(looks))('%s', async (_, { view, ...look }) => {
  // `items-start` keeps the column from stretching its child, so a measured width is the view's
  // own.
  const { container } = await render(<div className="flex flex-col items-start">{view}</div>)
  expect(lookOf(container)).toMatchObject(look)
})

/** Measures the view, and the letters in it. */
function lookOf(container: HTMLElement): Look {
  // The first step down is the column from the test, the second the view itself.
  const view = container.firstElementChild?.firstElementChild as HTMLElement
  // The element around the first text node has the styles that the letters really get. In the icon
  // and label button that is the label's span, whose dark ink wins over the red button's own text
  // colour. Views without text, such as a spinner, are measured themselves.
  const letters = document.createTreeWalker(view, NodeFilter.SHOW_TEXT).nextNode()?.parentElement ?? view
  const { backgroundColor, borderRadius, boxShadow } = getComputedStyle(view)
  const { fontSize, fontWeight, color } = getComputedStyle(letters)
  // The offset sizes are layout sizes in whole pixels and ignore transforms. The last shadow in
  // the list is the visible one, and its alpha is evened out to 0.12, since a browser may report a
  // close value such as 0.118.
  return {
    width: view.offsetWidth,
    height: view.offsetHeight,
    background: hex(backgroundColor),
    radius: borderRadius,
    // Tailwind puts empty ones before it.
    shadow: boxShadow
      .split(/, (?=rgba)/)
      .at(-1)
      ?.replace(/0\.1\d+/, '0.12'),
    text: `${Number.parseFloat(fontSize)} ${fontWeight} ${hex(color)}`,
  }
}

/**
 * Turns each whole number of a computed colour into two digits: `rgb(238, 38, 36)` gives
 * `#ee2624`. A fully transparent `rgba(0, 0, 0, 0)` gives eight zeros.
 */
const hex = (color: string) =>
  `#${(color.match(/\d+/g) ?? []).map((part) => Number(part).toString(16).padStart(2, '0')).join('')}`
