import { UserGenderSelectionWidget } from './user-gender-selection-widget'
import { WidgetEconomyPackTooltip } from './widget-economy-pack-tooltip'

/** What the home tells or asks above its payment bar. */
export const HomePrompts = () => (
  <>
    <UserGenderSelectionWidget />
    <WidgetEconomyPackTooltip />
  </>
)
