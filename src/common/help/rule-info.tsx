/*
 * Shows the article behind a banner's link and, below it, a button for the banner's deeplink. The
 * banner's link goes into a ZenDeskBloc, whose state picks between a loader, an error with a
 * retry, the article and a notice that there is none. Both the sheet and the full page with rules
 * are built around this view. Links inside the article go to openArticleLink, while the button
 * goes to onAction.
 */
import { useEffect } from 'react'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { LoadingIndicator } from '@/common/ui/kit/loading-indicators'
import { HtmlView } from '@/common/ui/media/html-view'
import { Scroller } from '@/common/ui/scroll/scroller'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { handleRuleActionButton } from './handle-rule-action-button'
import { MissingArticle } from './missing-article'
import { isZorvoZendesk } from './read-article-id'
import type { SuggestBannerModel } from './suggest-banner-model'
import type { ZenDesk } from './zen-desk-article'
import { ZenDeskBloc } from './zen-desk-bloc'
import { openArticleLink } from './zen-desk-screen'

export interface RuleInfoProps {
  banner: SuggestBannerModel
  /** Opens the address that the banner's button leads to. */
  onAction?: (actionLink: string) => void
}

/** The article with a promotion's rules, and the button below it. */
export function RuleInfo({
  banner: { link = '', deeplink, actionText },
  onAction = (actionLink) => void handleRuleActionButton(actionLink),
}: RuleInfoProps) {
  // The link's host decides which help centre is asked: help.zorvo.example or a subdomain of it
  // gives the marketplace's, anything else the wallet's.
  const bloc = useOwnBloc(() => new ZenDeskBloc(link, { isZorvo: isZorvoZendesk(link) }))
  useEffect(() => void bloc.init(), [bloc])
  const state = useBloc(bloc)

  // This returns before the button is drawn, so it is hidden during a retry too, as init() goes
  // back to loading.
  if (state.id === 'loading') return <LoadingIndicator />
  return (
    <>
      <div className="min-h-0 grow">
        {state.id === 'failed' ? (
          <ErrorLoadingPage onRetry={() => void bloc.init()} />
        ) : state.data ? (
          <Article {...state.data} />
        ) : (
          <MissingArticle />
        )}
      </div>
      {deeplink ? (
        <BottomButton label={actionText || 'Áp dụng ngay'} onTap={() => onAction(deeplink)} />
      ) : (
        <div className="h-16 shrink-0" />
      )}
    </>
  )
}

/**
 * Without a body the title is left out as well, and the page stays blank above the button.
 */
const Article = ({ title, body }: Partial<ZenDesk>) => (
  <Scroller className="pt-16 pb-[env(safe-area-inset-bottom)]">
    {body && (
      <>
        {title && <h1 className="mb-16 px-16 text-18 font-bold text-utility-ink">{title}</h1>}
        <HtmlView
          html={body}
          onLinkTap={(address) => void openArticleLink(address)}
          className="px-16 text-14 text-muted [&_a]:text-[#007bff]!"
        />
      </>
    )}
  </Scroller>
)
