import { useEffect, useEffectEvent } from 'react'
import { useBackOrExit } from '@/common/ui/frame/back-button'
import { launchUrl } from '@/platform/device/launch-url'
import { actionCloseScreen } from '@/platform/host/native-methods'
import { useNavigator, useRoute } from '@/platform/navigation/use-route'
import { replacePage } from '../../base/event-pages'
import { showWheelAlert } from '../kit/wheel-dialog'
import { checkVersion } from './wheel-pack'
import { inPlaceOf, type WheelVisit } from './wheel-visit'

/**
 * Looks once for a newer version. Who has too old an app is led to the shop. The wheel with missions also offers its new
 * pack at once; the sales' one fetches it at the next visit. `mayShow` is asked right before: what would end a spin waits
 * for the next visit, too.
 */
export function useVersionAlert(
  { kind, link }: WheelVisit,
  { isEnabled = true, mayShow = always } = {},
): void {
  const route = useRoute()
  const navigator = useNavigator()
  const goBack = useBackOrExit()

  const check = useEffectEvent(async () => {
    const version = await checkVersion(kind)
    if (!version || !navigator.isOpen(route) || !mayShow()) return
    const { needsUpdate, updateMessage, updateLink, title } = version.settings
    if (needsUpdate) {
      await showWheelAlert(kind, updateMessage || 'Vui lòng cập nhật phiên bản mới!')
      // The link leaves first: with its page, the app may take this very module away.
      void launchUrl(updateLink)
      if (kind === 'sale') void actionCloseScreen()
      else goBack()
    } else if (kind === 'missions' && version.isNew && navigator.isTop(route)) {
      await showWheelAlert(kind, updateMessage || `${title} có cập nhật mới. Mở lại ngay nhé!`)
      void replacePage('wheelEntry', { kind, link }, { ...inPlaceOf(route), navigator })
    }
  })
  useEffect(() => {
    if (isEnabled) void check()
  }, [isEnabled])
}

const always = () => true
