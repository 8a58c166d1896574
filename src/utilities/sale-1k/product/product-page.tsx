import { useEffect, useState } from 'react'
import { goodsFailureText } from '@/common/services/goods-client'
import { checkAndDo } from '@/common/session/check-and-do'
import { useTirselUser } from '@/common/session/use-tirsel-user'
import { PlainCountdown } from '@/common/ui/countdown/plain-countdown'
import { useCountdown } from '@/common/ui/countdown/use-countdown'
import { BasePaymentMain } from '@/common/ui/frame/base-payment-main'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { MessageBox } from '@/common/ui/kit/message-box'
import { HtmlView } from '@/common/ui/media/html-view'
import { ImageEx } from '@/common/ui/media/image-ex'
import { Scroller } from '@/common/ui/scroll/scroller'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { formatCurrencyD } from '@/platform/format/money'
import { ok } from '@/platform/result/result'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { after } from '@/platform/time/timer'
import type { Category } from '../../base/catalogue/category'
import { confirm } from '../../base/frame/checkout'
import { wayOn } from '../../base/way-on'
import { Pill } from '../pill'
import { fetchCategories, fetchProduct, type SaleCategory, type SaleProduct } from '../sale-api'
import { trackBuying, trackProduct } from '../track-sale'
import { FriendsCode } from './friends-code'
import { InviteFriends } from './invite-friends'
import { saleCheckout } from './sale-checkout'

interface ProductPageProps {
  slug: string
  category: Category
  inviteCode?: string
}

/** A product of the sale: whether the buyer may have it, and until when. */
export default function ProductPage({ slug, category, inviteCode = '' }: ProductPageProps) {
  const fetched = useOwnBloc(() => new Fetched(() => fetchTimed(slug)))
  const { isLoading, answer } = useBloc(fetched)
  const { userStatus } = useTirselUser()
  // Who signs in or links the wallet may buy other things.
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked for anew with each status
  useEffect(() => void fetched.load(), [fetched, userStatus])

  /** The buyer may have waited for this moment: a lost answer, or a server that is a little late, mustn't spoil it. */
  const loadNextPhase = async (phase: number | undefined, tries = 10) => {
    const next = await fetched.load()
    const isTold = next && (next.product.phase !== phase || next.endsAt > 0)
    if (!isTold && tries > 0 && !fetched.isDisposed) after(3000, () => void loadNextPhase(phase, tries - 1))
  }

  return (
    <BasePaymentMain type="withBar" title="Chi tiết sản phẩm">
      {answer?.ok ? (
        <Product
          {...answer.value}
          category={category}
          givenCode={inviteCode}
          onEnd={() => void loadNextPhase(answer.value.product.phase)}
          // Who has bought it can't have it again.
          onOrdered={() => !fetched.isDisposed && void fetched.load()}
        />
      ) : isLoading || !answer ? (
        <CentredSpinner />
      ) : (
        <ErrorLoadingPage message={goodsFailureText(answer.failure)} onRetry={() => void fetched.load()} />
      )}
    </BasePaymentMain>
  )
}

interface TimedProduct {
  product: SaleProduct
  /** When its phase ends, in milliseconds since 1970; 0 when nobody knows. */
  endsAt: number
}

async function fetchTimed(slug: string) {
  const answer = await fetchProduct(slug)
  if (!answer.ok) return answer
  const { remainTime } = answer.value
  trackProduct(answer.value)
  return ok<TimedProduct>({
    product: answer.value,
    endsAt: remainTime > 0 ? Date.now() + remainTime * 1000 : 0,
  })
}

interface ProductProps extends TimedProduct {
  category: Category
  givenCode: string
  onEnd: () => void
  /** The buyer has been to the payment. */
  onOrdered: () => void
}

