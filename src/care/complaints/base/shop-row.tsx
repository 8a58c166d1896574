import { Avatar } from '@/common/ui/kit/avatar'
import { SmallButton } from '@/common/ui/kit/buttons'

interface ShopRowProps {
  name: string
  logo?: string
  address?: string
  hasAvatar?: boolean
  onChat?: (() => void) | undefined
}

/** Whose products a claim is about. */
export const ShopRow = ({ name, logo, address, hasAvatar = true, onChat }: ShopRowProps) => (
  <div className="flex items-center gap-8">
    {hasAvatar && <Avatar name={name} imageUrl={logo} isSmallAvatarSize={!address} />}
    <div className="min-w-0 grow">
      <p className="truncate font-bold text-ink">{name}</p>
      {address && <p className="text-12 text-muted">{address}</p>}
    </div>
    {onChat && <SmallButton style="Secondary" label="Chat với Shop" onTap={onChat} />}
  </div>
)
