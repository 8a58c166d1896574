/*
 * Collects a bank, a term and a new credit card, adds the card, and then has the order paid with
 * it in terms. The bank and period chosen earlier only fill in the first state; from then on the
 * page keeps its own. On confirmation the number is checked against the bank, the card is added,
 * and the added card is chosen as the payment, each step running only if the one before succeeded.
 * The page closes with the checkout's answer and otherwise stays open with the form as it was.
 */
import { useState } from 'react'
import { addCard } from '@/checkout/base/card/add-card'
import { CardForm } from '@/checkout/base/card/card-form'
import { digitsOf, emptyCard, isCardRight } from '@/checkout/base/card/card-rules'
import { showLink } from '@/checkout/base/checkout-channel'
import { CheckoutLoading } from '@/checkout/base/checkout-loading'
import type { CheckoutAnswer, CheckoutModel } from '@/checkout/base/checkout-model'
import type { ArgumentsOf } from '@/checkout/base/checkout-pages'
import { checkout } from '@/checkout/base/checkout-session'
import { trackChange } from '@/checkout/base/checkout-tracking'
import { SheetHeader } from '@/checkout/base/sheet-header'
import { AppBar } from '@/common/ui/frame/app-bar'
import { CheckBox } from '@/common/ui/input/check-box'
import { Switch } from '@/common/ui/input/switch'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { CloseButton } from '@/common/ui/kit/close-button'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { HtmlView } from '@/common/ui/media/html-view'
import { showSheet } from '@/common/ui/popup/show-sheet'
import { Scroller } from '@/common/ui/scroll/scroller'
import { showToast } from '@/common/ui/toast/show-toast'
import { DateTime } from '@/platform/format/date-time'
import { useClose } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { chooseAddedCard } from '../choose-payment'
import { SelectBox } from './select-box'

