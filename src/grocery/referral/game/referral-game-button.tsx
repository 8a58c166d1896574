/** The game's red button, with a gloss on it and a glow beneath. */
export const ReferralGameButton = ({ label, onTap }: { label: string; onTap: () => void }) => (
  <button
    type="button"
    onClick={onTap}
    className="relative rounded-full border-2 border-[#ffeed3] bg-linear-to-r from-[#f88005] to-[#ff1d0d] px-32 py-12 text-center text-18 leading-24 font-black text-white uppercase shadow-[0_8px_12px_-4px_#ff1d0db3] active:brightness-92"
  >
    <span
      aria-hidden="true"
      className="absolute inset-x-10 top-2 h-19 rounded-full bg-linear-to-b from-white/50 to-transparent"
    />
    <span className="relative">{label}</span>
  </button>
)
