/**
 * Draws the wallet's line icons from one table of SVG paths. The names are the keys of that table,
 * so a new entry there is at once a valid name, and a misspelt one doesn't compile. The component
 * looks the path up by name and strokes it in the current text colour. It is hidden from screen
 * readers, so the button or text around it has to say what it means.
 */
export type WalletSignName = keyof typeof paths

interface WalletSignProps {
  name: WalletSignName
  /**
   * Replaces the default `size-24` as a whole, so classes given here should bring a size, as in
   * `size-16 text-muted`.
   */
  className?: string
}

/** The home's signs, in the colour of the text. What holds one has the name. */
export const WalletSign = ({ name, className = 'size-24' }: WalletSignProps) => (
  <svg
    viewBox="0 0 24 24"
    className={`shrink-0 ${className}`}
    fill="none"
    stroke="currentColor"
    strokeWidth="1.6"
    strokeLinecap="round"
    strokeLinejoin="round"
    aria-hidden="true"
  >
    <path d={paths[name]} />
  </svg>
)

/**
 * Each path is drawn on a grid of 24 by 24 and only stroked, never filled, so shapes have to work
 * as outlines. One string may hold several strokes, each begun by an M. The `h.01` in `promotion`
 * is a line of almost no length, which the round caps turn into a dot.
 */
const paths = {
  topUp: 'M4 14v4a2 2 0 0 0 2 2h12a2 2 0 0 0 2-2v-4M12 4v11M7.5 10.5L12 15l4.5-4.5',
  withdraw: 'M4 14v4a2 2 0 0 0 2 2h12a2 2 0 0 0 2-2v-4M12 15V4M7.5 8.5L12 4l4.5 4.5',
  transfer: 'M20.5 3.5L10 14M20.5 3.5L14 20.5 10 14 3.5 10z',
  bank: 'M3.5 9.5L12 4l8.5 5.5zM5.5 9.5V17M10 9.5V17M14 9.5V17M18.5 9.5V17M3.5 20h17',
  history: 'M12 7v5l3.5 2M4 5v4h4M4.3 9A8.5 8.5 0 1 1 3.5 12',
  bill: 'M6 3.5h12v17l-3-2-3 2-3-2-3 2zM9 8.5h6M9 12.5h6',
  card: 'M7 2.5h10a1.5 1.5 0 0 1 1.5 1.5v16a1.5 1.5 0 0 1-1.5 1.5H7A1.5 1.5 0 0 1 5.5 20V4A1.5 1.5 0 0 1 7 2.5zM10.5 18.5h3',
  payLater:
    'M5 5.5h14a1.5 1.5 0 0 1 1.5 1.5v12a1.5 1.5 0 0 1-1.5 1.5H5A1.5 1.5 0 0 1 3.5 19V7A1.5 1.5 0 0 1 5 5.5zM3.5 10h17M8 3v4M16 3v4M12 13v2.5l1.5 1',
  promotion: 'M12.5 3.5H20.5V11.5L12 20a1.5 1.5 0 0 1-2 0l-6-6a1.5 1.5 0 0 1 0-2zM16.5 7.5h.01',
  devices:
    'M3.5 17V6.5A1.5 1.5 0 0 1 5 5h12M2 17h9M14.5 9.5h5A1.5 1.5 0 0 1 21 11v7a1.5 1.5 0 0 1-1.5 1.5h-5A1.5 1.5 0 0 1 13 18v-7a1.5 1.5 0 0 1 1.5-1.5z',
  user: 'M12 12a4 4 0 1 0 0-8 4 4 0 0 0 0 8zM4.5 20.5a7.5 7.5 0 0 1 15 0',
  password:
    'M6 10.5h12a1.5 1.5 0 0 1 1.5 1.5v7a1.5 1.5 0 0 1-1.5 1.5H6A1.5 1.5 0 0 1 4.5 19v-7A1.5 1.5 0 0 1 6 10.5zM8 10.5V7.5a4 4 0 0 1 8 0v3M12 14.5v2',
  bell: 'M6 16.5V11a6 6 0 0 1 12 0v5.5l1.5 1.5h-15zM10 20.5h4',
  eye: 'M2.5 12S6 5.5 12 5.5 21.5 12 21.5 12 18 18.5 12 18.5 2.5 12 2.5 12zM12 15a3 3 0 1 0 0-6 3 3 0 0 0 0 6z',
  eyeClosed:
    'M3 3l18 18M10 5.7A9 9 0 0 1 12 5.5C18 5.5 21.5 12 21.5 12a16 16 0 0 1-2.7 3.4M6.5 7.2A16 16 0 0 0 2.5 12S6 18.5 12 18.5a9.5 9.5 0 0 0 4.3-1M9.9 9.9a3 3 0 0 0 4.2 4.2',
  unlink:
    'M10 14l-2.5 2.5a3.5 3.5 0 0 1-5-5L5.5 8.5M14 10l2.5-2.5a3.5 3.5 0 0 1 5 5L18.5 15.5M8 3v2.5M3 8h2.5M16 21v-2.5M21 16h-2.5',
  signOut: 'M14 4.5H6A1.5 1.5 0 0 0 4.5 6v12A1.5 1.5 0 0 0 6 19.5h8M10 12h10.5M17 8.5l3.5 3.5-3.5 3.5',
  next: 'M9 5.5l6.5 6.5L9 18.5',
}
