/*
 * Shows the banner page with three tabs of endless lists, with one long form, and with plain
 * content. The lists draw on a simulated slow service that pages through prices and fails once, so
 * that loading, failure, retry and the end of the list can be tried. The form reaches the scroll
 * controls of the page around it through a hook.
 */
import { useRef, useState } from 'react'
import { AwesomeListView } from '@/common/ui/frame/awesome-list-view'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage, useBannerPage } from '@/common/ui/frame/banner-page'
import { fail, ok } from '@/platform/result/result'

const services = ['Điện thoại', 'Thẻ cào', 'Gói data']

/** A slow service with 45 prices, whose second page fails once. */
function usePrices() {
  const [prices, setPrices] = useState(numbers(1, 15))
  // A ref outlives renders without causing one. Refresh doesn't reset it, so a mounted list fails
  // only on its first load, and each service's list has its own.
  const hasFailed = useRef(false)
  const load = async () => {
    await new Promise((resolve) => setTimeout(resolve, 800))
    if (!hasFailed.current) {
      hasFailed.current = true
      return fail('noAnswer')
    }
    // Numbering goes on from the length of the latest list: 15 known prices add 16 to 30, and the
    // next page adds 31 to 45.
    setPrices((known) => [...known, ...numbers(known.length + 1, 15)])
    return ok(undefined)
  }
  // Going back to 15 prices also makes load available again after the list had reached its end.
  const refresh = async () => {
    await new Promise((resolve) => setTimeout(resolve, 800))
    setPrices(numbers(1, 15))
  }
  // At 45 prices there is no load function, so the list has nothing to call for a further page.
  // That is two successful loads after the first 15.
  return { prices, refresh, load: prices.length < 45 ? load : undefined }
}

/**
 * Counts up from the first number, so numbers(16, 15) gives 16 to 30. It may stand below usePrices
 * because the hook runs only on render, when the module has loaded.
 */
const numbers = (from: number, count: number) => Array.from({ length: count }, (_, index) => from + index)

function Prices({ service }: { service: string }) {
  const { prices, refresh, load } = usePrices()
  return (
    <AwesomeListView
      items={prices}
      keyOf={(price) => price}
      onRefresh={refresh}
      onLoadMore={load}
      className="p-16"
      label={service}
    >
      {(price) => (
        <div className="mb-8 flex justify-between rounded-8 bg-white p-16 text-14">
          {service} số {price} <b className="text-brand">{price * 10}.000đ</b>
        </div>
      )}
    </AwesomeListView>
  )
}

const Banner = () => (
  <div className="flex h-180 items-end bg-linear-to-br from-[#ffb347] to-[#ee2624] p-16 text-22 font-bold text-white">
    Nạp nhanh, hoàn tiền 10%
  </div>
)

const Form = () => {
  // The frame belongs to the BannerPage around this form. It may be missing, hence the optional
  // reads, which leave the two buttons without effect.
  const frame = useBannerPage()
  const prices = useRef<HTMLDivElement>(null)
  return (
    <div className="bg-surface p-16 text-14">
      <button
        type="button"
        className="h-48 text-info"
        onClick={() => frame?.scrollToPart(prices.current, 50)}
      >
        Chọn mệnh giá
      </button>
      <div className="h-700 rounded-8 bg-white p-16">Số điện thoại</div>
      <div ref={prices} className="mt-16 h-400 rounded-8 bg-white p-16">
        Mệnh giá
      </div>
      <button type="button" className="h-48 text-info" onClick={frame?.scrollToTop}>
        Về đầu trang
      </button>
    </div>
  )
}

const actions = [
  <button key="help" type="button" className="size-40" aria-label="Trợ giúp">
    ?
  </button>,
]

const phone = 'h-700 w-full'

/**
 * The tabs, the pages and the title function all follow the order of services, so tab 1 has the
 * title, tab and list of 'Thẻ cào'.
 */
export default {
  'Khung trang, băng rôn và ba thẻ': (
    <div className={phone}>
      <BannerPage
        title={(tab) => services[tab]}
        isLeftTitle
        leading={<BackButton />}
        actions={actions}
        bannerBackground={<div className="h-225 bg-[#e5101d]" />}
        banner={<Banner />}
        tabs={services}
        pages={services.map((service) => <Prices key={service} service={service} />)}
        isExpanded
        tabViewBackground="#f2f2f2"
      />
    </div>
  ),
  'Khung trang, băng rôn và một trang': (
    <div className={phone}>
      <BannerPage
        title="Nạp điện thoại"
        leading={<BackButton />}
        bannerBackground={<div className="h-225 bg-[#e5101d]" />}
        banner={<Banner />}
      >
        <Form />
      </BannerPage>
    </div>
  ),
  'Khung trang, chỉ có nội dung': (
    <div className="h-300 w-full">
      <BannerPage title="Quản lý yêu cầu" leading={<BackButton />} centerTitle actions={actions}>
        <p className="p-16">Chưa có yêu cầu nào.</p>
      </BannerPage>
    </div>
  ),
}
