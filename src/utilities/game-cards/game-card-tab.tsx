import { type ReactNode, useEffect, useRef, useState } from 'react'
import { Domain } from '@/common/services/domain'
import { trackingDigitalCategory } from '@/common/tracking/digital-goods/digital-tracking'
import { useBannerPage } from '@/common/ui/frame/banner-page'
import { Stepper } from '@/common/ui/input/stepper'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { LoadingIndicator } from '@/common/ui/kit/loading-indicators'
import { MessageSectionWarning } from '@/common/ui/kit/warning-messages'
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { answerOrSilence } from '@/platform/navigation/answer-or-silence'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import type { TabProps } from '../base/frame/services'
import { PriceCard } from '../base/price-list/price-card'
import { PriceGrid } from '../base/price-list/price-grid'
import { type Provider, providerNamed } from '../base/price-list/price-list'
import { fetchPriceList } from '../base/price-list/price-list-api'
import { openSite, siteFor } from './game-card-site'

/** Cards for games are chosen here, and paid for on the site that sells them. */
export function GameCardTab({ link }: TabProps) {
  const list = useOwnBloc(() => new Fetched(() => fetchPriceList('game-card')))
  const { isLoading, answer } = useBloc(list)
  const [choice, setChoice] = useState(() => choiceIn(link))
  const page = useBannerPage()
  const prices = useRef<HTMLElement>(null)
  // The app may answer when the site is closed, or never.
  const open = useOneAtATime((url: string) => answerOrSilence(openSite(url), undefined))
  const { href } = link
  useEffect(() => {
    void list.load()
    trackingDigitalCategory('game-card', href)
  }, [list, href])

  if (!answer?.ok) {
    return (
      <div className="flex min-h-360 grow flex-col justify-center bg-white">
        {isLoading ? <LoadingIndicator /> : <ErrorLoadingPage onRetry={() => void list.load()} />}
      </div>
    )
  }
  const { providers, warning } = answer.value
  const provider = providerNamed(providers, choice.provider)
  const price = provider?.products.find(
    (one) =>
      !one.isSoldOut &&
      (choice.productId === undefined ? one.price === choice.price : one.productId === choice.productId),
  )
  const { quantity } = choice

  return (
    <>
      <div className="flex grow flex-col gap-8 py-8 text-14 text-utility-ink">
        <Section title="Chọn nhà cung cấp">
          <ul className="mt-16 grid grid-cols-2 gap-8">
            {providers.map((one) => (
              <li key={one.id}>
                <ProviderTile
                  provider={one}
                  isSelected={one === provider}
                  onTap={() => {
                    setChoice({ provider: one.id, quantity })
                    requestAnimationFrame(() => page?.scrollToPart(prices.current, 50))
                  }}
                />
              </li>
            ))}
          </ul>
        </Section>
        {provider && (
          <PriceCard ref={prices}>
            <PriceGrid
              columns={2}
              prices={provider.products}
              selected={price}
              onSelect={({ productId }) => {
                setChoice({ provider: provider.id, productId, quantity })
                page?.scrollToBottom(50)
              }}
            />
          </PriceCard>
        )}
        <Section
          title="Số lượng thẻ"
          trailing={
            <Stepper
              value={quantity}
              min={1}
              max={mostCards}
              onStep={(isMore) => setChoice({ ...choice, quantity: quantity + (isMore ? 1 : -1) })}
            />
          }
        >
          {warning && <p className="mt-4 text-12 text-primary">{warning}</p>}
        </Section>
        <MessageSectionWarning
          title="Lưu ý"
          message={`Dịch vụ chưa hỗ trợ thanh toán trên ứng dụng.\nNhấn vào "Tiếp tục" để hoàn tất thanh toán trên website ${new URL(Domain.GAME_CARD_URL()).host} bạn nhé.`}
        />
      </div>
      <div className="sticky bottom-0 z-1">
        <BottomButton
          label="Tiếp tục"
          onTap={
            provider && price
              ? () => open(siteFor(link, { provider: provider.id, price: price.price, quantity }))
              : undefined
          }
        />
      </div>
    </>
  )
}

interface GameCardChoice {
  provider: string
  /** Links know the price alone. */
  productId?: string
  price?: number
  quantity: number
}

function choiceIn({ searchParams }: URL): GameCardChoice {
  const quantity = Number(searchParams.get('sl'))
  const price = Number(searchParams.get('gia'))
  return {
    provider: searchParams.get('ncc') ?? '',
    ...(price > 0 && { price: Math.trunc(price) }),
    quantity: Number.isInteger(quantity) ? Math.min(Math.max(quantity, 1), mostCards) : 1,
  }
}

/** Of one purchase. */
const mostCards = 20

interface SectionProps {
  title: string
  trailing?: ReactNode
  children: ReactNode
}

const Section = ({ title, trailing, children }: SectionProps) => (
  <section className="bg-white p-16">
    <div className="flex items-center justify-between">
      <h2 className="font-bold text-16">{title}</h2>
      {trailing}
    </div>
    {children}
  </section>
)

interface ProviderTileProps {
  provider: Provider
  isSelected: boolean
  onTap: () => void
}

const ProviderTile = ({
  provider: { name, logoUrl, promoRate, promoString },
  isSelected,
  onTap,
}: ProviderTileProps) => (
  <BouncingButton
    label={name}
    scaleFactor={0.9}
    aria-pressed={isSelected}
    onPressed={onTap}
    className="relative grid aspect-82/37 min-h-0 w-full grid-rows-1 rounded-4 border border-line-strong py-16 aria-pressed:border-2 aria-pressed:border-brand"
  >
    <ImageEx url={logoUrl} className="size-full" />
    {promoRate > 0 && (
      <span className="absolute top-0 right-0 h-19 w-38 rounded-tr-4 rounded-bl-8 bg-error text-10 text-white leading-19">
        {promoString}
      </span>
    )}
  </BouncingButton>
)
