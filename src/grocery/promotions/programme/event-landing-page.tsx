/*
 * Loads a programme and shows its vouchers and product lists, or an error in their place. One
 * ProgramDetailBloc drives the page: its state sets the title, the terms button, the body and the
 * payment bar, and each success that it reports is tracked. Body picks the view for the state, and
 * Blocks draws the widgets in the server's order and links them, so that using a voucher scrolls
 * to the products. The load number of a success is passed down to the widgets.
 */
import { useEffect, useRef, useState } from 'react'
import { BrandSpinner } from '@/common/ui/kit/brand-spinner'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { Scroller } from '@/common/ui/scroll/scroller'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { useLeaving } from '@/grocery/base/core/use-leaving'
import { verifyStation } from '@/grocery/base/dialogs/verify-station'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { CommonBottomPayment } from '@/grocery/base/payment-bar/common-bottom-payment'
import { EventLandingError } from '@/grocery/base/programme/event-landing-error'
import { EventLandingProductListing } from '@/grocery/base/programme/event-landing-product-listing'
import type { ProgrammeBlock } from '@/grocery/base/programme/program-detail'
import { ProgramDetailBloc, type ProgramDetailState } from '@/grocery/base/programme/program-detail-bloc'
import { trackEventPage } from '@/grocery/base/tracking/browsing-events'
import { showHtmlContentBottomSheet } from '@/grocery/base/ui/html-content-bottom-sheet'
import { LoadingFailed } from '@/grocery/base/ui/nothing-found'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { readBool, readText } from '@/platform/json/readers'
import { useRoute } from '@/platform/navigation/use-route'
import { useBloc, useBlocListener, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { fetchProgramDetail } from './fetch-program-detail'
import { VoucherCampaign } from './voucher-campaign'

/** A programme of the grocery: its vouchers and the products that they are for. */
export default function EventLandingPage({ parameters }: ArgumentsOf<'ogEventLanding'>) {
  const isFromDeeplink = readBool(parameters.is_from_deeplink)
  // The bloc fetches with the parameters of the render in which it was made, so retries and
  // reloads ask for the same programme.
  const programme = useOwnBloc(() => new ProgramDetailBloc(() => fetchProgramDetail(parameters)))
  const state = useBloc(programme)
  const route = useRoute()
  const leave = useLeaving(() => isFromDeeplink)

  // Tracking hangs on the bloc's changes rather than on rendering, so drawing the page again
  // reports nothing.
  useBlocListener(programme, (now) => {
    if (now.kind !== 'ProgramDetailLoadSuccess') return
    const { pageId, userType } = now.programDetail
    trackEventPage({ pageId, userType })
  })
  // The programme is loaded at once, without waiting for the station check. That check runs just
  // for buyers who came by a deep link, and a change of station loads the programme again.
  useEffect(() => {
    const load = () => void programme.load()
    load()
    if (isFromDeeplink) void verifyStation({ route, onChangeStationSuccess: load })
  }, [programme, route, isFromDeeplink])
  // Without the spinner the blocks stay mounted, which keeps the scroll position and what is
  // drawn. The state of progress would make Body replace them.
  useSignal(pubSub.syncDataAfterLoggedIn, () => void programme.load({ isShowSpinner: false }))

  // Until a load succeeds the name, terms and page id are empty: the bar has no name and no terms
  // button, and the payment bar gets an empty page id.
  const { name, description, pageId } = programmeOf(state) ?? noProgramme
  return (
    <div className="flex size-full flex-col bg-white">
      <PageBar
        title={state.kind === 'ProgramDetailLoadFailure' ? 'Ưu đãi cho khách hàng mới' : name}
        showBottomBorder
        onBack={leave}
        actions={description ? [<TermsButton key="terms" terms={description} />] : []}
      />
      <div className="min-h-0 grow">
        <Body
          state={state}
          sourcePageId={readText(parameters.source_page_id)}
          onRetry={() => void programme.load()}
        />
      </div>
      <CommonBottomPayment pageId={pageId} />
    </div>
  )
}

const noProgramme = { name: '', description: '', pageId: '' }

const programmeOf = (state: ProgramDetailState) =>
  state.kind === 'ProgramDetailLoadSuccess' ? state.programDetail : undefined

const TermsButton = ({ terms }: { terms: string }) => (
  <button
    type="button"
    aria-label="Thể lệ chương trình"
    className="flex size-48 items-center justify-center"
    onClick={() =>
      void showHtmlContentBottomSheet({
        title: 'Thể lệ chương trình',
        content: terms,
        buttonText: 'Đã hiểu',
        // Links within the terms open through the app's own navigation.
        onLinkTap: (link) => void goToUrl(link),
      })
    }
  >
    <ZVResourceImage image="icon24_question_circle" width={24} height={24} />
  </button>
)

interface BodyProps {
  state: ProgramDetailState
  sourcePageId: string
  onRetry: () => void
}

/**
 * The switch covers each kind of state and returns in every case, so a new kind needs a case of
 * its own here.
 */
function Body({ state, sourcePageId, onRetry }: BodyProps) {
  switch (state.kind) {
    case 'ProgramDetailLoadInProgress':
      return (
        <div role="status" aria-label="Đang tải" className="flex size-full items-center justify-center">
          <BrandSpinner />
        </div>
      )
    case 'ProgramDetailLoadFailure':
      return <LoadingFailed image="img_chi1" onRetry={onRetry} />
    case 'ProgramDetailLoadSuccess': {
      // Widgets win over the error: it is shown only when there are none. With neither widgets nor
      // an error title the body stays blank.
      const { widgetConfigs, error, pageId } = state.programDetail
      if (widgetConfigs.length > 0)
        return <Blocks blocks={widgetConfigs} load={state.load} {...{ pageId, sourcePageId }} />
      return error.errorTitle && <EventLandingError error={error} />
    }
  }
}

interface BlocksProps {
  blocks: readonly ProgrammeBlock[]
  load: number
  pageId: string
  sourcePageId: string
}

function Blocks({ blocks, load, ...place }: BlocksProps) {
  // The initialiser runs once per mount, so the Scroller and showProducts work with the same
  // controller throughout.
  const [scroll] = useState(() => new ScrollController())
  /** The lists of products that are there, by their position: one that can't be loaded is left out. */
  const products = useRef(new Map<number, HTMLElement>())
  const showProducts = () => {
    // A Map keeps the order of insertion, and a list that goes and comes back is put last. Sorting
    // by position finds the topmost: entries 2 and 1 give 1.
    const [first] = [...products.current].toSorted(([one], [other]) => one - other)
    // Adding clientTop, the width of the top border, scrolls the divider out of sight, so the
    // list's own content starts at the top edge. With no list there, nothing moves.
    if (first) scroll.jumpTo(first[1].offsetTop + first[1].clientTop)
  }
  return (
    <Scroller controller={scroll} className="[&>*+*]:border-t-8 [&>*+*]:border-line">
      {blocks.map(({ type, title, params }, position) => {
        // The position keeps keys unique when two blocks have the same params, and the params make
        // a changed block mount anew. A voucher block at position 1 with "v=1" gets "1 v=1".
        const key = `${position} ${params}`
        switch (type) {
          case 'VoucherListWidget':
            return <VoucherCampaign key={key} {...{ params, load }} onUse={showProducts} />
          case 'ProductListWidget':
            return (
              <EventLandingProductListing
                key={key}
                ref={(list) => {
                  // React passes null when the element goes, and dropping the entry then keeps
                  // showProducts from jumping to a list that is no longer on the page.
                  if (list) products.current.set(position, list)
                  else products.current.delete(position)
                }}
                {...{ params, load, ...place }}
                iconImage={title.iconImage}
                title={title.titleText}
              />
            )
          // Unknown types draw nothing but keep their position, so the numbers in products still
          // follow the order of the blocks.
          default:
            return null
        }
      })}
    </Scroller>
  )
}
