/** Marks what the firm itself keeps in its stores and delivers. */
export const DevaRore = () => (
  <span className="inline-block shrink-0 rounded-4 bg-info px-4 align-middle font-bold text-10 leading-16 text-white italic">
    DevaRore
  </span>
)
