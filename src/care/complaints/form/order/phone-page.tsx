/*
 * Collects the phone number and the network for a refund to a phone, and closes with both
 * together. Each field opens a page of its own through `openPage` and keeps the answer in state
 * here. The opener gets nothing until the buyer confirms, and confirming asks for the number
 * first, then the network.
 */
import { useState } from 'react'
import { WideButton } from '@/common/ui/kit/buttons'
import { useClose } from '@/platform/navigation/use-route'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { openPage } from '../../../base/care-pages'
import { CarePage } from '../../../base/ui/care-page'
import { OpeningField } from '../../../base/ui/select-field'
import { showCareMessage } from '../../../base/ui/show-care-message'
import type { Choice } from '../../base/claim-detail'
import type { PhoneAccount } from './refund'

interface PhonePageProps {
  accounts: readonly Choice[]
  networks: readonly Choice[]
  /**
   * May hold just one of the two, or be absent; what is there fills its field at the start.
   */
  chosen?: Partial<PhoneAccount> | undefined
}

/** The phone that gets the refund as credit or as a card's code. */
export default function PhonePage({ accounts, networks, chosen = {} }: PhonePageProps) {
  const close = useClose<PhoneAccount>()
  const [account, setAccount] = useState(chosen.account)
  const [network, setNetwork] = useState(chosen.network)
  // Leaving the opened page without an answer gives undefined, and the account chosen before is
  // kept. The network below is treated alike.
  const chooseAccount = useOneAtATime(async () =>
    setAccount((await openPage('refundAccount', { accounts, chosen: account })) ?? account),
  )
  const chooseNetwork = useOneAtATime(async () =>
    setNetwork((await openPage('refundNetwork', { networks, chosen: network })) ?? network),
  )
  // `PhoneAccount` needs both parts, so the page doesn't close with one missing: an account
  // without a network gets the message on networks and stays chosen.
  const confirm = () => {
    if (!account) void showCareMessage('Hãy chọn 1 số điện thoại để hoàn tiền.')
    else if (!network) void showCareMessage('Hãy chọn 1 nhà mạng để hoàn tiền.')
    else close({ account, network })
  }
  return (
    <CarePage
      title="Chọn tài khoản để hoàn tiền"
      name="cec_choose_phone_account_screen"
      footer={<WideButton label="Xác nhận" onTap={confirm} />}
    >
      <div className="flex flex-col gap-16 p-16">
        <OpeningField
          label="Số điện thoại"
          hint="Chọn số nhận hoàn tiền"
          text={account?.text}
          onTap={chooseAccount}
        />
        <OpeningField label="Nhà mạng" hint="Chọn nhà mạng" text={network?.text} onTap={chooseNetwork} />
      </div>
    </CarePage>
  )
}