function Product({ product, endsAt, category, givenCode, onEnd, onOrdered }: ProductProps) {
  const { name, price, originalPrice, phase, buyable, message, showInviteBlock, content } = product
  const { userStatus } = useTirselUser()
  const [code, setCode] = useState(givenCode)
  const isOnSale = phase === 2
  const isSignedIn = userStatus === 'Linked' || userStatus === 'NotLinked'
  const buy = useOneAtATime(async () => {
    let isBuying = false
    await checkAndDo(() => {
      isBuying = true
    }, category.id)
    if (!isBuying) return
    trackBuying(product)
    await confirm(saleCheckout(product, category, code))
    onOrdered()
  })
  return (
    <div className="flex size-full flex-col text-14 text-utility-ink">
      <Scroller className="min-h-0 grow bg-white">
        <ImageEx
          url="assets/event1k/bg_detail_1k.png"
          fit="cover"
          className="aspect-[2.315] min-h-155 w-full bg-primary"
        />
        <div className="relative -mt-12 rounded-t-12 bg-white px-20 pt-45 pb-12">
          <div className="absolute inset-x-0 -top-134 mx-auto w-fit rounded-4 bg-white p-8 shadow-[0_1px_4px_#0000001f]">
            <ImageEx url={product.imageUrl} fit="cover" width={150} height={150} />
          </div>
          <h1 className="line-clamp-2 min-h-[2lh] font-bold leading-20">{name}</h1>
          {product.category && <CategoryName category={product.category} />}
          <p className="flex items-end gap-10">
            <b className="text-22 text-primary">{price !== undefined && formatCurrencyD(price)}</b>
            <s className="text-12 text-muted">{formatCurrencyD(originalPrice)}</s>
          </p>
          <div className="mt-4 flex items-center justify-between gap-8">
            <ImageEx
              url={`assets/event1k/ic_progressbar_${phases[phase ?? 0] ?? 'finish'}.png`}
              height={24}
            />
            {endsAt > 0 && (
              <div className="flex items-center gap-8 text-12 text-muted">
                {phase === 1 ? 'Mở bán vào' : 'Kết thúc sau'}
                {phase === 1 ? (
                  <Opening at={endsAt} text={product.opensAt} onOpen={onEnd} />
                ) : (
                  <div className="h-22 w-100">
                    <PlainCountdown
                      type="one_block"
                      until={endsAt}
                      textColor="#ffffff"
                      backgroundColor="#3f4b53"
                      onEnd={onEnd}
                    />
                  </div>
                )}
              </div>
            )}
          </div>
        </div>
        <div className="border-surface border-t-8">
          {isOnSale && showInviteBlock && (
            <div className="border-line border-b">
              {!buyable && isSignedIn ? (
                <InviteFriends {...product} />
              ) : (
                <FriendsCode product={product} code={code} onChange={setCode} categoryId={category.id} />
              )}
            </div>
          )}
          <HtmlView html={content} className="px-20 py-10" />
        </div>
      </Scroller>
      {isOnSale && !buyable && message && (
        <div className="bg-white px-20 pt-10">
          <MessageBox isFlat style="sectionWarning" title="Hết lượt" description={message} />
        </div>
      )}
      <BottomButton
        label={wayOn(userStatus, 'Mua ngay')}
        onTap={isOnSale && buyable && price !== undefined ? () => buy() : undefined}
      />
    </div>
  )
}

/** The product knows its category from when it was entered; the list tells what it is called now. */
function CategoryName({ category }: { category: SaleCategory }) {
  const categories = useOwnBloc(() => new Fetched(fetchCategories))
  const { answer } = useBloc(categories)
  useEffect(() => void categories.load(), [categories])
  const listed = answer?.ok ? answer.value.find(({ id }) => id === category.id) : undefined
  return <p className="truncate text-12 text-muted">{(listed ?? category).name}</p>
}

interface OpeningProps {
  /** In milliseconds since 1970. */
  at: number
  text: string | undefined
  onOpen: () => void
}

function Opening({ at, text, onOpen }: OpeningProps) {
  useCountdown(at, onOpen)
  return <Pill>{text}</Pill>
}

const phases = ['finish', 'comming', 'inprogress']
