/*
 * Opens the pages a buyer without a region meets, and a web page inside the app, each against a
 * fake host that is installed first. For the region pages, open then empties the chosen station
 * and sets the network before it navigates. The web page has its own helper, because the host must
 * also speak up later, as a phone does when it learns a title.
 */
import { chosenStation } from '@/grocery/base/core/chosen-station'
import { openPage } from '@/grocery/base/grocery-pages'
import { fakeHost } from '@/platform/host/fake-host'
import { choose } from '../../choices'
import phone from '../../host/station'
import { SpecimenButton } from '../../specimen-button'

type Faults = Partial<Parameters<typeof choose>[0]>

/** Opens a page for a buyer whom nobody knows a region of. */
function open(
  page: 'ogOnBoarding' | 'ogDetectRegion' | 'ogSelectRegion',
  location = {},
  faults: Faults = {},
) {
  // location replaces single geolocator answers and keeps the others: { checkPermission: 0 }
  // changes that answer only. A getCurrentPosition whose promise never settles holds the page at
  // the stage of locating.
  fakeHost({ ...phone, '/geolocator': { ...phone['/geolocator'], ...location } })
  // Has to come before openPage, or the page could start with the station an earlier specimen had
  // chosen.
  chosenStation.update({ stationCode: '', selectedRegionId: '' })
  choose({ network: 'good', failing: '', failsOnce: false, ...faults })
  return openPage(page)
}

/**
 * query is appended to the address as it stands, so it must bring its own question mark, as
 * '?hide_header=1' does.
 */
async function openWebPage(query = '') {
  const host = fakeHost({ '/webview': { close: null, launch: null } })
  void openPage('WebViewPage', { url: `https://zorvo.example/grelby/tin-tuc/meo-vat${query}` })
  // Plays the phone's part by sending the title half a second after the tap, which lets the page
  // be seen without a title first. The page is not awaited, so the timer starts at once.
  setTimeout(() => host.call('/webview', 'onTitleChanged', { title: 'Mẹo đi chợ' }), 500)
}

export default {
  OnBoardingPage: (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={() => open('ogOnBoarding')}>Giới thiệu</SpecimenButton>
      <SpecimenButton onTap={() => open('ogOnBoarding', {}, { network: 'slow' })}>Đang tải</SpecimenButton>
    </div>
  ),
  DetectRegionPage: (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={() => open('ogDetectRegion', { checkPermission: 0 })}>Hỏi vị trí</SpecimenButton>
      <SpecimenButton
        onTap={() => open('ogDetectRegion', { getCurrentPosition: () => new Promise(() => {}) })}
      >
        Đang xác định
      </SpecimenButton>
    </div>
  ),
  SelectRegionOnBoardingPage: (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={() => open('ogSelectRegion')}>Khu vực</SpecimenButton>
      <SpecimenButton onTap={() => open('ogSelectRegion', {}, { failing: 'onboarding' })}>
        Không tải được
      </SpecimenButton>
    </div>
  ),
  'WebViewPage, until the phone shows the page': (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={() => openWebPage()}>Trang web</SpecimenButton>
      <SpecimenButton onTap={() => openWebPage('?hide_header=1')}>Không có thanh tiêu đề</SpecimenButton>
    </div>
  ),
}
