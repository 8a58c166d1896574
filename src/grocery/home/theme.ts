import { nested } from '@/grocery/base/goods/product-fields'
import { list, real, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** How the home looks in a season. Colours are the server's texts. */
export const Theme = record({
  /** With this picture the app bar grows; without it the theme has a small one only. */
  headerImageExpanded: text('expanded_header_image'),
  headerImageCollapsed: text('collapsed_header_image'),
  backgroundImage: text('background_image'),
  backgroundColors: list(text(), 'background_colors'),
  themeColor: text('theme_color'),
  /** Pictures that fall over the page. */
  petals: list(text()),
  switchButtonTheme: nested(
    record({
      backgroundColor: text('background_color'),
      logoTint: text('logo_color'),
      trackTint: text('track_color'),
    }),
    'switch_button',
  ),
  sliderTheme: nested(
    record({
      iconColor: text('icon_color'),
      borderColor: text('border_color'),
      backgroundColor: text('background_color'),
      backgroundAlpha: real('background_color_opacity'),
    }),
    'slider',
  ),
  searchBarTheme: nested(record({ trailingImage: text('right_image') }), 'search_bar'),
})
export type Theme = Of<typeof Theme>

export const isThemeWithData = ({ themeColor, backgroundImage }: Theme): boolean =>
  themeColor !== '' || backgroundImage !== ''
