/**
 * Draws the face of a small round button: `sign` picks a stroke path from this table, and its type
 * accepts exactly the table's keys. The paths are laid out for the 24 by 24 view box. The svg is
 * hidden from screen readers and handles no press, so the button around it has to bring both the
 * label and the action.
 */
const drawings = {
  back: 'M20 12H5M12 5l-7 7 7 7',
  share:
    'M8.5 10.8l7-3.6M8.5 13.2l7 3.6M8.5 12a3 3 0 1 1-6 0 3 3 0 0 1 6 0zM21 6a3 3 0 1 1-6 0 3 3 0 0 1 6 0zM21 18a3 3 0 1 1-6 0 3 3 0 0 1 6 0z',
  sound: 'M4 9.5h4l5-4v13l-5-4H4zM16.5 9a4 4 0 0 1 0 6M19 6.5a8 8 0 0 1 0 11',
  silence: 'M4 9.5h4l5-4v13l-5-4H4zM17 9.5l5 5M22 9.5l-5 5',
}

/** What a small round button of the game looks like. */
export const RoundSign = ({ sign }: { sign: keyof typeof drawings }) => (
  <span className="flex size-40 items-center justify-center rounded-full border-2 border-[#fff3b0] bg-linear-to-b from-[#ff8a3c] to-[#d2171f] text-white">
    <svg
      viewBox="0 0 24 24"
      className="size-22"
      fill="none"
      stroke="currentColor"
      strokeWidth="2"
      strokeLinecap="round"
      strokeLinejoin="round"
      aria-hidden="true"
    >
      <path d={drawings[sign]} />
    </svg>
  </span>
)
