/*
 * Shows the outcome of a winning turn: a title, the voucher as a ticket, and buttons to play on or
 * open the collection. The backdrop stands outside `Suspense` and is there at once, while the rest
 * waits for the opened egg. Without a voucher the title and buttons still appear, just no ticket.
 * Each way out closes the play page first.
 */
import { useEffect, useRef } from 'react'
import { ExpiryDate } from '@/common/redeem/code-ticket'
import { getCategoryName, type RedeemCode } from '@/common/redeem/redeem-code'
import { CodeTitle } from '@/common/redeem/redeem-item'
import { PopIn } from '@/common/ui/motion/appear'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { useClose } from '@/platform/navigation/use-route'
import { openPage } from '../../base/utility-pages'
import type { TurnResult } from '../game-api'
import { letters } from '../kit/letters'
import { PackButton } from '../kit/pack-button'
import { PackPicture } from '../kit/pack-picture'
import { redeemVoucher } from '../vouchers/redeem-voucher'
import { Suspense } from './suspense'

/** There was a voucher in the egg. */
export function WonView({ voucher }: Pick<TurnResult, 'voucher'>) {
  const close = useClose()
  // Only a cashback voucher has its own title picture; other types and a missing voucher share the
  // general one. Both fall back to the same heading.
  const title = voucher?.type === 'cashback' ? 'eb_win_title_cashback.png' : 'eb_win_title.png'
  return (
    <>
      <PackPicture name="eb_light_black.png" className="absolute inset-0 m-auto w-full" />
      <Suspense>
        <PopIn>
          <PackPicture
            name={title}
            alt="Chúc mừng bạn!"
            className="w-screen"
            instead={<h1 className={`text-[36px] text-[#ffe45c] ${letters.title}`}>Chúc mừng bạn!</h1>}
          />
        </PopIn>
        {voucher && <Ticket voucher={voucher} />}
        <div className="mt-50 flex justify-center gap-16">
          <PackButton
            name="eb_btn_continue_play.png"
            label="Chơi tiếp"
            height="h-40"
            onPressed={() => close()}
          />
          <PackButton
            name="eb_btn_collection_2.png"
            label="Bộ sưu tập"
            height="h-40"
            onPressed={() => {
              // Closing comes before opening, so that the collection isn't stacked on a finished
              // turn and going back from it doesn't lead there.
              close()
              void openPage('eggVouchers')
            }}
          />
        </div>
      </Suspense>
    </>
  )
}

/**
 * The left part only informs; the right part is the button that redeems. It is mounted by
 * `Suspense` together with the other children, which fixes the moment its clock starts.
 */
function Ticket({ voucher }: { voucher: RedeemCode }) {
  const close = useClose()
  const shownAt = useRef(0)
  useEffect(() => {
    // Taken in an effect, so it marks when the ticket was mounted and later redraws don't move it.
    // `Suspense` mounts it about 2250 ms after the view appears, so the 1750 ms below let a press
    // through from about 4000 ms, roughly a second after `inert` is lifted.
    shownAt.current = performance.now()
  }, [])
  // An empty category leaves its line out, and the rest spreads over the ticket's height.
  const category = getCategoryName(voucher)
  return (
    <div className="mt-10 flex h-100 w-289">
      <div className="relative flex w-188 flex-col justify-evenly pr-10 pb-10 pl-20">
        <PackPicture
          name="eb_left_voucher.png"
          className="absolute inset-0 size-full object-fill"
          instead={<span className="absolute inset-0 rounded-l-8 bg-white" />}
        />
        {category && <p className="relative mt-8 truncate font-bold text-14 text-ink">{category}</p>}
        <div className="relative">
          <CodeTitle code={voucher} />
        </div>
        <div className="relative">
          <ExpiryDate {...voucher} />
        </div>
      </div>
      <BouncingButton
        scaleFactor={0.9}
        label="Dùng ngay"
        className="relative w-101"
        onPressed={() => {
          // Who still taps for the egg doesn't mean the voucher.
          if (performance.now() - shownAt.current < 1750) return
          // The page goes first, so whatever redeeming shows doesn't open over the finished turn.
          // `voucher` is held by this closure and stays usable after the close.
          close()
          redeemVoucher(voucher)
        }}
      >
        <PackPicture
          name="eb_right_voucher.png"
          className="absolute inset-0 size-full object-fill"
          instead={
            <span className="absolute inset-0 flex items-center justify-center rounded-r-8 bg-[#ffbe00] font-bold text-14">
              Dùng ngay
            </span>
          }
        />
      </BouncingButton>
    </div>
  )
}
