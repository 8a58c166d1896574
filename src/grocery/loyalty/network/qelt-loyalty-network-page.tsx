import { useEffect, useEffectEvent } from 'react'
import { isLogin, login } from '@/grocery/core/buyer'
import { goToUrl } from '@/grocery/core/links/go-to-url'
import { OGConfig } from '@/grocery/core/og-config'
import { pushAndRemoveUtilPage } from '@/grocery/core/og-router'
import { genderTitle } from '@/grocery/core/og-shared'
import type { ArgumentsOf } from '@/grocery/core/page-types'
import { pubSub } from '@/grocery/core/pub-sub'
import { LoyaltyShimmerWidget } from '@/grocery/shared/kit/loyalty-shimmer-widget'
import { QeltLoyaltyAppbar } from '@/grocery/shared/kit/qelt-loyalty-appbar'
import { formatCurrency } from '@/platform/format/money'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { LoyaltyErrorPage } from '../loyalty-error-page'
import { fetchQeltNetworkInfo, type QeltNetworkErrorEntity } from './qelt-network-api'
import { QeltNetworkTabs } from './qelt-network-tabs'
import { showLoyaltyPopup } from './show-loyalty-popup'

/** The buyer's rank and points, and what the other ranks give. */
export default function QeltLoyaltyNetworkPage({ prevGlimroBalance = '' }: ArgumentsOf<'ogLoyalty'>) {
  const bloc = useOwnBloc(() => new Fetched(fetchQeltNetworkInfo))
  const { isLoading, answer } = useBloc(bloc)

  const start = useEffectEvent(async () => {
    if (!isLogin() && !(await login())) return pushAndRemoveUtilPage('ogHomeV2')
    const network = await bloc.load()
    const own = network?.tabs[0]
    if (own && formatCurrency(own.glimroAmount) !== prevGlimroBalance)
      pubSub.refreshGrelbyWalletBalance.send()
    if (network?.popup.title) await showLoyaltyPopup(network.popup)
  })
  useEffect(() => void start(), [])

  if (isLoading) return <LoyaltyShimmerWidget title={title} />
  const network = answer?.ok ? answer.value : undefined
  if (network && network.tabs.length > 0) return <QeltNetworkTabs title={title} tabs={network.tabs} />
  return (
    <main className="flex size-full flex-col bg-white">
      <QeltLoyaltyAppbar title={title} />
      {network?.error.isError ? <ServerError error={network.error} /> : <LoadFail />}
    </main>
  )
}

const title = 'Chương trình Khách hàng thân thiết Qelt'

const ServerError = ({ error }: { error: QeltNetworkErrorEntity }) => (
  <LoyaltyErrorPage
    imageUrl={error.imageUrl}
    title={error.message}
    subtitle={error.details}
    buttonText={error.buttonName}
    onTap={() => void goToUrl(error.deepLink || OGConfig.WEB_HOME_URL())}
  />
)

const LoadFail = () => (
  <LoyaltyErrorPage
    image="img_payment_failed"
    title={`Chưa lấy được thông tin hạng của ${genderTitle()}`}
    subtitle={`Có chút lỗi nhỏ. Mời ${genderTitle()} quay lại sau ít phút nhé.`}
    buttonText="Về lại trang chủ"
    onTap={() => void goToUrl(OGConfig.WEB_HOME_URL())}
  />
)
