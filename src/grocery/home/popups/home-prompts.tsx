import { EconomyPackTooltip } from './economy-pack-tooltip'
import { UserGenderSelection } from './user-gender-selection'

/** What the home tells or asks above its payment bar. */
export const HomePrompts = () => (
  <>
    <UserGenderSelection />
    <EconomyPackTooltip />
  </>
)
