import { GlimroSwitch } from '../points/glimro-switch'
import { GuidanceCard } from './guidance-card'

interface InAppGuidanceGlimroProps {
  /** Of the switch that it explains, below the page's upper edge. */
  top: number
  value: boolean
  onChanged: (isOn: boolean) => void
  onClose: () => void
}

/** Covers the page up to the points' switch, which can be used at once. */
export const InAppGuidanceGlimro = ({ top, value, onChanged, onClose }: InAppGuidanceGlimroProps) => (
  <div className="absolute inset-0">
    <button
      type="button"
      aria-label="Bỏ qua"
      onClick={onClose}
      className="absolute inset-0 size-full bg-ink/50"
    />
    <div
      className="absolute right-12 left-12 flex -translate-y-full flex-col items-end"
      style={{ top: top - 8 }}
    >
      <GuidanceCard onClose={onClose}>
        <h2 className="font-bold">Giảm thêm tiền hàng với Glimro</h2>
        <p className="mt-8">Chạm để dùng toàn bộ Glimro cho đơn hàng này, hoặc để dành cho đơn sau.</p>
      </GuidanceCard>
      <div className="mr-17 h-8 w-16 bg-white [clip-path:polygon(0_0,100%_0,50%_100%)]" />
    </div>
    <div className="absolute right-16 flex rounded-12 bg-white" style={{ top }}>
      <GlimroSwitch value={value} onChanged={onChanged} />
    </div>
  </div>
)
