/*
 * Keeps the colours that the game's pages share, and reads the server's version of them. The cubit
 * starts with built-in colours, so pages can be drawn before any answer; the loading page hands
 * the fetched theme to updateThemeConfig before it opens the next page.
 */
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { list, one, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { Cubit } from '@/platform/state/cubit'

const ButtonConfig = record({
  gradientBackgroundColors: list(text(), 'gradient_background_colors'),
  shadowColor: text('shadow_color'),
  textShadowColor: text('text_shadow_color'),
  textColor: text('text_color'),
})
type ButtonConfig = Of<typeof ButtonConfig>

const FrameConfigs = record({
  backgroundColor: text('background_color'),
  borderColor: text('border_color'),
})

/** The colours of the game's buttons and cards. */
export const ThemeConfig = record({
  buttons: one(record({ primary: one(ButtonConfig), secondary: one(ButtonConfig) }), 'button'),
  frame: one(FrameConfigs),
})
type ThemeConfig = Of<typeof ThemeConfig>

/** What all pages of the game are drawn with. */
export const lwConfigs = new Cubit<ThemeConfig>({
  buttons: {
    primary: {
      gradientBackgroundColors: ['#F0B84A', '#FF6700'],
      shadowColor: '#D85435',
      textShadowColor: '#D85435',
      textColor: '#FFFFFF',
    },
    secondary: {
      gradientBackgroundColors: ['#AEE571', '#7DCB28'],
      shadowColor: '#3A9A00',
      textShadowColor: '#3A9A00',
      textColor: '#FFFFFF',
    },
  },
  frame: { backgroundColor: '#FEF6E9', borderColor: '#7DCB28' },
})

/** Takes over the server's colours as far as they are complete and readable: what they hide can't be used. */
export function updateThemeConfig({ buttons, frame }: ThemeConfig): void {
  const hasFrame = areReadable([frame.backgroundColor, frame.borderColor])
  // Both buttons or neither: if the primary one is complete but the secondary one lacks a text
  // colour, both keep their present colours. The frame is judged apart from them.
  const hasButtons = isComplete(buttons.primary) && isComplete(buttons.secondary)
  lwConfigs.update((present) => ({
    frame: hasFrame ? frame : present.frame,
    buttons: hasButtons ? buttons : present.buttons,
  }))
}

/**
 * The rest holds the shadow, text shadow and text colours. The length is checked as well because
 * every() is true for an empty list, which would leave a button without a background.
 */
const isComplete = ({ gradientBackgroundColors, ...colors }: ButtonConfig) =>
  gradientBackgroundColors.length > 0 && areReadable([...gradientBackgroundColors, ...Object.values(colors)])

const areReadable = (colors: readonly string[]) => colors.every((color) => hexToColor(color, '') !== '')
