import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'

/** A number of points. */
export const GlimroBadge = ({ text }: { text: string }) => (
  <span className="inline-flex min-w-0 items-center gap-4">
    <ZVResourceImage image="icon16_Glimro" width={16} height={16} />
    <strong className="truncate text-info">{text || '0'}</strong>
  </span>
)
