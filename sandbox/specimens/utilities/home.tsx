/*
 * Shows the utilities home while it loads and when it holds little, with its banners, and opens
 * the page for services that cannot be opened here.
 */
import { fakeHost } from '@/platform/host/fake-host'
import { AdBanners } from '@/utilities/base/banners/ad-banners'
import { Category } from '@/utilities/base/catalogue/category'
import { openPage } from '@/utilities/base/utility-pages'
import { QuickPayments } from '@/utilities/home/landing/quick-payments'
import { ServiceGrid } from '@/utilities/home/landing/service-grid'
import { ServiceLoading } from '@/utilities/home/service/service-loading'
import { services } from '../../answers/utilities/catalogue'
import phone from '../../host/native'
import { SpecimenButton } from '../../specimen-button'

/**
 * Loading is told in two ways: payments are undefined, while the grid of services gets an empty
 * list.
 */
export default {
  'What was paid before: loading': <QuickPayments payments={undefined} />,
  'Services: loading': <ServiceGrid services={[]} />,
  'Services: three': <ServiceGrid services={services.slice(0, 3).map(Category.read)} />,
  Banners: <AdBanners position={1} />,
  'A service: loading': (
    <div className="h-480">
      <ServiceLoading />
    </div>
  ),
  'Services that cannot be opened': (
    <div className="flex flex-col items-start gap-8">
      <SpecimenButton onTap={() => openMissing('xyz')}>Cần ứng dụng mới hơn</SpecimenButton>
      <SpecimenButton onTap={() => openMissing('the-game')}>Chỉ có trên website</SpecimenButton>
    </div>
  ),
}

/**
 * A function declaration is hoisted, so the specimens above may use it. The fake host is set on
 * each tap, before the page opens, because other specimens, such as those of locations, install
 * hosts of their own.
 */
function openMissing(path: string) {
  fakeHost(phone)
  return openPage('serviceMissing', { path })
}
