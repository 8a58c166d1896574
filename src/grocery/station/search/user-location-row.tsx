import type { NameImage } from '@/common/ui/media/name-image'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import type { SearchStationType } from './search-station-cubit'
import type { UserAddressState } from './user-address-bloc'

interface UserLocationProps {
  state: UserAddressState
  mode: SearchStationType
  /** The phone is to be looked for again. The button's name is for analytics; the bar has none while it looks. */
  onTap: (button?: 'enable_location' | 'try_again') => void
}

/** The bar that tells where the buyer is. */
export function UserLocationRow({ state, mode, onTap }: UserLocationProps) {
  const look = lookOf(state, mode)
  if (!look) return null
  const { icon, address, actionText } = look
  const button = actionText === enable ? 'enable_location' : actionText === retry ? 'try_again' : undefined
  return (
    <div className="flex h-42 shrink-0 items-center gap-8 bg-white pl-16 shadow-[0_3px_2px_rgb(158_158_158/20%)]">
      <ZVResourceImage image={icon} width={18} height={18} />
      <p aria-live="polite" className="min-w-0 grow truncate text-body">
        {address}
      </p>
      {actionText && (
        <button
          type="button"
          onClick={() => onTap(button)}
          className="h-full shrink-0 px-16 font-medium text-info"
        >
          {actionText}
        </button>
      )}
    </div>
  )
}

const retry = 'Thử lại'
const enable = 'Bật vị trí'

interface Look {
  icon: NameImage
  address: string
  actionText: string
}

const locationIconPath = 'icon16_pin_location'
const failed: Look = {
  icon: 'icon16_pin_error',
  address: 'Có lỗi rồi bạn ạ, thử lại nhé',
  actionText: retry,
}
const disabled: Look = {
  icon: locationIconPath,
  address: 'Tìm chính xác hơn khi bật vị trí',
  actionText: enable,
}

function lookOf({ userAddressStatus, address }: UserAddressState, mode: SearchStationType): Look | undefined {
  if (mode === 'searchAddress') return undefined
  switch (userAddressStatus) {
    case 'init':
      if (mode === 'detectLocationFail') return failed
      if (mode === 'permissionDenied') return disabled
      return { icon: locationIconPath, address, actionText: retry }
    case 'loaded':
      return { icon: locationIconPath, address, actionText: retry }
    case 'loading':
      return {
        icon: 'icon16_pin_loading',
        address: 'Zorvo đang tìm vị trí của bạn...',
        actionText: '',
      }
    case 'error':
      return failed
    case 'disable':
      return disabled
    case 'invisible':
      return undefined
  }
}
