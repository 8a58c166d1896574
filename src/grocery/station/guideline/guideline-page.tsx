/*
 * Draws the guideline from a bloc, either one that the caller hands over or one that the sheet
 * makes and loads for itself. The status picks what shows: a spinner at first, then the header and
 * the items, with the button that ends the reading. When loading fails, the button stands alone
 * and the sheet can still be closed.
 */
import { useEffect } from 'react'
import { BrandSpinner } from '@/common/ui/kit/brand-spinner'
import { WideButton } from '@/common/ui/kit/buttons'
import { CloseButton } from '@/common/ui/kit/close-button'
import { HtmlView } from '@/common/ui/media/html-view'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { useClose } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { StationSheet } from '../station-sheet'
import { GuidelineBloc, type GuidelineEntity } from './guideline-bloc'

export interface GuidelineArguments {
  /** One that has loaded already; without it, the sheet loads by itself. */
  bloc?: GuidelineBloc
  /** The buyer has understood; the sheet closes. */
  onAgree?: () => void
}

/** Explains how one shops with a pickup station. */
export default function OnlineGroceryGuideLinePage({ bloc: given, onAgree }: GuidelineArguments) {
  // Made even when a bloc is given, since React needs the same hooks on every render. In that case
  // it gets no event and stays idle.
  const own = useOwnBloc(() => new GuidelineBloc())
  const bloc = given ?? own
  // A given bloc isn't asked to load here. Its owner must have sent the event, or the spinner
  // stays.
  useEffect(() => {
    if (!given) void own.add({ kind: 'GetOGGuidelineEvent' })
  }, [given, own])
  const { status, header, contents } = useBloc(bloc)
  const close = useClose()
  // 'init' counts as loading too, because the first render comes before the effect has sent the
  // event.
  const isLoading = status === 'init' || status === 'loading'

  // Once loaded, the sheet is as tall as its contents, up to 96dvh, and the middle part scrolls.
  // Until then the height is fixed, as a spinner alone would leave the sheet almost flat.
  return (
    <StationSheet className={status === 'loaded' ? 'max-h-[96dvh]' : 'h-600'}>
      <CloseButton size={32} className="m-16 self-start text-muted" />
      {isLoading && (
        <div role="status" className="flex grow items-center justify-center">
          <BrandSpinner />
        </div>
      )}
      <div className="min-h-0 grow overflow-y-auto overscroll-contain px-16">
        {status === 'loaded' && (
          <>
            <GuidelineHeader {...header} />
            <ul className="flex flex-col gap-16 px-8">
              {contents.map((item) => (
                <li key={item.title}>
                  <GuidelineItem {...item} />
                </li>
              ))}
            </ul>
          </>
        )}
      </div>
      {!isLoading && (
        <div className="shrink-0 p-16">
          <WideButton
            label="Đã hiểu"
            onTap={() => {
              // Runs before the sheet closes. The close button at the top doesn't call it, so
              // onAgree means that the buyer tapped this button and not merely that the sheet has
              // gone.
              onAgree?.()
              close()
            }}
          />
        </div>
      )}
    </StationSheet>
  )
}

/**
 * The title is HTML. A strong part in it is made smaller and muted, so it reads as a line of less
 * weight than the rest.
 */
const GuidelineHeader = ({ imageUrl, title }: { imageUrl: string; title: string }) => (
  <header className="pb-20 text-center">
    <GroceryPicture url={imageUrl} className="mx-auto max-h-200 w-full" placeholder={null} />
    {title && (
      <HtmlView
        html={title}
        className="mt-12 text-20 font-bold [&_strong]:text-12 [&_strong]:font-bold [&_strong]:text-muted"
      />
    )}
  </header>
)

/**
 * The title is plain text and is cut to one line, while the description is HTML whose links go
 * through goToUrl. The list above uses the title as its key, so titles have to differ.
 */
const GuidelineItem = ({ imageUrl, title, description, iconInline }: GuidelineEntity) => (
  <div className="flex gap-16">
    <GroceryPicture url={imageUrl} width={40} height={40} className="shrink-0" />
    <div className="min-w-0 grow">
      <h3 className="flex items-center gap-4 font-bold">
        <span className="truncate">{title}</span>
        {iconInline && (
          <GroceryPicture url={iconInline} width={28} height={17} placeholder={null} className="shrink-0" />
        )}
      </h3>
      <HtmlView
        html={description}
        onLinkTap={(link) => void goToUrl(link)}
        className="mt-4 text-12 text-muted [&_li]:mt-4"
      />
    </div>
  </div>
)
