import { useEffect, useState } from 'react'
import type { Biometric } from '@/platform/device/biometrics'
import { BiometricIcon } from '../../base/confirm/biometric-icon'
import { usableBiometric } from '../../base/confirm/biometrics'
import { biometricName, showBiometricGuide } from '../../base/confirm/offer-biometrics'

interface BiometricSuggestionProps {
  /** How the order is paid: "Ví Tirsel", "Thanh toán bằng thẻ". */
  methodTitle: string
  onTap: () => void
}

/** Offers to confirm with a finger or the face after all. */
export function BiometricSuggestion({ methodTitle, onTap }: BiometricSuggestionProps) {
  const [kind, setKind] = useState<Biometric>()
  useEffect(() => void usableBiometric().then(setKind), [])
  return (
    <div className="flex flex-col items-center px-32 pt-8 text-center text-12">
      <button
        type="button"
        onClick={onTap}
        className="flex items-center gap-8 p-12 font-medium text-14 text-info"
      >
        <BiometricIcon kind={kind} />
        Xác thực bằng {biometricName(kind)}
      </button>
      <p className="text-muted">
        Bạn sẽ hoàn tất giao dịch nhanh chóng và an toàn với tính năng xác thực {phraseOf(methodTitle)} bằng
        gương mặt hoặc dấu vân tay
      </p>
      <button type="button" onClick={() => void showBiometricGuide()} className="p-12 text-info">
        Xem hướng dẫn
      </button>
    </div>
  )
}

/** The method's title as a part of a sentence. */
const phraseOf = (title: string): string =>
  /thanh toán/i.test(title) ? title.charAt(0).toLowerCase() + title.slice(1) : `thanh toán ${title}`
