/*
 * Builds the sale's tab: what is selling now with a countdown, what comes next with its opening
 * time, then instructions and banners. SaleHome loads the news when it mounts and shows a spinner
 * or a retry page until there is a good answer. Sale draws everything from that one answer and
 * keeps only the chosen tab as state, so switching tabs sends no request. The time left becomes a
 * fixed moment as soon as the answer arrives, which keeps the countdown right however often it is
 * mounted again.
 */
import { useEffect, useState } from 'react'
import { SuggestBanner } from '@/common/help/suggest-banner'
import { PreferentialList } from '@/common/redeem/preferential-list'
import { PlainCountdown } from '@/common/ui/countdown/plain-countdown'
import { AnimatedSize } from '@/common/ui/kit/animated-size'
import { Icon } from '@/common/ui/media/icon'
import { ImageEx } from '@/common/ui/media/image-ex'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { formatCurrencyD } from '@/platform/format/money'
import { router } from '@/platform/navigation/router'
import { ok } from '@/platform/result/result'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { EventBanners } from '../../base/banners/event-banners'
import type { Category } from '../../base/catalogue/category'
import type { TabProps } from '../../base/frame/services'
import { openPage } from '../../base/utility-pages'
import { NothingHere } from '../boards/nothing-here'
import { Pill } from '../pill'
import { fetchSale, type SaleNews, type SaleProduct } from '../sale-api'
import { trackSaleHome } from '../track-sale'

/** What is sold for a thousand đồng today, and what comes next. */
export function SaleHome({ category, link: { href } }: TabProps) {
  // It wraps fetchTimedSale() rather than fetchSale(), so that the end of the sale is worked out
  // once for each load and not at each render.
  const sale = useOwnBloc(() => new Fetched(fetchTimedSale))
  const { isLoading, answer } = useBloc(sale)
  // The `void` matters: React takes what an effect returns for its cleanup, and a promise is not
  // one.
  useEffect(() => void sale.load(), [sale])
  // Tracks again when the category or the link changes; a category without an id counts as
  // 'sodo-1k'.
  useEffect(() => trackSaleHome(category.id ?? 'sodo-1k', href), [category, href])
  // A good answer is looked at before `isLoading`, so the spinner and the retry page appear only
  // while there is none.
  if (answer?.ok) return <Sale {...answer.value} category={category} />
  return (
    <div className="flex min-h-360 grow flex-col justify-center">
      {isLoading ? <CentredSpinner /> : <ErrorLoadingPage onRetry={() => void sale.load()} />}
    </div>
  )
}

interface TimedSale {
  news: SaleNews
  /** When the running sale ends, in milliseconds since 1970: whatever is looked at meanwhile. */
  endsAt: number
}

async function fetchTimedSale() {
  const answer = await fetchSale()
  // A failure is passed on untouched, so the retry page appears just as it would for the plain
  // request.
  if (!answer.ok) return answer
  // The service gives the seconds that are left. With 90 of them, the sale ends 90,000 ms after
  // the answer came; with no running sale, the end is the moment of the answer itself.
  const endsAt = Date.now() + (answer.value.selling?.timeRemain ?? 0) * 1000
  return ok<TimedSale>({ news: answer.value, endsAt })
}

function Sale({ news, endsAt, category }: TimedSale & { category: Category }) {
  // This one flag moves the underline, picks the products and decides between the countdown and
  // the opening time.
  const [isSelling, setIsSelling] = useState(true)
  const { selling, coming, instruction, instructionLink, footerImage } = news
  // Either half of the news may be absent. It then counts as an empty list, which hides the strip
  // with the time and shows NothingHere instead of the cards.
  const products = (isSelling ? selling : coming)?.products ?? []
  return (
    <>
      <EventBanners category={category.id ?? 'sodo-1k'} />
      <div role="tablist" className="relative flex h-40 shrink-0 border-line border-b-2 bg-white text-14">
        {[true, false].map((isOfSelling) => (
          <button
            key={String(isOfSelling)}
            type="button"
            role="tab"
            aria-selected={isOfSelling === isSelling}
            onClick={() => setIsSelling(isOfSelling)}
            className="grow basis-0 text-muted aria-selected:font-bold aria-selected:text-brand"
          >
            {isOfSelling ? 'Đang bán' : 'Sắp mở bán'}
          </button>
        ))}
        <span
          className={`absolute -bottom-2 left-0 h-2 w-1/2 bg-brand transition-transform duration-500 ${isSelling ? '' : 'translate-x-full'}`}
        />
      </div>
      {products.length > 0 && (
        <div className="flex h-40 items-center justify-center gap-8 bg-white text-14 text-utility-ink">
          {isSelling ? (
            <>
              Kết thúc sau
              <div className="h-22 w-100">
                <PlainCountdown
                  type="one_block"
                  until={endsAt}
                  textColor="#ffffff"
                  backgroundColor="#3f4b53"
                />
              </div>
            </>
          ) : (
            <>
              Mở bán vào
              {coming?.opensAt && <Pill>{coming.opensAt}</Pill>}
            </>
          )}
        </div>
      )}
      {products.length === 0 ? (
        <NothingHere text="Chưa có sản phẩm nào" />
      ) : (
        <ul className="flex flex-col gap-12 p-16">
          {products.map((product) => (
            <ProductCard
              key={product.id ?? product.slug}
              product={product}
              isSelling={isSelling}
              onTap={() => void openPage('saleProduct', { slug: product.slug, category })}
            />
          ))}
        </ul>
      )}
      <PreferentialList hasGraySpacing className="bg-white pb-12" />
      {(instruction.length > 0 || instructionLink) && (
        <Instruction pictures={instruction} link={instructionLink} />
      )}
      {footerImage && <ImageEx url={footerImage} fit="cover" className="mb-8 w-full" />}
      <SuggestBanner category="sodo-1k" position="category" />
    </>
  )
}

