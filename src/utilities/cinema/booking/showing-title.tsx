import type { CinemaOrder } from '../cinema-order'
import { timeText } from '../showing'

interface ShowingTitleProps {
  order: CinemaOrder
  hasRoom?: boolean
}

/** Where and when, in the app bar of the pages that sell tickets for it. */
export const ShowingTitle = ({ order: { cinema, showing }, hasRoom = false }: ShowingTitleProps) => (
  <span className="block leading-20">
    <span className="block truncate text-16">{cinema.name}</span>
    <span className="block truncate font-normal text-12">
      {[timeText(showing, 'HH:mm - dd/MM/yyyy'), hasRoom && showing.roomName].filter(Boolean).join(' - ')}
    </span>
  </span>
)
