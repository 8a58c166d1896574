/*
 * Shows a help-centre article as a page of its own, or bare inside another page. A ZenDeskBloc
 * made from the link loads it, and its state picks the title and the body. Tapped links go through
 * openArticleLink, which may push a further article on top, so a reader can go from article to
 * article and back.
 */
import { type ReactNode, useEffect } from 'react'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { LoadingIndicator } from '@/common/ui/kit/loading-indicators'
import { HtmlView } from '@/common/ui/media/html-view'
import { Scroller } from '@/common/ui/scroll/scroller'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { launchUrl } from '@/platform/device/launch-url'
import { actionDeepLinkZorvo } from '@/platform/host/native-methods'
import { rootNavigator } from '@/platform/navigation/navigator'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { MissingArticle } from './missing-article'
import { isZenDeskUrl } from './read-article-id'
import { ZenDeskBloc } from './zen-desk-bloc'

/** Opens an article of the help centre by its link or id. */
export async function showZenDeskScreen(link: string | undefined): Promise<void> {
  // An empty or absent link opens nothing.
  if (link) await rootNavigator.push(<ZenDeskScreen link={link} />, { name: 'ZenDeskScreen' })
}

interface ZenDeskScreenProps {
  link: string
  /** Off where the article is a part of another page. */
  isHasAppBar?: boolean
}

export function ZenDeskScreen({ link, isHasAppBar = true }: ZenDeskScreenProps) {
  // Without isZorvo the bloc asks the wallet's help centre, whatever the link's host.
  const bloc = useOwnBloc(() => new ZenDeskBloc(link))
  useEffect(() => void bloc.init(), [bloc])
  const state = useBloc(bloc)
  // Every state goes through this, so isHasAppBar adds or drops the frame for loading, failure and
  // article alike.
  const page = (title: string, body: ReactNode) =>
    isHasAppBar ? (
      <BannerPage title={title} leading={<BackButton />}>
        <div className="size-full bg-white">{body}</div>
      </BannerPage>
    ) : (
      body
    )

  if (state.id === 'loading') return page('Hướng dẫn', <LoadingIndicator />)
  if (state.id === 'failed') return page('Hướng dẫn', <ErrorLoadingPage onRetry={() => void bloc.init()} />)
  // This check comes after loading and failed, so here the answer has come and holds no article.
  if (!state.data) return page('Trang không hợp lệ', <MissingArticle />)
  const { title = '', body = '' } = state.data
  return page(
    title,
    <Scroller className={isHasAppBar ? 'pb-[env(safe-area-inset-bottom)]' : ''}>
      <HtmlView
        html={body}
        onLinkTap={(address) => void openArticleLink(address)}
        className="p-16 text-14 text-utility-ink [&_a]:text-[#4a90e2]!"
      />
    </Scroller>,
  )
}

/** Follows a link of an article: to another one, to the phone or the mail, or to wherever the host leads. */
export async function openArticleLink(link: string): Promise<void> {
  if (/^mailto:/i.test(link)) await launchUrl(link.replaceAll(',', ''))
  else if (/^(tel|sms):/i.test(link)) await launchUrl(link)
  else if (isZenDeskUrl(link)) await showZenDeskScreen(link)
  else await actionDeepLinkZorvo(link)
}
