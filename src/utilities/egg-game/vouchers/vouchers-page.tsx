/*
 * Loads the vouchers when the page opens and shows them as a list, or an error page from which the
 * same load can be started again. The page owns the `Fetched` that holds the answer. The list and
 * its rule sheet both end in `redeemVoucher`.
 */
import { useEffect } from 'react'
import { RedeemList } from '@/common/redeem/redeem-list'
import { showRedeemRuleSheet } from '@/common/redeem/rule-sheet'
import { goodsFailureText } from '@/common/services/goods-client'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { hideKeyboard, useLifecycle } from '@/platform/navigation/use-route'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { fetchVouchers } from '../game-api'
import { eggSounds } from '../game-files'
import { GamePanel } from '../kit/game-panel'
import { redeemVoucher } from './redeem-voucher'

/** What the buyer has won. */
export default function VouchersPage() {
  const vouchers = useOwnBloc(() => new Fetched(fetchVouchers))
  // `void` keeps the promise from being returned, since React takes what an effect returns for its
  // cleanup.
  useEffect(() => void vouchers.load(), [vouchers])
  // `redeemVoucher` pauses the sounds on the way out, so they go on when the buyer comes back.
  useLifecycle({ onResume: () => eggSounds.resume() })
  // A failure gives way to the list while a retry runs; `codes` is undefined until an answer is
  // ok.
  const { answer, isLoading } = useBloc(vouchers)
  return (
    <GamePanel ground={paper} title="Bộ sưu tập" titleName="eb_voucher_title.png">
      {answer && !answer.ok && !isLoading ? (
        <ErrorLoadingPage message={goodsFailureText(answer.failure)} onRetry={() => void vouchers.load()} />
      ) : (
        <RedeemList
          isNew
          codes={answer?.ok ? (answer.value.result ?? []) : undefined}
          onApply={redeemVoucher}
          onRule={(voucher) => {
            hideKeyboard()
            void showRedeemRuleSheet(voucher, {
              onApply: () => redeemVoucher(voucher),
              markSelected: false,
            })
          }}
        />
      )}
    </GamePanel>
  )
}

const paper = ['eb_bg_voucher.png']
