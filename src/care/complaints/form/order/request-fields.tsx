/*
 * Renders the fields for what a buyer asks of an order: the kind of request, the amount with the
 * place it goes to, and a free description. It holds no claim of its own: each edit goes up
 * through `onChange` as the changed fields, and comes back in `claim`. Where the buyer may choose
 * the refund method, choosing one stores it and then opens the page that asks for its account.
 * What that page answers is stored in a second step, and the box below the method shows it and can
 * open the page again.
 */
import type { ReactNode } from 'react'
import { TextField } from '@/common/ui/input/text-field'
import { ImageEx } from '@/common/ui/media/image-ex'
import { groupDigits } from '@/platform/format/money'
import { hideKeyboard } from '@/platform/navigation/use-route'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { openPage } from '../../../base/care-pages'
import { OpeningField, SelectField } from '../../../base/ui/select-field'
import { showCareMessage } from '../../../base/ui/show-care-message'
import { showOptions } from '../../../base/ui/show-options'
import type { Choice } from '../../base/claim-detail'
import { type ClaimedOrder, choosesMethod, type OrderClaim, typeOf, wantsMoney } from './order-claim'
import { networkLogo, refundMethods, shortNameOf } from './refund'

interface RequestFieldsProps {
  claim: OrderClaim
  order: ClaimedOrder
  /**
   * Gets just the fields that change, to be merged into the claim. One choice of a method may call
   * it twice, first with the method and later with the account, so the second merge must start
   * from the result of the first.
   */
  onChange: (by: Partial<OrderClaim>) => void
}

/** What the buyer asks for and why and, where that is money, how much and where it shall go. */
export function RequestFields({ claim, order, onChange }: RequestFieldsProps) {
  const { reason, amount, detail } = claim
  const type = typeOf(claim, order.isGrocery)
  // The amount is kept as a number, and 0 is shown as an empty field. Typing "0150a0" leaves
  // "01500", then "1500" without its leading zero, which is grouped for display; `onChange` strips
  // the grouping again and stores 1500. Clearing the field stores 0, since `Number('')` is 0.
  return (
    <>
      <SelectField
        label="Yêu cầu"
        hint="Chọn yêu cầu bạn muốn đề xuất"
        options={reason?.claimTypes.map(({ id, name }) => ({ key: String(id), text: name })) ?? []}
        chosen={type && { key: String(type.id), text: type.name }}
        onChoose={({ key }) => onChange({ typeId: Number(key) })}
        onTap={reason ? undefined : () => void showCareMessage('Bạn hãy chọn lý do muốn khiếu nại trước.')}
      />
      {wantsMoney(claim, order) && (
        <>
          <TextField
            label="Số tiền"
            placeholder="Nhập số tiền bạn muốn nhận lại"
            inputMode="numeric"
            maxLength={15}
            value={amount > 0 ? groupDigits(String(amount)) : ''}
            format={(text) => groupDigits(text.replace(/\D/g, '').replace(/^0+/, ''))}
            onChange={(text) => onChange({ amount: Number(text.replace(/\D/g, '')) })}
            after="đ"
          />
          {choosesMethod(order) ? (
            <RefundFields claim={claim} order={order} onChange={onChange} />
          ) : (
            <p className="text-warning">
              * Đơn hàng thanh toán Online - Hoàn tiền về phương thức thanh toán ban đầu.
            </p>
          )}
        </>
      )}
      <TextField
        label="Chi tiết"
        placeholder="Mô tả chi tiết"
        rows={4}
        maxLength={1000}
        value={detail}
        onChange={(detail) => onChange({ detail })}
      />
    </>
  )
}

