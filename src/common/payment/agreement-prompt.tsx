import { type ReactNode, useEffect, useState } from 'react'
import { CheckBox } from '@/common/ui/input/check-box'
import { showWebViewScreen } from '@/common/web-view/web-view-screen'
import { getConfig } from './config-api'

interface AgreementPromptProps {
  /** Trains have terms of their own. */
  category: string
  /** What stands below, for instance the button that pays. */
  children: (isAgreed: boolean) => ReactNode
}

/** Asks the buyer to agree to the terms before paying. They do until they say otherwise. */
export function AgreementPrompt({ category, children }: AgreementPromptProps) {
  const [isAgreed, setIsAgreed] = useState(true)
  const terms = useTermsAddress(category)
  return (
    <div>
      <div className="flex min-h-50 items-center gap-8 bg-white px-16 text-12">
        <CheckBox isChecked={isAgreed} onChange={setIsAgreed} label="Đồng ý với điều khoản mua dịch vụ" />
        <p>
          Tôi đã đọc &amp; đồng ý với{' '}
          <button
            type="button"
            disabled={!terms}
            className="py-12 text-info disabled:text-faint"
            onClick={() => terms && void showWebViewScreen({ url: terms })}
          >
            điều khoản mua dịch vụ
          </button>
        </p>
      </div>
      <div className="h-8 bg-line" />
      {children(isAgreed)}
    </div>
  )
}

/** Nothing until it is known. */
function useTermsAddress(category: string): string | undefined {
  const [service, setService] = useState<{ paymentTermsUrl?: string; trainPaymentTermsUrl?: string }>()
  useEffect(() => {
    void getConfig().then((config) => config.ok && setService(config.value.serviceConfig))
  }, [])
  return category === 'train' ? service?.trainPaymentTermsUrl : service?.paymentTermsUrl
}
