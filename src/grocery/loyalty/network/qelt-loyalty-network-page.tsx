/*
 * Loads the ranks once an account is certain, and shows a shimmer, the tabs or an error in their
 * place. After a load it may tell the wallets to refresh and may open a popup with news. The
 * fetched answer lives in a bloc owned by the page, and each render picks what to show from it.
 */
import { useEffect, useEffectEvent } from 'react'
import { hasAccount } from '@/grocery/base/core/buyer'
import { groceryAddresses } from '@/grocery/base/core/grocery-addresses'
import { genderTitle } from '@/grocery/base/core/grocery-shared'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { type ArgumentsOf, openPageAlone } from '@/grocery/base/grocery-pages'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { LoyaltyShimmer } from '@/grocery/base/ui/loyalty-shimmer'
import { QeltLoyaltyAppbar } from '@/grocery/base/ui/qelt-loyalty-appbar'
import { formatCurrency } from '@/platform/format/money'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { LoyaltyErrorPage } from '../loyalty-error-page'
import { fetchQeltNetworkInfo, type QeltNetworkError } from './qelt-network-api'
import { QeltNetworkTabs } from './qelt-network-tabs'
import { showLoyaltyPopup } from './show-loyalty-popup'

/** The buyer's rank and points, and what the other ranks give. */
export default function QeltLoyaltyNetworkPage({ prevGlimroBalance = '' }: ArgumentsOf<'ogLoyalty'>) {
  const bloc = useOwnBloc(() => new Fetched(fetchQeltNetworkInfo))
  const { isLoading, answer } = useBloc(bloc)

  const load = async () => {
    // A failed load gives no network here, so neither the signal nor the popup follows.
    const network = await bloc.load()
    const own = network?.tabs[0]
    // Both sides are compared as formatted text, since the previous balance arrives that way: 1250
    // becomes "1.250" and matches a passed "1.250".
    if (own && formatCurrency(own.glimroAmount) !== prevGlimroBalance)
      pubSub.refreshGrelbyWalletBalance.send()
    if (network?.popup.title) await showLoyaltyPopup(network.popup)
  }
  // Without an account nothing is requested and home replaces the page.
  const start = useEffectEvent(async () => {
    if (await hasAccount()) await load()
    else void openPageAlone('ogHomeV2')
  })
  // Runs on mount only. The void keeps the promise from being returned to React as a cleanup.
  useEffect(() => void start(), [])

  if (isLoading) return <LoyaltyShimmer title={title} />
  const network = answer?.ok ? answer.value : undefined
  // Ranks win over an error sent along with them.
  if (network && network.tabs.length > 0) return <QeltNetworkTabs title={title} tabs={network.tabs} />
  return (
    <main className="flex size-full flex-col bg-white">
      <QeltLoyaltyAppbar title={title} />
      {network?.error.isError ? (
        <ServerError error={network.error} />
      ) : (
        <LoadFail onRetry={() => void load()} />
      )}
    </main>
  )
}

const title = 'Chương trình Khách hàng thân thiết Qelt'

/**
 * The button follows the server's link, or leads to the home address when that is empty.
 */
const ServerError = ({ error }: { error: QeltNetworkError }) => (
  <LoyaltyErrorPage
    imageUrl={error.imageUrl}
    title={error.message}
    subtitle={error.details}
    buttonText={error.buttonName}
    onTap={() => void goToUrl(error.deepLink || groceryAddresses.WEB_HOME_URL())}
  />
)

/**
 * Covers a failed request as well as an answer with neither ranks nor an error. Its retry calls
 * load directly, so the account isn't checked again.
 */
const LoadFail = ({ onRetry }: { onRetry: () => void }) => (
  <LoyaltyErrorPage
    image="img_payment_failed"
    title={`Chưa lấy được thông tin hạng của ${genderTitle()}`}
    subtitle={`Có chút lỗi nhỏ. Mời ${genderTitle()} quay lại sau ít phút nhé.`}
    onRetry={onRetry}
    buttonText="Về lại trang chủ"
    onTap={() => void goToUrl(groceryAddresses.WEB_HOME_URL())}
  />
)