function RefundFields({ claim, order: { check }, onChange }: RequestFieldsProps) {
  const { method } = claim
  // The method comes as an argument because `claim` may still hold the former one when
  // `chooseMethod` calls this. Turning back answers nothing, and the claim then keeps the account
  // it had.
  const openAccount = useOneAtATime(async (method: Choice) => {
    const found = await askForAccount(method, claim, check)
    if (found) onChange(found)
  })
  const chooseMethod = async () => {
    hideKeyboard()
    const title = 'Phương thức hoàn tiền'
    // Options have strings as keys while the methods have numbers, so keys are turned into strings
    // here and compared as strings below.
    const options = check.refundMethods.map(({ key, text }) => ({ key: String(key), text }))
    const option = await showOptions({ title, options, chosen: method && String(method.key) })
    // Without an option from the list, the method at hand stays and its account is asked for
    // again. Where there was none either, nothing happens.
    const chosen = check.refundMethods.find(({ key }) => String(key) === option?.key) ?? method
    if (!chosen) return
    // The method is stored before its account is known, so it stays chosen even when the buyer
    // turns back from the account page.
    onChange({ method: chosen })
    openAccount(chosen)
  }
  return (
    <>
      <OpeningField
        label="Phương thức hoàn tiền"
        hint="Chọn phương thức hoàn tiền"
        text={method?.text}
        onTap={() => void chooseMethod()}
      />
      {method && <Account method={method.key} claim={claim} onChange={() => openAccount(method)} />}
    </>
  )
}

/** Asks where a refund of that kind goes; nothing when the buyer turns back. */
async function askForAccount(
  method: Choice,
  { bank, account, network }: OrderClaim,
  { refundAccounts: accounts, cardTypes: networks }: ClaimedOrder['check'],
): Promise<Partial<OrderClaim> | undefined> {
  // The bank account has a field of its own, but wallet and phone share `account`. One chosen for
  // the wallet is therefore already marked when the buyer changes to a phone refund.
  switch (method.key) {
    case refundMethods.bank: {
      const chosen = await openPage('refundBank', { account: bank })
      return chosen && { bank: chosen }
    }
    case refundMethods.wallet: {
      const chosen = await openPage('refundAccount', { accounts, chosen: account, isForWallet: true })
      return chosen && { account: chosen }
    }
    // Both kinds need a phone and its network, and the page's answer already has the two fields of
    // the claim, so it goes back as it is.
    case refundMethods.topUp:
    case refundMethods.card:
      return openPage('refundPhone', { accounts, networks, chosen: { account, network } })
    default:
      return undefined
  }
}

interface AccountProps {
  method: number
  claim: OrderClaim
  onChange: () => void
}

/** Where the refund goes, as it was chosen. */
function Account({ method, claim: { bank, account, network }, onChange }: AccountProps) {
  // The bank itself is optional in a bank account, so the box waits until one is there.
  if (method === refundMethods.bank && bank?.bank)
    return (
      <AccountBox title="Thông tin chuyển khoản" onChange={onChange}>
        {bank.bank.imageUrl && <ImageEx url={bank.bank.imageUrl} width={80} className="shrink-0" />}
        <div className="min-w-0 wrap-anywhere">
          <p>
            {shortNameOf(bank.bank.text)} - {bank.branch}
          </p>
          <p>Số TK: {bank.number}</p>
          <p>Tên TK: {bank.holder}</p>
        </div>
      </AccountBox>
    )
  if (method === refundMethods.wallet && account)
    return (
      <AccountBox title="Thông tin Tirsel" onChange={onChange}>
        {account.text}
      </AccountBox>
    )
  // The network is checked too: after a change from the wallet, `account` may be set while no
  // network has been chosen.
  if ((method === refundMethods.topUp || method === refundMethods.card) && account && network)
    return (
      <AccountBox
        title={method === refundMethods.card ? 'Thông tin thẻ cào' : 'Thông tin nạp tiền'}
        onChange={onChange}
      >
        <ImageEx url={networkLogo(network)} alt={network.text} width={70} height={30} />
        {account.text}
      </AccountBox>
    )
  // No box as long as the chosen method lacks its account; the method field above remains the way
  // to it.
  return null
}

interface AccountBoxProps {
  title: string
  onChange: () => void
  children: ReactNode
}

const AccountBox = ({ title, onChange, children }: AccountBoxProps) => (
  <section className="rounded-8 bg-surface p-12">
    <header className="mb-8 flex justify-between gap-8">
      <b>{title}</b>
      <button type="button" onClick={onChange} className="text-info">
        Thay đổi
      </button>
    </header>
    <div className="flex items-center gap-12">{children}</div>
  </section>
)
