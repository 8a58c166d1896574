import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'

interface ShippingTagProps {
  title: string
  /** The order goes to the door. */
  isD2d: boolean
}

/** Says on the upper edge of a card where the order goes. */
export function ShippingTag({ title, isD2d }: ShippingTagProps) {
  const [color, icon] = isD2d
    ? (['bg-warning text-white', 'icon16_home'] as const)
    : (['bg-[#ffc600] text-ink', 'icon16_store'] as const)
  return (
    <h2
      className={`absolute top-0 left-12 flex h-32 items-center gap-8 rounded-4 px-12 text-12 ${title ? color : 'bg-focus text-white'}`}
    >
      {title && <ZVResourceImage image={icon} width={16} height={16} iconColor="currentColor" />}
      {title || 'Thông tin điểm nhận hàng'}
    </h2>
  )
}
