/*
 * Loads the regions once on opening and shows a spinner, a retry notice or the full list,
 * depending on the state's kind. Introductions come first, then the general description, then the
 * regions, all inside one scrolling part between a fixed header and footer. Both ways of leaving
 * run through one function, so tracking and closing stay together.
 */
import { useEffect } from 'react'
import { BrandSpinner } from '@/common/ui/kit/brand-spinner'
import { WideButton } from '@/common/ui/kit/buttons'
import { CloseButton } from '@/common/ui/kit/close-button'
import { HtmlView } from '@/common/ui/media/html-view'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { NothingFound } from '@/grocery/base/ui/nothing-found'
import { useClose } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { trackDistrictListing } from '../station-events'
import { StationSheet } from '../station-sheet'
import { AvailableStationBloc, type AvailableStationData } from './available-station-bloc'

/** Tells where there are stations, and how they work. */
export default function AvailableSupportStationPage() {
  const bloc = useOwnBloc(() => new AvailableStationBloc())
  // Also behind the retry button. The bloc returns to 'loading' first, so the notice gives way to
  // the spinner.
  const load = () => void bloc.add({ kind: 'GetAvailableStationEvent' })
  // biome-ignore lint/correctness/useExhaustiveDependencies: it loads once when it opens
  useEffect(load, [])
  const state = useBloc(bloc)
  const close = useClose()
  // TypeScript narrows state through this constant, which lets the markup read state.introductions
  // once isLoaded is checked. Both have to stay const for that.
  const isLoaded = state.kind === 'loaded'
  // A buyer who closes during the spinner or the error is not tracked, since no list was seen. The
  // 'agree' button is drawn just with the list, so its tap is tracked each time.
  const leave = (button: 'close' | 'agree') => {
    if (isLoaded) trackDistrictListing(button)
    close()
  }

  // The header is there in all three states, so the sheet can be closed while it loads. Its outer
  // columns are both 56px wide, which keeps the title in the middle although there is a button on
  // the left alone. The title waits for the list.
  return (
    <StationSheet className="h-[95dvh]">
      <header className="grid h-56 shrink-0 grid-cols-[56px_1fr_56px] items-center border-b border-line">
        <CloseButton onClose={() => leave('close')} size={32} className="m-12 text-muted" />
        <h2 className="line-clamp-2 text-center text-16 font-medium">
          {isLoaded && 'Danh sách nơi có điểm nhận hàng'}
        </h2>
      </header>
      {state.kind === 'loading' && (
        <div role="status" className="flex grow items-center justify-center">
          <BrandSpinner />
        </div>
      )}
      {state.kind === 'empty' && (
        <NothingFound
          image="img_mascot_error"
          message={state.errorMessage}
          buttonText="Thử lại"
          onPressed={load}
        />
      )}
      {isLoaded && (
        <>
          <div className="min-h-0 grow overflow-y-auto overscroll-contain py-8">
            <ul>
              {state.introductions.map((introduction) => (
                <li
                  key={introduction.title}
                  className="mx-16 my-4 flex gap-16 rounded-4 bg-[#e1bee7]/10 p-12"
                >
                  <GroceryPicture url={introduction.imageUrl} width={32} height={32} className="shrink-0" />
                  <Explained {...introduction} />
                </li>
              ))}
            </ul>
            <p className="p-16">{state.stationDescription}</p>
            <ul>
              {state.stations.map((region) => (
                <li key={region.title} className="px-16 pb-8">
                  <Explained {...region} />
                </li>
              ))}
            </ul>
          </div>
          <footer className="shrink-0 border-t border-line px-16 pt-16 pb-24">
            <WideButton label="Đã hiểu" onTap={() => leave('agree')} />
          </footer>
        </>
      )}
    </StationSheet>
  )
}

/**
 * Shared by introductions and regions. The min-w-0 lets a long title shrink beside the picture and
 * be cut, where it would otherwise push the row wider. Both lists use the title as their key, so
 * titles must differ within a list.
 */
const Explained = ({ title, description }: AvailableStationData) => (
  <div className="min-w-0 grow">
    <h3 className="truncate font-bold">{title}</h3>
    <HtmlView html={description} onLinkTap={(link) => void goToUrl(link)} className="mt-8 text-body" />
  </div>
)
