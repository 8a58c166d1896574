/*
 * Takes the number, holder and date of a domestic card and checks the number against the bank's
 * settings while it is typed. A complete and accepted card goes to linkDomesticCard. When the
 * first six digits turn out to be an international card's, the user is offered the other form,
 * which takes this page's place.
 */
import { useState } from 'react'
import { nameOnCard } from '../../base/card-check/name-on-card'
import { CardDateField } from '../../base/kit/date-field'
import { Field } from '../../base/kit/field'
import { askUser, showAlert } from '../../base/kit/show-alert'
import { useRequest } from '../../base/kit/use-request'
import { replacePage } from '../../base/wallet-pages'
import { banks } from '../bank-ids'
import { isBanned, isCardOf, isInternational } from '../choice/bank-settings'
import { unsupported } from '../choice/open-link-form'
import { type BankToLink, refusedCard } from './account-page'
import { linkDomesticCard } from './link-domestic-card'
import { LinkFormFrame } from './link-form-frame'

/** Asks for an ATM card, which the national switch links. */
export default function DomesticCardPage({ bank, name, settings }: BankToLink) {
  const { isLoading, send } = useRequest()
  const [number, setNumber] = useState('')
  const [holder, setHolder] = useState(nameOnCard())
  const [date, setDate] = useState('')
  const { bankId = 0, cardLength = 16, hasExpiryDate = false } = bank

  const isFull = number.length === cardLength
  // A banned beginning shows from the seventh digit, but a card of another bank only at full
  // length. With 16 digits, a foreign number therefore raises no error at the fifteenth.
  const isWrong = isBanned(settings, number) || (isFull && !isCardOf(bank, number))
  const type = (text: string) => {
    setNumber(text)
    // Here number is still the value before this change. The offer comes on growing from five
    // digits to six, but not on deleting from seven back to six.
    if (text.length === 6 && number.length < 6 && isInternational(settings, text)) void offerOtherWay()
  }
  const offerOtherWay = async () => {
    const wants = await askUser({
      message: 'Thẻ của bạn là thẻ quốc tế. Bạn có muốn chuyển sang liên kết thẻ quốc tế không?',
      yes: 'Chuyển đổi',
      no: 'Hủy bỏ',
    })
    // The digits don't tell which kind of card it is, so visa stands for all of them. On refusal
    // the typed number stays.
    if (wants) void replacePage('link_international_card', { cardId: banks.visa, settings })
  }
  const submit = () => {
    // Only an explicit true lets the card through.
    if (bank.isActive !== true) return void showAlert({ message: unsupported })
    // This form doesn't ask for an identity number, so it is passed on empty.
    void linkDomesticCard({ bankId, name }, { number, holder, date, identity: '' }, send)
  }
  return (
    <LinkFormFrame
      guide={{ guide: 'napas', bankName: name }}
      isLoading={isLoading}
      isComplete={isFull && !isWrong && holder !== '' && date !== ''}
      onSubmit={submit}
    >
      <Field
        title="Số thẻ"
        kind="atmCard"
        maxLength={cardLength}
        placeholder="Nhập số ở mặt trước thẻ"
        value={number}
        onChange={type}
        error={isWrong ? refusedCard : undefined}
      />
      <Field
        title="Họ và tên"
        kind="name"
        maxLength={50}
        placeholder="Nhập họ và tên"
        value={holder}
        onChange={setHolder}
      />
      <CardDateField
        title={hasExpiryDate ? 'Ngày hết hạn' : 'Ngày phát hành'}
        kind={hasExpiryDate ? 'expiry' : 'issue'}
        value={date}
        onChange={setDate}
      />
    </LinkFormFrame>
  )
}
