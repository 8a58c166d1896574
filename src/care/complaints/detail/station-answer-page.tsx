import { useState } from 'react'
import { WideButton } from '@/common/ui/kit/buttons'
import { useClose } from '@/platform/navigation/use-route'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { careClient } from '../../base/services/care-client'
import { careFailureText, careMayHaveActed } from '../../base/services/care-failure'
import { CarePage } from '../../base/ui/care-page'
import { LongTextField } from '../../base/ui/long-text-field'
import { SelectField } from '../../base/ui/select-field'
import { showCareMessage } from '../../base/ui/show-care-message'
import type { Option } from '../../base/ui/show-options'
import { Claim } from '../base/claim'
import type { Choice } from '../base/claim-detail'
import { useFiling } from '../base/use-filing'

interface StationAnswerPageProps {
  claimId: number
  isValid: boolean
  /** Why it may be invalid. */
  reasons: readonly Choice[]
}

/** A pickup station says whether a grocery claim is valid. Closes with true when it may have changed the claim. */
export default function StationAnswerPage({ claimId, isValid, reasons }: StationAnswerPageProps) {
  const close = useClose<true>()
  const filing = useFiling()
  const [reason, setReason] = useState<Option>()
  const [note, setNote] = useState('')
  const [isRefused, setIsRefused] = useState(false)
  /** No answer has come: it may have arrived all the same. */
  const [isUnknown, setIsUnknown] = useState(false)

  const send = useOneAtATime(async () => {
    if (!isValid && !reason) return setIsRefused(true)
    const answer = await filing(
      sendStationAnswer({
        claim_id: claimId,
        status: isValid ? 1 : 2,
        ...(reason && { reason: Number(reason.key) }),
        ...(note && { station_note: note }),
      }),
    )
    if (answer.ok) return close(true)
    if (careMayHaveActed(answer.failure)) setIsUnknown(true)
    await showCareMessage(careFailureText(answer.failure))
  })

  return (
    <CarePage
      title={isValid ? 'Ghi chú' : 'Chi tiết từ chối khiếu nại'}
      name="cec_station_confirm_claim_screen"
      look="white"
      onBack={isUnknown ? () => close(true) : undefined}
      footer={<WideButton label={isValid ? 'Gửi thông tin' : 'Xác nhận không hợp lệ'} onTap={send} />}
    >
      <div className="flex flex-col gap-24 p-16">
        {!isValid && (
          <SelectField
            label="Lý do từ chối khiếu nại (*)"
            hint="Chọn lý do từ chối"
            options={reasons.map(({ key, text }) => ({ key: String(key), text }))}
            chosen={reason}
            onChoose={(chosen) => {
              setReason(chosen)
              setIsRefused(false)
            }}
            error={isRefused ? 'Vui lòng chọn lý do từ chối.' : undefined}
          />
        )}
        <LongTextField
          label={isValid ? 'Thông tin bổ sung (không bắt buộc)' : 'Giải thích chi tiết'}
          placeholder={isValid ? 'Bạn muốn nói thêm gì về khiếu nại?' : 'Vì sao bạn từ chối khiếu nại này?'}
          maxLength={3000}
          value={note}
          onChange={setNote}
        />
      </div>
    </CarePage>
  )
}

const sendStationAnswer = (body: object) => careClient('claims').post('confirm-claim', body, { as: Claim })
