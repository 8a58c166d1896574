/*
 * Draws a button that leads to a station's chat group, or to the app's store page when the app is
 * not installed. Nothing is drawn without a link and a picture.
 */
import { Icon } from '@/common/ui/media/icon'
import { isAppInstalled } from '@/platform/device/installed-apps'
import { launchUrl } from '@/platform/device/launch-url'
import { setting } from '@/platform/settings/setting'
import { GroceryPicture } from '../ui/grocery-picture'
import { LiteHtml } from '../ui/lite-html'
import type { ZaloGroup } from './zalo-group'

/**
 * Asks for more than ZaloInfo does: the description must be there too, so a caller can decide
 * beforehand whether to make room for it.
 */
export const canShowZaloGroup = ({ link, image, description }: ZaloGroup): boolean =>
  link !== '' && image !== '' && description !== ''

interface ZaloInfoProps {
  zaloGroup: ZaloGroup
  /** Its margins. */
  className?: string
}

/** Invites the buyer to join a station's group. */
export function ZaloInfo({ zaloGroup, className = '' }: ZaloInfoProps) {
  const { link, image, description } = zaloGroup
  if (link === '' || image === '') return null
  const join = async () => {
    // Checked on each tap, so an app installed in the meantime is noticed.
    const hasZalo = await isAppInstalled('Zalo')
    await launchUrl(hasZalo ? link : setting('addresses.zaloStore', zaloStore))
  }
  return (
    <button
      type="button"
      onClick={join}
      className={`flex items-center gap-12 rounded-8 bg-info-tint p-12 text-left ${className}`}
    >
      <GroceryPicture url={image} width={28} height={28} className="shrink-0" />
      <span className="min-w-0 grow">
        <LiteHtml html={description} className="line-clamp-2" />
        <span className="mt-4 flex items-center font-bold text-info">
          Tham gia ngay
          <Icon name="chevronDown" className="size-16 -rotate-90" />
        </span>
      </span>
    </button>
  )
}

/**
 * Handed to setting() along with the key addresses.zaloStore. It is read only on a tap, after the
 * module has run, so it may stand below the component.
 */
const zaloStore = 'https://play.google.com/store/apps/details?id=com.zing.zalo'
