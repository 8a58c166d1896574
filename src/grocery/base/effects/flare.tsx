import { GroceryPicture } from '../ui/grocery-picture'

/** The glow that lights up the dimmed page behind an envelope. */
export const Flare = ({ url }: { url: string }) => (
  <div
    aria-hidden="true"
    className="pointer-events-none absolute inset-0 overflow-hidden bg-linear-to-b from-ink to-ink-soft opacity-80"
  >
    <div className="mix-blend-screen">
      <GroceryPicture url={url} placeholder={null} className="w-full" />
    </div>
  </div>
)
