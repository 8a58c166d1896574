import type { CinemaOrder } from '../cinema-order'
import { timeText } from '../showing'

interface ShowingTitleProps {
  order: CinemaOrder
  hasRoom?: boolean
}

/** Where and when, in the app bar of the pages that sell tickets for it. */
export const ShowingTitle = ({ order: { cinema, showing }, hasRoom = false }: ShowingTitleProps) => (
  <div className="leading-20">
    <h1 className="truncate text-16">{cinema.name}</h1>
    <span className="block truncate font-normal text-12">
      {[timeText(showing, 'HH:mm - dd/MM/yyyy'), hasRoom && showing.roomName].filter(Boolean).join(' - ')}
    </span>
  </div>
)