/** Takes a credit card with which the order is paid in terms, at the bank that has issued it. */
export default function InstallmentCardPage(first: ArgumentsOf<'installmentCard'>) {
  const { model, isLoading } = useBloc(checkout)
  // Bank and period share one state because they are valid only together: a change of bank may
  // have to change the period in the same step.
  const [{ bankId, period }, setTerm] = useState(first)
  const [card, setCard] = useState(emptyCard)
  const isWalletLinked = model?.payment.methods.isWalletLinked ?? false
  // The linked wallet decides only the starting position. This state isn't adjusted if the model
  // changes later; from then on the switch and `onUnsaved` set it.
  const [isSaved, setIsSaved] = useState(isWalletLinked)
  const [isAgreed, setIsAgreed] = useState(true)
  const close = useClose<CheckoutAnswer>()
  const act = useOneAtATime((action: () => Promise<unknown>) => action())
  // Has to come after the hooks above, since React needs the same hooks in the same order at every
  // render. Below it `model` is known to be there.
  if (!model) return null

  const banks = model.payment.installmentBanks
  // Undefined when no bank has this id. The terms are then an empty list, and `confirm` refuses
  // the card.
  const bank = banks.find(({ id }) => id === bankId)
  /** Each bank has terms of its own. */
  const chooseBank = (id: number) => {
    // Keeps the period if the new bank offers it, else takes that bank's first. With 6 chosen, a
    // bank with 3, 6 and 12 leaves it at 6, while one with 3 and 9 sets it to 3. A bank without
    // terms gives 0, which `canConfirm` rejects.
    const periods = banks.find((bank) => bank.id === id)?.terms.map((term) => term.period) ?? []
    setTerm({ bankId: id, period: periods.includes(period) ? period : (periods[0] ?? 0) })
  }
  // The order matters: the bank is checked before anything is sent, and the payment can be chosen
  // only with the card that `addCard` returns.
  const confirm = async () => {
    // The first six digits have to be among the bank's `cardBins`: 4111 1111 1111 1111 is looked
    // up as 411111. An unknown bank takes the same way out, because the lookup then yields
    // undefined.
    if (!bank?.cardBins.includes(digitsOf(card.number).slice(0, 6))) {
      return showToast(
        'Rất tiếc, số thẻ này không đúng ngân hàng đã chọn hoặc chưa hỗ trợ trả góp lãi suất 0%',
        { status: 'error' },
      )
    }
    // Works with the card, switch and model of the render in which the button was tapped; edits
    // made while it is waiting don't reach this call.
    const added = await addCard(
      { card, isSaved, customer: model.customer, token: model.token },
      {
        // Only the status `fail` is tracked here; other statuses pass without a record.
        onAnswer: (status) => status === 'fail' && trackChange('payment', false),
        // Turns the switch off on the page as well, so the next confirmation sends `isSaved` as
        // false.
        onUnsaved: () => setIsSaved(false),
      },
    )
    // Without an added card the page stays open, and the buyer can correct the form and confirm
    // again.
    if (!added) return
    // Undefined means that the payment wasn't changed. The failure is tracked, and the page stays
    // open, as closing would need an answer to pass on.
    const answer = await chooseAddedCard(added, period)
    if (answer) close(answer)
    else trackChange('payment', false)
  }

  // Worked out at every render, so the card's expiry is held against the present time. While it is
  // false the button gets no handler at all.
  const canConfirm = isAgreed && period > 0 && isCardRight(card, DateTime.now())
  return (
    <div className="relative flex size-full flex-col bg-surface">
      <AppBar title="Trả góp 0%" centerTitle leading={<CloseButton className="m-12" />} />
      <Scroller className="min-h-0 grow">
        <div className="flex flex-col gap-8 pb-16 text-14">
          <section className="flex flex-col gap-16 bg-white p-16">
            <h2 className="font-bold">Ngân hàng và kỳ hạn</h2>
            <SelectBox
              label="Ngân hàng phát hành thẻ"
              options={banks.map(({ id, name }) => ({ value: id, label: name }))}
              value={bankId}
              onChange={chooseBank}
            />
            <SelectBox
              label="Kỳ hạn thanh toán"
              options={bank?.terms.map(({ period, label }) => ({ value: period, label })) ?? []}
              value={period}
              onChange={(period) => setTerm({ bankId, period })}
            />
          </section>
          <section className="flex flex-col gap-16 bg-white p-16">
            <h2 className="font-bold">Thông tin thẻ thanh toán</h2>
            <CardForm card={card} onChange={setCard} />
          </section>
          {isWalletLinked && <SaveCard isSaved={isSaved} onToggle={() => setIsSaved(!isSaved)} />}
          <CheckBox isChecked={isAgreed} onChange={setIsAgreed} className="gap-12 bg-white p-16">
            <HtmlView
              html={model.installmentConditions.agreeLabel}
              onLinkTap={() => showConditions(model.installmentConditions)}
            />
          </CheckBox>
        </div>
      </Scroller>
      <BottomButton label="Xác nhận" onTap={canConfirm ? () => act(confirm) : undefined} />
      <CheckoutLoading isShown={isLoading} />
    </div>
  )
}

/**
 * Keeps no state of its own, so that the page can also turn the switch off when a card couldn't be
 * saved.
 */
const SaveCard = ({ isSaved, onToggle }: { isSaved: boolean; onToggle: () => void }) => (
  <section className="bg-white p-16">
    <div className="flex items-center justify-between">
      Lưu thông tin bảo mật thẻ
      <Switch label="Lưu thông tin bảo mật thẻ" isOn={isSaved} onToggle={onToggle} />
    </div>
    <p className="mt-12 flex items-center gap-8 rounded-8 bg-info-tint p-12 text-12">
      <StatusIcon status="information" size={12} />
      Tất cả thông tin thẻ được mã hóa và lưu bảo mật.
    </p>
  </section>
)

type Conditions = CheckoutModel['installmentConditions']

/**
 * The sheet gives no result that matters here, so its promise is dropped on purpose with `void`.
 */
const showConditions = (conditions: Conditions) =>
  void showSheet(<ConditionsSheet {...conditions} />, { label: conditions.title })

/**
 * The height is fixed and only the middle part scrolls, so the header stays in view however long
 * the conditions are.
 */
const ConditionsSheet = ({ title, content }: Conditions) => (
  <div className="flex h-[80dvh] flex-col px-16">
    <SheetHeader title={title} />
    <div className="-mx-16 min-h-0 grow overflow-y-auto overscroll-contain p-16">
      <HtmlView html={content} onLinkTap={showLink} className="text-14" />
    </div>
  </div>
)
