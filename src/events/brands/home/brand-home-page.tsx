import { type ComponentProps, useEffect, useRef, useState } from 'react'
import { Domain } from '@/common/services/domain'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { RefreshIndicator } from '@/common/ui/scroll/refresh-indicator'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { Scroller } from '@/common/ui/scroll/scroller'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { showToast } from '@/common/ui/toast/show-toast'
import { actionCloseScreen, actionDeepLinkZorvo } from '@/platform/host/native-methods'
import { rootNavigator } from '@/platform/navigation/navigator'
import type { Route } from '@/platform/navigation/route'
import { router } from '@/platform/navigation/router'
import { useRoute } from '@/platform/navigation/use-route'
import { Fetched } from '@/platform/state/fetched'
import { Signal } from '@/platform/state/signal'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { forgetAnswers } from '../../base/services/kept-answers'
import { EventPageLoading } from '../../base/ui/event-page-loading'
import { fetchBrand } from '../brand-api'
import { BrandBanner, BrandFooter } from './brand-banner'
import { BrandBar } from './brand-bar'
import { CategorySection } from './category-section'
import { SliderSection } from './slider-section'

/** A brand's page: its picture, its products in sections, and what it says of itself. */
export default function BrandHomePage({ brandKey }: { brandKey: string }) {
  const brand = useOwnBloc(() => new Fetched(() => fetchBrand(brandKey)))
  const { answer, isLoading } = useBloc(brand)
  const [scroll] = useState(() => new ScrollController())
  const [reloaded] = useState(() => new Signal())
  useEffect(() => {
    void brand.load()
    return forgetAnswers
  }, [brand])
  useOfficialStore(answer?.ok ? answer.value.info.storePath : '')

  async function refresh() {
    forgetAnswers()
    reloaded.send()
    if (!(await brand.load())) showToast('Không tải lại được dữ liệu. Vui lòng thử lại!', { status: 'error' })
  }
  const detail = answer?.ok && answer.value.info.storePath === '' ? answer.value : undefined
  const color = hexToColor(detail?.info.color, 'var(--color-brand)')
  return (
    <main className="relative size-full bg-[#efefef] text-14 text-body">
      {detail ? (
        <Scroller controller={scroll}>
          <RefreshIndicator onRefresh={refresh} />
          <BrandBanner info={detail.info} />
          {detail.sections.map((section, place) => (
            <Section
              // biome-ignore lint/suspicious/noArrayIndexKey: the place decides a section's colour
              key={`${place} ${section.source.url}?${section.source.query}`}
              {...{ section, place, color, reloaded }}
            />
          ))}
          <BrandFooter info={detail.info} color={color} />
        </Scroller>
      ) : answer?.ok === false && !isLoading ? (
        <ErrorLoadingPage onRetry={() => void brand.load()} />
      ) : (
        <EventPageLoading />
      )}
      <BrandBar
        info={detail?.info}
        scroll={scroll}
        shareUrl={`${Domain.WEB_URL()}thuong-hieu/${encodeURIComponent(brandKey)}`}
      />
    </main>
  )
}

function Section(props: ComponentProps<typeof SliderSection>) {
  if (props.section.type === 'slider') return <SliderSection {...props} />
  if (props.section.type === 'category') return <CategorySection {...props} />
  return <p className="p-16 text-center">NO PRODUCT</p>
}

/** Brands with a shop of their own are shown there. */
function useOfficialStore(path: string): void {
  const route = useRoute()
  const isLeaving = useRef(false)
  useEffect(() => {
    if (path === '' || isLeaving.current) return
    isLeaving.current = true
    void openInPlaceOf(route, new URL(path, Domain.WEB_URL()).href)
  }, [path, route])
}

async function openInPlaceOf(route: Route, address: string): Promise<void> {
  // The buyer may have turned back just before the answer came.
  if (!rootNavigator.isOpen(route)) return
  if (!rootNavigator.canPop) {
    // The app may take the module away with the first of the two.
    await Promise.all([actionCloseScreen(), actionDeepLinkZorvo(address)])
    return
  }
  const isBelow = router.history.at(-2) === address
  const page = isBelow ? undefined : await router.pageFor({ url: address })
  if (page) void rootNavigator.replace(route, page, { address })
  else rootNavigator.close(route)
}
