/*
 * Opens a sheet in which the buyer picks one gift, and gives that gift to whoever awaits
 * chooseGift. The sheet loads the product again and lists the gifts of the answer, not those of
 * the product it was given. The selection is a place in that list: the tapped one, else that of
 * the earlier gift, else the first.
 */
import { useEffect, useState } from 'react'
import { AnimatedSize } from '@/common/ui/kit/animated-size'
import { MediumButton } from '@/common/ui/kit/buttons'
import { Icon } from '@/common/ui/media/icon'
import { ImageEx } from '@/common/ui/media/image-ex'
import { showTopupActionSheet } from '@/common/ui/popup/action-sheets'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { formatCurrencyD } from '@/platform/format/money'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import { useClose } from '@/platform/navigation/use-route'
import type { Result } from '@/platform/result/result'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { BaseTopupBottomSheet } from '../../base/pickers/base-topup-bottom-sheet'
import { type Gift, type Product, priceOf, worthOf } from '../delivery-records'

/**
 * product serves only for the price in the footer, since the gifts come from load. quantity is the
 * number of pieces paid for, so orderProduct passes 1 for gas.
 */
interface GiftSheetProps {
  product: Product
  quantity: number
  note: string
  /** Chosen until the buyer takes another one, if it is still offered. */
  before: Gift | undefined
  /** Asks for the product as it is sold at the buyer's place now. */
  load: () => Promise<Result<Product | undefined, HttpFailure | Refusal>>
}

/** Lets the buyer choose what comes with a product; nothing when they turn back. */
export const chooseGift = (props: GiftSheetProps): Promise<Gift | undefined> =>
  showTopupActionSheet<Gift>(<GiftSheet {...props} />)

function GiftSheet({ product, quantity, note, before, load }: GiftSheetProps) {
  const close = useClose<Gift>()
  const fetched = useOwnBloc(() => new Fetched(load))
  const { isLoading, answer } = useBloc(fetched)
  // void keeps the promise from being returned to React, which takes only a cleanup function from
  // an effect. The retry button calls the same load.
  useEffect(() => void fetched.load(), [fetched])
  // Empty while loading, after a failure, and when the answer has no product or no gifts. The view
  // tells these apart by answer.ok, so the text about no gifts left appears only after a good
  // answer.
  const gifts = (answer?.ok && answer.value?.gifts) || []
  const [tapped, setTapped] = useState<number>()
  // A gift without a code never matches, or two missing codes would count as the same gift. The
  // result is -1 when the earlier gift is no longer offered.
  const kept = gifts.findIndex(({ code }) => code !== undefined && code === before?.code)
  // If the earlier gift is second, kept and place are both 1. A tap on the first sets tapped to 0,
  // which ?? keeps, where || would fall back to 1. With no match, -1 is raised to 0 and the first
  // gift is preselected.
  const place = tapped ?? Math.max(kept, 0)
  // Undefined when the list is empty; the footer then shows no sum, and the button is disabled and
  // has no handler.
  const gift = gifts[place]

  // The footer takes the gift's worth off each piece: at 50000 with a gift worth 5000 and three
  // pieces, (50000 - 5000) * 3 = 135000.
  return (
    <BaseTopupBottomSheet title="Quà tặng kèm" titleFontSize={16}>
      <div className="flex h-[75dvh] flex-col text-14 text-utility-ink">
        <p className="px-16 py-8 text-center text-12 text-muted">{note}</p>
        <div className="min-h-0 grow overflow-y-auto overscroll-contain px-16">
          {answer?.ok ? (
            <ul className="flex flex-col gap-8">
              {gifts.length === 0 && <li className="py-32 text-center text-muted">Không còn quà tặng nào</li>}
              {gifts.map((gift, at) => (
                <li key={gift.code ?? at}>
                  <GiftItem gift={gift} isChosen={at === place} onTap={() => setTapped(at)} />
                </li>
              ))}
            </ul>
          ) : isLoading ? (
            <CentredSpinner />
          ) : (
            <ErrorLoadingPage onRetry={() => void fetched.load()} />
          )}
        </div>
        <footer className="flex items-center justify-between border-line border-t px-16 pt-8 pb-[max(8px,env(safe-area-inset-bottom))]">
          <p className="text-12 text-muted">
            Tạm tính
            <b className="block text-18 text-brand">
              {gift && formatCurrencyD((priceOf(product) - worthOf(gift)) * quantity)}
            </b>
          </p>
          <MediumButton
            style={gift ? 'Primary' : 'Disable'}
            label="Tiếp tục"
            onTap={gift && (() => close(gift))}
            className="w-1/2"
          />
        </footer>
      </div>
    </BaseTopupBottomSheet>
  )
}

interface GiftItemProps {
  gift: Gift
  isChosen: boolean
  onTap: () => void
}

/**
 * Only the chosen gift lists the products it brings, so choosing another one folds this list and
 * changes the height inside AnimatedSize. A product without a quantity is shown as 1.
 */
const GiftItem = ({ gift, isChosen, onTap }: GiftItemProps) => (
  <AnimatedSize>
    <button
      type="button"
      aria-pressed={isChosen}
      onClick={onTap}
      className="w-full rounded-8 bg-surface p-12 text-left"
    >
      <span className="flex items-center gap-12">
        <Icon
          name={isChosen ? 'radioOn' : 'radioOff'}
          className={`size-24 ${isChosen ? 'text-brand' : 'text-muted'}`}
        />
        <ImageEx url={gift.icon} width={40} height={40} />
        <span className="min-w-0 grow">
          {gift.title}
          <b className="block text-brand">{gift.priceLabel.replace('Đ', 'đ')}</b>
        </span>
      </span>
      {isChosen &&
        gift.products?.map(({ sku, name, image, quantity }, place) => (
          <span key={sku ?? place} className="mt-8 flex items-center gap-12 border-line border-t pt-8 pl-36">
            <ImageEx url={image} width={40} height={40} />
            <span className="min-w-0 grow">
              {name}
              <span className="block text-muted">Số lượng: {quantity ?? 1}</span>
            </span>
          </span>
        ))}
    </button>
  </AnimatedSize>
)
