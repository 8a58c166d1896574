import { useEffect, useRef, useState } from 'react'
import { WideButton } from '@/common/ui/kit/buttons'
import { Icon } from '@/common/ui/media/icon'
import { Scroller } from '@/common/ui/scroll/scroller'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { formatCurrencyD } from '@/platform/format/money'
import { hideKeyboard } from '@/platform/navigation/use-route'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { openPage } from '../../../base/care-pages'
import { CarePage } from '../../../base/ui/care-page'
import { CopyableText } from '../../../base/ui/copyable-text'
import { FactRow } from '../../../base/ui/fact-row'
import { showCareMessage } from '../../../base/ui/show-care-message'
import { ClaimGroupView } from '../../base/claim-group-view'
import { trackClaim } from '../../base/claim-tracking'
import { ClaimStart, useLeave } from '../claim-start'
import type { GroceryClaimPurpose } from '../pages'
import { tellFailure } from '../tell-failure'
import { askToRemove } from './ask-to-remove'
import { type ClaimBasis, fetchBasis } from './claim-basis'
import { showClaimCreated } from './claim-created-sheet'
import {
  type DraftGroup,
  isComplete,
  newGroup,
  problemOf,
  reasonsFor,
  takenFrom,
  written,
} from './draft-groups'
import { GroupFields } from './group-fields'

/** Claims single products of an order, under one reason or more, and shows the claim once more before it is sent. */
export default function GroceryClaimPage(purpose: GroceryClaimPurpose) {
  const { title, name, event } = looks[purpose.purpose]
  const orderNumber = purpose.purpose === 'extend' ? undefined : purpose.orderNumber
  const claimId = purpose.purpose === 'extend' ? purpose.claimId : undefined
  useEffect(
    () => trackClaim(event, claimId ? { claim_id: claimId } : { order_number: orderNumber }),
    [event, claimId, orderNumber],
  )
  return (
    <ClaimStart title={title} name={name} orderNumber={orderNumber} load={() => fetchBasis(purpose)}>
      {(basis) => <ClaimForm basis={basis} title={title} name={name} orderNumber={orderNumber} />}
    </ClaimStart>
  )
}

const looks = {
  create: {
    title: 'Tạo khiếu nại',
    name: 'cec_create_claim_with_sku_screen',
    event: 'create_claim_with_sku',
  },
  reopen: { title: 'Tạo khiếu nại', name: 'cec_reopen_claim_with_sku_screen', event: 'reopen_claim' },
  extend: {
    title: 'Bổ sung sản phẩm khiếu nại',
    name: 'cec_update_claim_with_sku_screen',
    event: 'update_claim',
  },
} as const

interface ClaimFormProps {
  basis: ClaimBasis
  title: string
  name: string
  /** Absent when a claim only gets more products. */
  orderNumber: string | undefined
}

function ClaimForm({ basis, title, name, orderNumber }: ClaimFormProps) {
  const { order, products, reasons, file } = basis
  const leave = useLeave<true>()
  const [groups, setGroups] = useState(() => (reasons.length > 0 ? [newGroup(products)] : []))
  const [step, setStep] = useState<'writing' | 'confirming' | 'filed'>('writing')
  const form = useRef<HTMLDivElement>(null)
  const isOnlyProduct = products.length === 1

  const change = (id: number, by: Partial<DraftGroup>) =>
    setGroups((all) => all.map((group) => (group.id === id ? { ...group, ...by } : group)))
  const add = () => {
    if (groups.length < reasons.length) setGroups([...groups, newGroup(products)])
    else void showCareMessage('Bạn đã tạo hết lý do khiếu nại.')
  }
  const remove = async ({ id }: DraftGroup) => {
    if (groups.length < 2) return showCareMessage('Bạn phải chọn ít nhất 1 lý do khiếu nại.')
    if (await askToRemove('reason')) setGroups((all) => all.filter((group) => group.id !== id))
  }
  const chooseProducts = useOneAtATime(async (group: DraftGroup) => {
    hideKeyboard()
    const claimed = await openPage('claimProducts', {
      products,
      claimed: group.claimed,
      taken: takenFrom(group, groups),
    })
    if (claimed) change(group.id, { claimed })
  })

  const goOn = () => {
    hideKeyboard()
    setGroups(groups.map((group) => ({ ...group, isChecked: true })))
    const problem = problemOf(groups)
    if (problem) void showCareMessage(problem)
    else if (groups.every(isComplete)) setStep('confirming')
    else requestAnimationFrame(() => form.current?.querySelector('[role=alert]')?.scrollIntoView(middle))
  }
  const send = useOneAtATime(async () => {
    const answer = await withSpinner(file(groups.map(written)))
    if (!answer.ok) return tellFailure(answer.failure)
    setStep('filed')
    if (orderNumber) return showClaimCreated(answer.value, { orderNumber, leave: () => leave(true) })
    await showCareMessage('Bổ sung sản phẩm khiếu nại thành công.')
    leave(true)
  })

  // The claim can't be sent again, wherever "back" leads from what was opened for it.
  if (step === 'filed') return <CarePage title={title} onBack={() => leave(true)} />
  const isWriting = step === 'writing'
  return (
    <CarePage
      title={isWriting ? title : 'Xác nhận'}
      name={name}
      isStill
      onBack={isWriting ? undefined : () => setStep('writing')}
      footer={<WideButton label={isWriting ? 'Tiếp tục' : 'Xác nhận'} onTap={isWriting ? goOn : send} />}
    >
      <Scroller ref={form} key={step} className="flex flex-col gap-8 bg-line *:bg-white">
        <section className="flex flex-col gap-12 p-16">
          <h2 className="border-b border-line pb-16 text-16 font-medium text-ink">Thông tin khiếu nại</h2>
          <FactRow label="Mã đơn hàng">
            <CopyableText text={order.number} />
          </FactRow>
          <FactRow label="Người nhận">
            {order.buyerName} - {order.buyerPhone}
          </FactRow>
          <FactRow label="Tổng tiền hàng">{formatCurrencyD(order.total)}</FactRow>
        </section>
        {groups.map((group) =>
          isWriting ? (
            <GroupFields
              key={group.id}
              group={group}
              reasons={reasonsFor(group, groups, reasons)}
              onChooseProducts={isOnlyProduct ? undefined : () => chooseProducts(group)}
              onChange={(by) => change(group.id, by)}
              onRemove={() => void remove(group)}
            />
          ) : (
            <ClaimGroupView key={group.id} group={shown(group)} />
          ),
        )}
        {isWriting && !isOnlyProduct && (
          <button
            type="button"
            onClick={add}
            className="flex items-center justify-center gap-8 p-16 text-info"
          >
            <Icon name="addCircle" className="size-20" />
            Thêm lý do
          </button>
        )}
      </Scroller>
    </CarePage>
  )
}

const middle: ScrollIntoViewOptions = { block: 'center', behavior: 'smooth' }

/** As the claim will show it. */
const shown = ({ reason, claimed, photos, detail }: DraftGroup) => ({
  reason: reason?.name ?? '',
  products: [...claimed].map(([product, quantity]) => ({ ...product, quantity })),
  evidences: photos.map(({ url }, order) => ({ order, name: '', url })),
  detail,
})
