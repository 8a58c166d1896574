import { Avatar } from '@/common/ui/kit/avatar'
import { SmallLabelledIconButton } from '@/common/ui/kit/icon-buttons'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'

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
    {onChat && (
      <SmallLabelledIconButton
        style="Secondary"
        label="Chat với Shop"
        icon={<ZVResourceImage image="icon24_chat_default" iconColor="currentColor" />}
        textStyle="text-12 font-bold"
        onTap={onChat}
      />
    )}
  </div>
)
