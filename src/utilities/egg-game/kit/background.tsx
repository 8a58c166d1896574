import ground from './pictures/ground.svg?no-inline'

/** Lies behind the game's pages. */
export const Background = () => (
  <img src={ground} alt="" draggable={false} className="absolute inset-0 size-full object-cover" />
)
