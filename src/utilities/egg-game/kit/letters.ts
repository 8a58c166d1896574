import './egg-game.css'

/** The game's own letters. */
export const letters = {
  title: "font-['Baloo_2'] font-bold",
  text: "font-['Quicksand'] font-bold",
} as const
