import { useEffect } from 'react'
import { ZvdsBtnWide } from '@/common/ui/kit/zvds-buttons'
import { ZvdsSpinner } from '@/common/ui/kit/zvds-spinner'
import { HtmlView } from '@/common/ui/media/html-view'
import { Icon } from '@/common/ui/media/icon'
import { goToUrl } from '@/grocery/core/links/go-to-url'
import { OGImage } from '@/grocery/shared/kit/og-image'
import { useClose } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { StationSheet } from '../station-sheet'
import { type GuidelineEntity, OGGuidelineBloc } from './guideline-bloc'

export interface GuidelineArguments {
  /** One that has loaded already; without it, the sheet loads by itself. */
  bloc?: OGGuidelineBloc
  /** The buyer has understood; the sheet closes. */
  onAgree?: () => void
}

/** Explains how one shops with a pickup station. */
export default function OnlineGroceryGuideLinePage({ bloc: given, onAgree }: GuidelineArguments) {
  const own = useOwnBloc(() => new OGGuidelineBloc())
  const bloc = given ?? own
  useEffect(() => {
    if (!given) void own.add({ kind: 'GetOGGuidelineEvent' })
  }, [given, own])
  const { status, header, contents } = useBloc(bloc)
  const close = useClose()
  const isLoading = status === 'init' || status === 'loading'

  return (
    <StationSheet className={status === 'loaded' ? 'max-h-[96dvh]' : 'h-600'}>
      <button
        type="button"
        aria-label="Đóng"
        onClick={() => close()}
        className="shrink-0 self-start p-16 text-muted"
      >
        <Icon name="close" className="size-32" />
      </button>
      {isLoading && (
        <div role="status" className="flex grow items-center justify-center">
          <ZvdsSpinner />
        </div>
      )}
      <div className="min-h-0 grow overflow-y-auto overscroll-contain px-16">
        {status === 'loaded' && (
          <>
            <GuidelineHeaderWidget {...header} />
            <ul className="flex flex-col gap-16 px-8">
              {contents.map((item) => (
                <li key={item.title}>
                  <GuidelineItemWidget {...item} />
                </li>
              ))}
            </ul>
          </>
        )}
      </div>
      {!isLoading && (
        <div className="shrink-0 p-16">
          <ZvdsBtnWide
            label="Đã hiểu"
            onTap={() => {
              onAgree?.()
              close()
            }}
          />
        </div>
      )}
    </StationSheet>
  )
}

const GuidelineHeaderWidget = ({ imageUrl, title }: { imageUrl: string; title: string }) => (
  <header className="pb-20 text-center">
    <OGImage url={imageUrl} className="mx-auto max-h-200 w-full" placeholder={null} />
    {title && (
      <HtmlView
        html={title}
        className="mt-12 text-20 font-bold [&_strong]:text-12 [&_strong]:font-bold [&_strong]:text-muted"
      />
    )}
  </header>
)

const GuidelineItemWidget = ({ imageUrl, title, description, iconInline }: GuidelineEntity) => (
  <div className="flex gap-16">
    <OGImage url={imageUrl} width={40} height={40} className="shrink-0" />
    <div className="min-w-0 grow">
      <h3 className="flex items-center gap-4 font-bold">
        <span className="truncate">{title}</span>
        {iconInline && (
          <OGImage url={iconInline} width={28} height={17} placeholder={null} className="shrink-0" />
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
