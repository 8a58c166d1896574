/*
 * Chooses by the banner's type what a tap does: follow its link, open a listing or show its HTML
 * in a sheet. A banner of another type does nothing.
 */
import { session } from '@/common/session/session'
import { goToUrl } from '@/grocery/core/links/go-to-url'
import { goToPage } from '@/grocery/core/og-router'
import type { HeaderBannerEntity } from '@/grocery/product/header-banner-entity'

/** Follows a banner that stands in a list. */
export async function openBanner({
  type,
  url,
  iconId,
  bottomSheetContent,
}: HeaderBannerEntity): Promise<void> {
  if (type === 'DEEP_LINK') await goToUrl(url, { is_from_banner: true })
  // Without an `iconId` there is no listing to open, so the tap has no effect.
  if (type === 'SCROLL_HOME_MENU' && iconId) {
    // Undefined without a station; the region is then left out of the arguments.
    const regionId = session.grelbyStation.state?.regionId
    await goToPage('ogListing', { iconId, ...(regionId && { regionId }) })
  }
  if (type === 'BOTTOM_SHEET') {
    // Loaded when a banner first needs it, so that lists don't carry the sheet's code from the
    // start.
    const { showHtmlContentBottomSheet } = await import('../kit/html-content-bottom-sheet')
    await showHtmlContentBottomSheet({
      title: 'Chi tiết',
      content: bottomSheetContent,
      buttonText: 'Đã hiểu nha',
      buttonClassName: 'p-16',
    })
  }
}
