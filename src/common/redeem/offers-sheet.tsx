import { type ReactNode, useState } from 'react'
import { ImageEx } from '@/common/ui/media/image-ex'
import { showActionSheet } from '@/common/ui/popup/action-sheets'
import { useClose } from '@/platform/navigation/use-route'
import type { Cubit } from '@/platform/state/cubit'
import { useBloc } from '@/platform/state/use-bloc'
import type { GiftCode, GiftCodeData } from './gift-code'
import { GiftCodeBottomSheet } from './gift-code-bottom-sheet'
import { GiftItem } from './gift-item'
import type { RedeemCode } from './redeem-code'
import { NoCodes, RedeemList } from './redeem-list'
import { showGiftRuleSheet, showRedeemRuleSheet } from './rule-sheet'

interface Gifts {
  heading: Pick<GiftCodeData, 'title' | 'content'>
  /** The server may find more of them while the sheet stands open. */
  gifts: Cubit<readonly GiftCode[]>
  /** Runs when the sheet has closed. */
  onApply: (gift: GiftCode) => void
}

/** Shows the gifts that a payment has earned. */
export const showGiftCodeSheet = (gifts: Gifts): Promise<unknown> =>
  showActionSheet(<GiftCodeSheet {...gifts} />, springing)

/** Shows the buyer's personal codes. `onApply` runs when the sheet has closed. */
export const showPrivateCodeSheet = (
  codes: readonly RedeemCode[],
  onApply: (code: RedeemCode) => void,
): Promise<unknown> => showActionSheet(<PrivateCodeSheet codes={codes} onApply={onApply} />, springing)

const springing = { overlay: true, duration: 1000, curve: 'cubic-bezier(0.34, 1.56, 0.64, 1)' }

function GiftCodeSheet({ heading, gifts, onApply }: Gifts) {
  const close = useClose()
  const items = useBloc(gifts)
  const apply = (gift: GiftCode) => {
    close()
    onApply(gift)
  }
  return (
    <OffersSheet
      count={items.length}
      title={heading.title}
      content={heading.content}
      picture="assets/cashback/ic_gift_code.png"
      background="assets/cashback/bg_gift_code.png"
    >
      {items.length === 0 ? (
        <NoCodes />
      ) : (
        <ul className="flex flex-col gap-18 px-12 pt-4 pb-58">
          {items.map((gift, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: gifts have no ids, and new ones come at the end
            <li key={place}>
              <GiftItem
                gift={gift}
                isNew
                onApply={() => apply(gift)}
                onRule={() => void showGiftRuleSheet(gift, () => apply(gift))}
              />
            </li>
          ))}
        </ul>
      )}
    </OffersSheet>
  )
}

interface PrivateCodeSheetProps {
  codes: readonly RedeemCode[]
  onApply: (code: RedeemCode) => void
}

function PrivateCodeSheet({ codes, onApply }: PrivateCodeSheetProps) {
  const close = useClose()
  const apply = (code: RedeemCode) => {
    close()
    onApply(code)
  }
  return (
    <OffersSheet
      count={codes.length}
      title="Khám phá ngay"
      content={'Tiện ích - Zorvo có nhiều mãi ưu đãi hot\ndành cho bạn hôm nay'}
      picture="assets/cashback/voucher.png"
      background="assets/cashback/bgPopup1K.png"
    >
      <RedeemList
        codes={codes}
        isNew
        markSelected
        onApply={apply}
        onRule={(code) => void showRedeemRuleSheet(code, { onApply: () => apply(code) })}
      />
    </OffersSheet>
  )
}

interface OffersSheetProps {
  count: number
  title: string | undefined
  content: string | undefined
  /** Lies across the sheet's upper edge. */
  picture: string
  background: string
  children: ReactNode
}

/** One or two offers need little room. With more, the first drag pulls the sheet up, and then the list scrolls. */
function OffersSheet({ count, title, content, picture, background, children }: OffersSheetProps) {
  const [place, setPlace] = useState({ top: 0.5, isExpanded: false })
  const top = innerWidth > 320 ? heights.get(count) : undefined
  if (top !== undefined && (top !== place.top || place.isExpanded)) setPlace({ top, isExpanded: false })

  return (
    <GiftCodeBottomSheet
      heightFactor={place.top}
      isExpanded={place.isExpanded}
      onExpand={() => setPlace({ top: 0.25, isExpanded: true })}
      image={picture}
    >
      <div className="px-16 text-center">
        <h2 className="text-20 font-bold">{title}</h2>
        <p className="mt-8 mb-16 whitespace-pre-line text-14 leading-[1.6] text-body">{content}</p>
      </div>
      <div className="relative">
        <ImageEx url={background} fit="fill" className="absolute inset-0 size-full" />
        <div className="relative">{children}</div>
      </div>
    </GiftCodeBottomSheet>
  )
}

/** How much of the screen stays free above so many offers. */
const heights = new Map([
  [1, 0.53],
  [2, 1 / 3],
])
