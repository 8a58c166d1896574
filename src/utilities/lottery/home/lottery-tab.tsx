/*
 * Shows the lottery's news, made of winners, number grids and a way to check results, above a
 * button that starts buying. The news is fetched on mount, and again when the buyer retries after
 * a failure. Buying goes through `buyTickets`; when that answers false, the tab is replaced by
 * `SignInPrompt`, which receives the same `buy` to continue with. The results page leads into the
 * same path when it closes with a truthy answer.
 */
import { useEffect, useState } from 'react'
import { SuggestBanner } from '@/common/help/suggest-banner'
import { PreferentialList } from '@/common/redeem/preferential-list'
import { useTirselUser } from '@/common/session/use-tirsel-user'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { ImageEx } from '@/common/ui/media/image-ex'
import { Marquee } from '@/common/ui/motion/marquee'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { useRoute } from '@/platform/navigation/use-route'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import type { TabProps } from '../../base/frame/services'
import { openPage } from '../../base/utility-pages'
import { getNews, type LotteryNews } from '../lottery-api'
import { buyTickets } from './buy-tickets'
import { NumberGrid } from './number-grid'
import { SignInPrompt } from './sign-in-prompt'

/** Numbers and winners, and the way to buy tickets. */
export function LotteryTab({ category, link }: TabProps) {
  const { id = 'lottery' } = category
  const news = useOwnBloc(() => new Fetched(getNews))
  const { isLoading, answer } = useBloc(news)
  // `void` drops the promise, since React accepts only a cleanup function or undefined from an
  // effect.
  useEffect(() => void news.load(), [news])

  const route = useRoute()
  const { userStatus } = useTirselUser()
  /** The buyer wants tickets, and learns what is missing. */
  const [isAsked, setIsAsked] = useState(false)
  // The answer is turned round: false from `buyTickets` means that something is missing, which
  // sets `isAsked` to true. Each later run that finishes sets it afresh.
  const buy = useOneAtATime(async () => setIsAsked(!(await buyTickets({ category, link, route }))))

  // Both conditions are needed. `isAsked` keeps the prompt away until the buyer has tried to buy,
  // and the current `userStatus` removes it once the wallet is linked, even while `isAsked` is
  // still true. This return has to stay below the hooks, which must run in the same order on each
  // render.
  if (isAsked && (userStatus === 'NotLoggedIn' || userStatus === 'NotLinked'))
    return <SignInPrompt isSignedIn={userStatus === 'NotLinked'} categoryId={id} onLinked={buy} />

  // The results page is given the stations that came with the news, and its answer decides whether
  // buying starts at once.
  const check = async (stations: LotteryNews['stations']) => {
    if (await openPage('lotteryResults', { stations })) buy()
  }
  return (
    <>
      {answer?.ok ? (
        <div className="grow">
          <Winners winners={answer.value.winners} />
          <div className="flex flex-col gap-8 pb-8">
            <NumberGrid isPopular title={answer.value.popularTitle} numbers={answer.value.popularNumbers} />
            <NumberGrid title={answer.value.rareTitle} numbers={answer.value.rareNumbers} />
            <button
              type="button"
              onClick={() => void check(answer.value.stations)}
              className="flex w-full items-center gap-12 bg-white p-16 font-bold text-14 text-utility-ink"
            >
              <ImageEx url="assets/flower/ic_see_xskt.png" height={36} />
              Dò xổ số kiến thiết
            </button>
            <PreferentialList category={id} className="bg-white" />
            <SuggestBanner category={id} position="category" />
          </div>
        </div>
      ) : (
        <div className="flex min-h-360 grow flex-col justify-center bg-white">
          {isLoading ? <CentredSpinner /> : <ErrorLoadingPage onRetry={() => void news.load()} />}
        </div>
      )}
      <div className="sticky bottom-0 z-1">
        <BottomButton label="Mua vé số" onTap={buy} />
      </div>
    </>
  )
}

function Winners({ winners }: Pick<LotteryNews, 'winners'>) {
  // Without winners there is no strip at all, not an empty coloured band.
  if (winners.length === 0) return
  // One sentence for each winner, joined by a wide space into a single line for the marquee. Two
  // winners thus give two sentences in one running text.
  const text = winners.map(({ phone, prize }) => `Khách hàng ${phone} đã trúng ${prize}`)
  return (
    <div className="mb-8 bg-linear-to-r from-[#e5101d] to-[#ff4651] text-14 text-white">
      <div className="mask-x-from-90% px-10">
        <Marquee text={text.join('\u2003')} speed={60} gap={20} rest={1000} />
      </div>
    </div>
  )
}
