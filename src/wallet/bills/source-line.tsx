import { formatCurrency } from '@/platform/format/money'
import { Picture } from '../base/kit/picture'
import { BankLogo } from '../base/linked-banks/bank-logo'
import type { BillSource } from './sources'

interface SourceLineProps {
  source: BillSource
  balance: number | undefined
  /** Stands in place of a balance that isn't known. */
  waiting: string
}

/** What pays, with its logo. */
export function SourceLine({ source, balance, waiting }: SourceLineProps) {
  const isWallet = source.type === 'wallet'
  const [kind, value] = isWallet
    ? ['Số dư', balance === undefined ? waiting : `${formatCurrency(balance)} đ`]
    : [kinds[source.type], source.card.cardNumber || '****']
  return (
    <span className="flex items-center gap-10">
      {isWallet ? (
        <Picture url="assets/images/logo_tirsel_circle.svg" width={40} height={40} className="shrink-0" />
      ) : (
        <BankLogo url={source.card.logo} />
      )}
      <span className="min-w-0">
        <span className="block text-12 text-muted">{kind}</span>
        <span className="mt-4 block wrap-anywhere text-balance text-14 font-medium">{value}</span>
      </span>
    </span>
  )
}

const kinds = { bankAccount: 'Liên kết trực tiếp', creditCard: 'Thẻ quốc tế' }
