/*
 * The form that claims a whole order, from the order's check to the page that confirms the filing.
 * `ClaimStart` runs `load`, whose result gives `ClaimForm` the checked order and a `file` function
 * made for it. The form keeps one `OrderClaim` in state, tests it with `problemOf` and sends it
 * through `file`. Once that succeeds, `FiledOrderClaim` is drawn in the form's place, with the
 * claim that was really sent.
 */
import { useEffect, useState } from 'react'
import { WideButton } from '@/common/ui/kit/buttons'
import { MediumLabelledIconButton } from '@/common/ui/kit/icon-buttons'
import { hideKeyboard, useClose } from '@/platform/navigation/use-route'
import { mapResult } from '@/platform/result/result'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { CarePage } from '../../../base/ui/care-page'
import { SelectField } from '../../../base/ui/select-field'
import { showCareMessage } from '../../../base/ui/show-care-message'
import { trackClaim } from '../../base/claim-tracking'
import { useFiling } from '../../base/use-filing'
import { CameraIcon } from '../../photos/photo-icons'
import { addPhotos, PhotoStrip } from '../../photos/photo-strip'
import { checkOrder, isGroceryOrder } from '../check-order'
import { ClaimStart } from '../claim-start'
import { type FiledClaim, fileOrderClaim, findFiled } from '../file-claim'
import { type File, type Filed, fileOnce } from '../file-once'
import { tellFailure } from '../tell-failure'
import { FiledOrderClaim } from './filed-order-claim'
import { type ClaimedOrder, type OrderClaim, problemOf, summaryOf, written } from './order-claim'
import { OrderHeader } from './order-header'
import { RequestFields } from './request-fields'

interface OrderClaimPageProps {
  orderNumber: string
  orderType: string
}

/** Claims an order as a whole. */
export default function OrderClaimPage({ orderNumber, orderType }: OrderClaimPageProps) {
  useEffect(() => trackClaim('create_claim', { order_number: orderNumber }), [orderNumber])
  const isGrocery = isGroceryOrder(orderType)
  const frame = {
    title: 'Khiếu nại đơn hàng',
    name: 'cec_create_claim_screen',
    look: isGrocery ? 'white' : 'red',
  } as const
  // `fileOnce` remembers a filed claim and one sent without an answer, so it is made here, with
  // the check, and not while the form renders: a fresh one would forget both and could send the
  // claim twice. The look-up compares with the number of reasons claimed at this moment: with 1
  // now, finding 2 later means the claim has arrived.
  const load = async () =>
    mapResult(await checkOrder(orderNumber, orderType), (check) => ({
      order: { orderNumber, isGrocery, check },
      file: fileOnce(
        (claim: OrderClaim) => {
          // The same body is sent and summed up, so analytics describe what the service got,
          // without the account's number and holder.
          const body = written(claim, { orderNumber, isGrocery, check })
          return fileOrderClaim(orderNumber, body, summaryOf(body))
        },
        () => findFiled({ orderNumber, orderType }, check.claimedGroups.length),
      ),
    }))
  return (
    <ClaimStart {...frame} orderNumber={orderNumber} load={load}>
      {(basis) => <ClaimForm {...basis} frame={frame} />}
    </ClaimStart>
  )
}

interface ClaimFormProps {
  order: ClaimedOrder
  file: File<OrderClaim, FiledClaim>
  frame: { title: string; name: string; look: 'red' | 'white' }
}

function ClaimForm({ order, file, frame }: ClaimFormProps) {
  const { isGrocery, check } = order
  // Closes with `true`, and only from the page shown after filing, so the opener can tell a filed
  // claim from a form that was left.
  const close = useClose<true>()
  const filing = useFiling()
  // Starts without reason, request or refund method; `problemOf` asks for what the order needs.
  const [claim, setClaim] = useState<OrderClaim>({ amount: 0, detail: '', photos: [] })
  const [filed, setFiled] = useState<Filed<OrderClaim, FiledClaim>>()
  // Merges into the latest state, not the one of this render, so photo changes that come in later
  // don't undo what was typed meanwhile.
  const change = (by: Partial<OrderClaim>) => setClaim((claim) => ({ ...claim, ...by }))
  const setPhotos = (photos: OrderClaim['photos']) => change({ photos })

  const send = useOneAtATime(async () => {
    hideKeyboard()
    // Checked before anything is sent: the buyer gets one message at a time, the first that
    // applies, and the form stays as it is.
    const problem = problemOf(claim, order)
    if (problem) return showCareMessage(problem)
    const answer = await filing(file(claim))
    // May hold an earlier input than the claim on screen: if a first try got no answer and the
    // next one finds it had arrived, `input` is what that first try sent.
    if (answer.ok) setFiled(answer.value)
    else await tellFailure(answer.failure)
  })

  if (filed)
    return (
      <FiledOrderClaim filed={filed.claim} claim={filed.input} order={order} onLeave={() => close(true)} />
    )
  // Choosing a reason also clears `typeId`, because the requests on offer belong to the reason. A
  // grocery order skips the request fields, and its photo button names no minimum.
  const { reason, photos } = claim
  return (
    <CarePage {...frame} footer={<WideButton label="Gửi yêu cầu" onTap={send} />}>
      <OrderHeader order={order} />
      <div className="flex flex-col gap-16 p-16">
        <h2 className="text-16 font-medium text-ink">Thông tin yêu cầu</h2>
        <SelectField
          label="Lý do"
          hint="Chọn lý do bạn muốn khiếu nại"
          options={check.reasons.map(({ id, name }) => ({ key: String(id), text: name }))}
          chosen={reason && { key: String(reason.id), text: reason.name }}
          onChoose={({ key }) =>
            change({ reason: check.reasons.find(({ id }) => String(id) === key), typeId: undefined })
          }
        />
        {!isGrocery && <RequestFields claim={claim} order={order} onChange={change} />}
        {photos.length > 0 ? (
          <PhotoStrip photos={photos} onChange={setPhotos} isAddFirst />
        ) : (
          <MediumLabelledIconButton
            style="Secondary"
            label={`Thêm hình ảnh thực tế${isGrocery ? '' : ' (tối thiểu 1)'}`}
            icon={<CameraIcon />}
            textStyle="text-14 font-bold"
            onTap={() => void addPhotos(photos, setPhotos)}
          />
        )}
      </div>
    </CarePage>
  )
}
