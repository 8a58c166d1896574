import { GuidanceCard } from './guidance-card'

interface InAppGuidanceNoteProps {
  /** Of the row that it explains, below the page's upper edge. */
  top: number
  height: number
  text: string
  onClose: () => void
}

/** Covers the page besides the row for the buyer's note. */
export const InAppGuidanceNote = ({ top, height, text, onClose }: InAppGuidanceNoteProps) => (
  <div className="absolute inset-0 overflow-hidden">
    <button type="button" aria-label="Bỏ qua" onClick={onClose} className="absolute inset-0 size-full">
      <span className="absolute inset-x-0 shadow-[0_0_0_2000px_rgb(15_30_41/50%)]" style={{ top, height }} />
    </button>
    <div className="absolute inset-x-16" style={{ top: top + height }}>
      <div className="ml-16 h-8 w-16 bg-white [clip-path:polygon(50%_0,100%_100%,0_100%)]" />
      <GuidanceCard onClose={onClose}>
        <p>{text}</p>
      </GuidanceCard>
    </div>
  </div>
)
