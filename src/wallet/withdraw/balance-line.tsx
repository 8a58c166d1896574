/*
 * Shows the balance or asterisks, and keeps the choice in `secrets` under `key`. It starts hidden,
 * reads the stored choice once after mounting, and writes it at each toggle.
 */
import { useEffect, useState } from 'react'
import { Icon } from '@/common/ui/media/icon'
import { formatCurrencyD } from '@/platform/format/money'
import { secrets } from '@/platform/storage/secrets'
import { Hint } from '../base/kit/hint'

/** What can be withdrawn, hidden until the user wants to see it; the wallet keeps that in mind. */
export function BalanceLine({ balance }: { balance: number }) {
  const [isShown, setIsShown] = useState(false)
  // Nothing stored counts as hidden. `void` keeps the promise from being returned, as React would
  // take it for a cleanup function.
  useEffect(() => void secrets.read(key).then((kept) => setIsShown(kept?.includes('true') ?? false)), [])
  const toggle = () => {
    setIsShown(!isShown)
    // `isShown` still has its old value in this call, so it is negated here again.
    void secrets.write(key, String(!isShown))
  }
  return (
    <div className="flex h-56 items-center gap-8 px-16 text-14">
      <span>Số dư khả dụng</span>
      <Hint>
        <b>Số dư khả dụng </b>
        (tương ứng với số dư Ví chính) là số dư bạn có thể rút về thẻ/tài khoản ngân hàng. Tirsel không hỗ trợ
        rút tiền từ Ví khuyến mãi.
      </Hint>
      <b className="grow text-right">{isShown ? formatCurrencyD(balance) : '****'}</b>
      <button
        type="button"
        aria-label={isShown ? 'Ẩn số dư' : 'Hiện số dư'}
        onClick={toggle}
        className="-m-12 p-12 text-muted"
      >
        <Icon name={isShown ? 'eye' : 'eyeOff'} className="size-20" />
      </button>
    </div>
  )
}

const key = 'tirselWithdrawShowAmount'
