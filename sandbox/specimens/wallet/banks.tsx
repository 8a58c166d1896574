import type { ReactNode } from 'react'
import { UserInfo } from '@/common/session/host-records'
import { banks } from '@/wallet/banks/bank-ids'
import { fetchBankSettings } from '@/wallet/banks/choice/bank-settings'
import { openLinkForm } from '@/wallet/banks/choice/open-link-form'
import { guides } from '@/wallet/banks/help/guides'
import { showGuide } from '@/wallet/banks/help/show-guide'
import { LinkFlow } from '@/wallet/banks/link-flow'
import { restartBridge } from '@/wallet/base/client/wallet-bridge'
import { launched } from '@/wallet/base/session/of-launch'
import { updateSession } from '@/wallet/base/session/wallet-session'
import { openPage } from '@/wallet/base/wallet-pages'
import { bankNames } from '../../answers/wallet/bank-catalogue'
import { linkOf } from '../../answers/wallet/linked-banks'
import { walletUser } from '../../answers/wallet/session'
import { connectPhone } from '../../connect-phone'
import { buyer } from '../../host-state'
import { SpecimenButton } from '../../specimen-button'

async function openForm(id: number) {
  const settings = await fetchBankSettings()
  if (settings.ok) openLinkForm({ id, name: bankNames.get(id) }, settings.value)
}

const shown: Readonly<Record<string, Readonly<Record<string, () => unknown>>>> = {
  Links: {
    'All links': () => openPage('bank_linking'),
    'Another link': () => openPage('choose_bank'),
    'To be verified': () => openPage('verify_bank_link', { bank: linkOf(17, 1) }),
    Linked: () =>
      new LinkFlow().showLinked({ message: 'Bạn đã hoàn tất liên kết thẻ Vietinbank với Tirsel.' }),
    'Not linked': () => new LinkFlow().showFailure(),
    'Nobody knows': () => new LinkFlow().showPending(),
  },
  'Forms: cards of VietinBank that end in 51 are registered first, the code 000000 is wrong': {
    VietinBank: () => openForm(banks.vietinBank),
    Sacombank: () => openForm(banks.sacombank),
    'MB Bank': () => openForm(banks.mbBank),
    Techcombank: () => openForm(banks.techcombank),
    'ACB, an ATM card': () => openForm(17),
    Visa: () => openForm(banks.visa),
    'By number': () => openPage('link_by_number'),
    SmartPay: () => openPage('link_smartpay'),
    'Card shared with VietinBank': () => openPage('vietinbank_cobrand'),
  },
  'At the bank': {
    Vietcombank: () => openPage('direct_bank_link', { bankId: banks.vietcombank }),
    BIDV: () => openPage('direct_bank_link', { bankId: banks.bidv }),
    'Sacombank directly': () => openPage('direct_bank_link', { bankId: banks.sacombank }),
    Agribank: () => openPage('agribank_link'),
    'Vietcombank taken off': () => openPage('vietcombank_remove_help'),
  },
  Guides: Object.fromEntries(
    (Object.keys(guides) as (keyof typeof guides)[]).map((name) => [`Guide ${name}`, () => showGuide(name)]),
  ),
}

async function begin(open: () => unknown): Promise<void> {
  connectPhone()
  launched.send()
  await restartBridge()
  const { phone, fullName } = UserInfo.read(buyer)
  const { accountId } = walletUser
  updateSession({ phone, fullName, accountId, merchantToken: 'sandbox', walletToken: 'sandbox' })
  await open()
}

export default Object.fromEntries(
  Object.entries(shown).map(([title, buttons]) => [
    title,
    <div key={title} className="flex flex-wrap gap-8">
      {Object.entries(buttons).map(([name, open]) => (
        <SpecimenButton key={name} onTap={() => begin(open)}>
          {name}
        </SpecimenButton>
      ))}
    </div>,
  ]),
) satisfies Record<string, ReactNode>
