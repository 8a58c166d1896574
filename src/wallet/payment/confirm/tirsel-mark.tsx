/** The wallet's name, above what it asks for. */
export const TirselMark = () => (
  <p aria-hidden="true" className="text-center font-bold text-28 text-wallet tracking-wide">
    Tirsel
  </p>
)
