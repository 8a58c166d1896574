/*
 * Picks what a tap on a banner opens by the banner's `type`: a link, a listing page or a sheet
 * with HTML. Any other type does nothing.
 */
import { openPage } from '@/grocery/base/grocery-pages'
import { loadedHere } from '@/platform/navigation/loaded-here'
import type { HeaderBanner } from '../goods/header-banner'
import { goToUrl } from '../links/go-to-url'

/** Follows a banner that stands in a list. */
export async function openBanner({ type, url, iconId, bottomSheetContent }: HeaderBanner): Promise<void> {
  if (type === 'DEEP_LINK') await goToUrl(url, { is_from_banner: true })
  // Without an `iconId` there is no listing to ask for, so the tap has no effect.
  if (type === 'SCROLL_HOME_MENU' && iconId) await openPage('ogListing', { iconId })
  if (type === 'BOTTOM_SHEET') {
    await loadedHere(import('../ui/html-content-bottom-sheet'), (sheet) =>
      sheet.showHtmlContentBottomSheet({
        title: 'Chi tiết',
        content: bottomSheetContent,
        buttonText: 'Đã hiểu nha',
        buttonClassName: 'p-16',
      }),
    )
  }
}
