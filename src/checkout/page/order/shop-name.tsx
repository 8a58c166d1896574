/*
 * Shows the shop's logo, name and icons in one row; an empty logo is left out, and a long name is
 * cut off.
 */
import type { ShopInfo } from '@/checkout/base/checkout-model'
import { ImageEx } from '@/common/ui/media/image-ex'

export const ShopName = ({ logo, name, icons }: Pick<ShopInfo, 'logo' | 'name' | 'icons'>) => (
  <p className="flex items-center gap-8 px-16 py-12">
    {logo && <ImageEx url={logo} className="size-24 shrink-0 rounded-full" />}
    <b className="truncate">{name}</b>
    {icons.map((icon) => (
      <ImageEx key={icon} url={icon} className="h-16 shrink-0" />
    ))}
  </p>
)