interface ProductCardProps {
  product: SaleProduct
  /**
   * Changes only the colours of the label: a product that isn't on sale yet can still be tapped
   * and opens its page.
   */
  isSelling: boolean
  onTap: () => void
}

/**
 * The whole card is one button, so what looks like a button inside it is a plain span, as HTML
 * allows no button within another. A missing price leaves its place blank, while the original
 * price is always written out.
 */
const ProductCard = ({ product, isSelling, onTap }: ProductCardProps) => (
  <li>
    <button
      type="button"
      onClick={onTap}
      className="flex w-full gap-12 overflow-hidden rounded-8 bg-white text-left text-14 text-utility-ink shadow-[0_1px_4px_#0000001f]"
    >
      <ImageEx url={product.imageUrl} fit="cover" width={120} height={120} />
      <span className="flex min-w-0 grow flex-col py-8 pr-12">
        <span className="line-clamp-2">{product.name}</span>
        <span className="mt-auto flex flex-wrap items-baseline gap-x-8">
          <b className="text-16">{product.price !== undefined && formatCurrencyD(product.price)}</b>
          <s className="text-12 text-faint">{formatCurrencyD(product.originalPrice)}</s>
        </span>
        <span
          className={`mt-4 flex h-25 w-100 items-center justify-center self-end rounded-4 text-12 ${isSelling ? 'bg-brand text-white' : 'bg-surface text-faint'}`}
        >
          Tham gia ngay
        </span>
      </span>
    </button>
  </li>
)

interface InstructionProps {
  /**
   * With no pictures there is nothing to unfold, and the toggle is left out. Sale draws the
   * section only if there is a picture or a link.
   */
  pictures: SaleNews['instruction']
  link: string | undefined
}

/** How the sale goes: in pictures below the title, and on the page that the title leads to. */
function Instruction({ pictures, link }: InstructionProps) {
  // The toggle's `after:inset-0` layer stretches over the whole title row, so a tap anywhere in it
  // unfolds the pictures. The title link is raised by `z-1`; without that the layer would cover it
  // and take its taps.
  const [isExpanded, setIsExpanded] = useState(false)
  // Shared by the two forms of the title: a button if there is a link to follow, plain bold text
  // if not.
  const title = 'Hướng dẫn tham gia'
  return (
    <section className="mb-8 bg-white">
      <AnimatedSize>
        <div className="relative flex h-50 items-center justify-between px-16 text-14">
          {link ? (
            <button
              type="button"
              onClick={() => void router.show(link)}
              className="relative z-1 flex h-full items-center font-bold text-16 text-utility-ink"
            >
              {title}
              <Icon name="chevronDown" className="size-20 -rotate-90 text-muted" />
            </button>
          ) : (
            <b className="text-16 text-utility-ink">{title}</b>
          )}
          {pictures.length > 0 && (
            <button
              type="button"
              aria-expanded={isExpanded}
              onClick={() => setIsExpanded(!isExpanded)}
              className="text-info after:absolute after:inset-0"
            >
              {isExpanded ? 'Rút gọn' : 'Xem chi tiết'}
            </button>
          )}
        </div>
        {isExpanded && (
          <div className="grid grid-cols-2 gap-4 px-16 pb-16">
            {pictures.map(({ imageUrl }) => (
              <ImageEx
                key={imageUrl}
                url={imageUrl}
                fit="cover"
                className="aspect-[1.207] w-full rounded-20"
              />
            ))}
          </div>
        )}
      </AnimatedSize>
    </section>
  )
}
