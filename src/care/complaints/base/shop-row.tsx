import { Avatar } from '@/common/ui/kit/avatar'
import { SmallButton } from '@/common/ui/kit/buttons'

interface ShopRowProps {
  name: string
  logo?: string
  onChat?: (() => void) | undefined
}

/** Whose products a claim is about. */
export const ShopRow = ({ name, logo, onChat }: ShopRowProps) => (
  <div className="flex items-center gap-8">
    <span className="shrink-0">
      <Avatar name={name} imageUrl={logo} isSmallAvatarSize />
    </span>
    <b className="min-w-0 grow truncate text-ink">{name}</b>
    {onChat && <SmallButton style="Secondary" label="Chat với Shop" onTap={onChat} />}
  </div>
)
