/*
 * Runs the form for a grocery claim from loading its basis to the message that it was filed.
 * `GroceryClaimPage` sets title and tracking by purpose and loads; `ClaimForm` then holds the
 * draft groups, one for each reason, and passes every change through `change`. Going on checks the
 * groups, opens the review page, which does the filing, and ends in a way that depends on whether
 * there is an order number.
 */
import { useEffect, useRef, useState } from 'react'
import { WideButton } from '@/common/ui/kit/buttons'
import { Icon } from '@/common/ui/media/icon'
import { Scroller } from '@/common/ui/scroll/scroller'
import { hideKeyboard, useClose } from '@/platform/navigation/use-route'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { openPage } from '../../../base/care-pages'
import { CarePage } from '../../../base/ui/care-page'
import { showCareMessage } from '../../../base/ui/show-care-message'
import { productsOf } from '../../base/claim'
import { trackClaim } from '../../base/claim-tracking'
import { usualPhotos } from '../../photos/photo-strip'
import { ClaimStart } from '../claim-start'
import type { GroceryClaimPurpose } from '../pages'
import { askToRemove } from './ask-to-remove'
import { type ClaimBasis, fetchBasis } from './claim-basis'
import { showClaimCreated } from './claim-created-sheet'
import { type DraftGroup, isComplete, newGroup, problemOf, reasonsFor, takenFrom } from './draft-groups'
import { GroupFields } from './group-fields'
import { OrderFacts } from './order-facts'

/** Claims single products of an order, under one reason or more. */
export default function GroceryClaimPage(purpose: GroceryClaimPurpose) {
  // The event is for tracking alone; title and name go to the page.
  const { event, ...names } = looks[purpose.purpose]
  const frame = { ...names, look: 'white' } as const
  const orderNumber = purpose.purpose === 'extend' ? undefined : purpose.orderNumber
  const claimId = purpose.purpose === 'extend' ? purpose.claimId : undefined
  // It depends on plain values rather than on `purpose`, so that a new object with the same
  // content doesn't track the event again.
  useEffect(
    () => trackClaim(event, claimId ? { claim_id: claimId } : { order_number: orderNumber }),
    [event, claimId, orderNumber],
  )
  return (
    <ClaimStart {...frame} orderNumber={orderNumber} load={() => fetchBasis(purpose)}>
      {(basis) => <ClaimForm basis={basis} frame={frame} orderNumber={orderNumber} />}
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
  frame: { title: string; name: string; look: 'white' }
  /** Absent when a claim only gets more products. */
  orderNumber: string | undefined
}

function ClaimForm({ basis, frame, orderNumber }: ClaimFormProps) {
  const { order, products, reasons } = basis
  const close = useClose<true>()
  // Made in an initializer since `newGroup` counts up an id at each call. Without reasons there is
  // no group, and `problemOf` then keeps the buyer from going on.
  const [groups, setGroups] = useState(() => (reasons.length > 0 ? [newGroup(products)] : []))
  const [isFiled, setIsFiled] = useState(false)
  const form = useRef<HTMLDivElement>(null)
  // `newGroup` has then already chosen the product, so there is nothing to pick, and a second
  // reason would have no product left.
  const isOnlyProduct = products.length === 1

  // Works on the latest groups, not on those of this render, because it is also called after a
  // page has been open for a while.
  const change = (id: number, by: Partial<DraftGroup>) =>
    setGroups((all) => all.map((group) => (group.id === id ? { ...group, ...by } : group)))
  const add = () => {
    // A reason stands once in a claim, so 3 reasons allow 3 groups at most.
    if (groups.length < reasons.length) setGroups([...groups, newGroup(products)])
    else void showCareMessage('Bạn đã tạo hết lý do khiếu nại.')
  }
  const remove = async ({ id }: DraftGroup) => {
    // The last group stays, as a claim needs at least one reason.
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
    // Turning back answers nothing and leaves the group alone. An empty map is an answer too, and
    // clears its products.
    if (claimed) change(group.id, { claimed })
  })

  const goOn = useOneAtATime(async () => {
    hideKeyboard()
    // Marks all groups as checked before any test, so that their faults show even when the first
    // test already ends this.
    setGroups(groups.map((group) => ({ ...group, isChecked: true })))
    const problem = problemOf(groups)
    if (problem) return showCareMessage(problem)
    if (!groups.every(isComplete)) {
      // The faults appear only once React has rendered the marked groups, so the search waits for
      // the next frame. It finds the topmost fault.
      requestAnimationFrame(() => form.current?.querySelector('[role=alert]')?.scrollIntoView(middle))
      return
    }
    const filed = await openPage('claimReview', { basis, groups })
    if (!filed) return
    // Set before the message is shown, so that the form is already gone behind it and can't be
    // sent twice.
    setIsFiled(true)
    // A claim on an order ends in the sheet, whose way to the shop may close this page. An
    // extension has no order number, so it just gets a message and closes. Both closings answer
    // true.
    if (orderNumber) return showClaimCreated(filed, { orderNumber, leave: () => close(true) })
    await showCareMessage('Bổ sung sản phẩm khiếu nại thành công.')
    close(true)
  })

  // The claim can't be sent again, wherever "back" leads from what was opened for it.
  if (isFiled) return <CarePage {...frame} onBack={() => close(true)} />
  // The limit for photos grows with the order: the usual number, or one for each product in the
  // whole order if that is more. Groups are keyed by id, so removing one doesn't mix up the fields
  // of the others.
  return (
    <CarePage {...frame} isStill footer={<WideButton label="Tiếp tục" onTap={goOn} />}>
      <Scroller ref={form} className="flex flex-col gap-8 bg-line *:bg-white">
        <OrderFacts order={order} />
        {groups.map((group) => (
          <GroupFields
            key={group.id}
            group={group}
            reasons={reasonsFor(group, groups, reasons)}
            mostPhotos={Math.max(usualPhotos, productsOf(order).length)}
            onChooseProducts={isOnlyProduct ? undefined : () => chooseProducts(group)}
            onChange={(by) => change(group.id, by)}
            onRemove={() => void remove(group)}
          />
        ))}
        {!isOnlyProduct && (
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
