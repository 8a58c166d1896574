/*
 * Shows the rank as a button to the members' page on the web, in the header or, when compact, in
 * the title bar. It can be drawn and tapped before there is a config: it then shows a placeholder
 * text, without icon or arrow. The compact form also leaves out the icon and the config's colour.
 */
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { groceryAddresses } from '@/grocery/base/core/grocery-addresses'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import type { ProfileConfig } from './profile-config'

interface ProfileTierProps {
  config: ProfileConfig | undefined
  /** In the title bar it stands small and grey. */
  isCompact?: boolean
}

/** The buyer's rank. It leads to what members get. */
export function ProfileTier({ config, isCompact = false }: ProfileTierProps) {
  // The empty object makes all three undefined while there is no config, and an undefined tierName
  // is what brings up the placeholder.
  const { tierName, tierIconImage, textColor } = config?.profile ?? {}
  const color = config ? hexToColor(textColor, 'white') : 'black'
  return (
    <button
      type="button"
      onClick={() => void goToUrl(`${groceryAddresses.WEB_HOME_URL()}/uu-dai-thanh-vien`)}
      className={`relative flex max-w-full items-center gap-4 text-12 after:absolute after:-inset-8 ${isCompact ? 'leading-14 text-muted' : 'font-bold'}`}
      style={isCompact ? undefined : { color }}
    >
      {config && !isCompact && <GroceryPicture url={tierIconImage} width={24} height={24} fit="cover" />}
      <span className="truncate">{tierName ?? 'Đang cập nhật...'}</span>
      {tierName && (
        <ZVResourceImage image="icon24_chevron_right" width={12} height={12} iconColor="currentColor" />
      )}
    </button>
  )
}
