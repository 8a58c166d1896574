import type { Choice } from '../../base/claim-detail'
import { ChoicePage } from './choice-page'

interface AccountPageProps {
  accounts: readonly Choice[]
  chosen?: Choice | undefined
  /** The refund goes to the buyer's e-wallet. */
  isForWallet?: boolean
}

/** Which of the buyer's phone numbers gets the refund. */
export default function AccountPage({ accounts, chosen, isForWallet = false }: AccountPageProps) {
  return (
    <ChoicePage
      title="Chọn số nhận hoàn tiền"
      name="cec_choose_refunt_account_screen"
      choices={accounts}
      chosen={chosen}
      missing="Hãy chọn 1 số điện thoại để hoàn tiền."
      header={
        isForWallet && (
          <p className="bg-[#eaf6ee] p-16 text-[#1c8717]">
            Nhận <b>1</b> lượt rút tiền miễn phí khi hoàn tiền qua Tirsel
          </p>
        )
      }
    />
  )
}
