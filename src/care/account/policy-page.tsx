/*
 * Loads the policy, and once the buyer agrees asks the service for a code. The service may answer
 * with popups first, which are shown one after another until it brings none, the buyer stops or a
 * call fails. Then the code page opens, or, for a buyer without a phone, the deletion is requested
 * directly and the outcome page follows.
 */
import { useEffect, useState } from 'react'
import { baseFailureText } from '@/care/account/account-envelope'
import { showCard } from '@/common/ui/dialog/show-card'
import { useBackOrExit } from '@/common/ui/frame/back-button'
import { CheckBox } from '@/common/ui/input/check-box'
import { WideButton } from '@/common/ui/kit/buttons'
import { HtmlView } from '@/common/ui/media/html-view'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner, withSpinner } from '@/common/ui/state/with-spinner'
import { showToast } from '@/common/ui/toast/show-toast'
import { launchUrl } from '@/platform/device/launch-url'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { openPage } from '../base/care-pages'
import { careMayHaveActed } from '../base/services/care-failure'
import { CarePage } from '../base/ui/care-page'
import { type AccountFailure, fetchPolicy, requestCode, sendCode } from './account-api'
import { closeDeletion } from './account-channel'
import { type Answer, PopupQuestion } from './popup-question'
import { tellUnknownDeletion } from './tell-unknown-deletion'

/** What the deletion of an account means. Who agrees gets a code by SMS. */
export default function PolicyPage({ phone }: { phone: string }) {
  const policy = useOwnBloc(() => new Fetched(fetchPolicy))
  // The void keeps the promise from being returned, since React would take it for a cleanup
  // function.
  useEffect(() => void policy.load(), [policy])
  const { isLoading, answer } = useBloc(policy)
  const [isAgreed, setIsAgreed] = useState(false)
  const leave = useBackOrExit(closeDeletion)

  // Each round is one request. The first goes out with is_confirm false; if a popup comes and is
  // confirmed, the next carries true, and its answer may hold another popup.
  const ask = useOneAtATime(async () => {
    let isConfirmed = false
    while (true) {
      const request = await withSpinner(requestCode(phone, isConfirmed))
      if (!request.ok) return sayThatItFailed(baseFailureText(request.failure))
      const { popup } = request.value
      // A popup with neither title nor message counts as none.
      if (!popup.title && !popup.message) {
        if (phone) return void openPage('deletionCode', { phone, request: request.value })
        return endWithoutCode()
      }
      const answer = await showCard<Answer>(<PopupQuestion {...popup} />, { label: popup.title || title })
      if (answer === 'leave') return leave()
      // Closing the card without an answer ends the request but keeps the buyer on the page.
      if (answer !== 'confirm') return
      isConfirmed = true
    }
  })

  // Empty while loading, after a failure and for an empty policy. The footer is then left out, so
  // nobody can agree to a text they haven't seen.
  const html = answer?.ok ? answer.value.policy : ''
  return (
    <CarePage
      title={title}
      look="white"
      onBack={leave}
      isStill={!html}
      footer={
        html && (
          <>
            <CheckBox isChecked={isAgreed} onChange={setIsAgreed} className="items-center gap-8 pb-16">
              Tôi đã đọc và đồng ý
            </CheckBox>
            <div className="flex gap-8">
              <WideButton style="Ghost" label="Trở lại" onTap={leave} />
              <WideButton style={isAgreed ? 'Primary' : 'Disable'} label="Gửi yêu cầu" onTap={ask} />
            </div>
          </>
        )
      }
    >
      {html ? (
        <HtmlView html={html} className="p-16" onLinkTap={(link) => void launchUrl(link)} />
      ) : isLoading ? (
        <CentredSpinner />
      ) : (
        <ErrorLoadingPage
          message={answer && !answer.ok ? baseFailureText(answer.failure as AccountFailure) : undefined}
          onRetry={() => void policy.load()}
        />
      )}
    </CarePage>
  )
}

const title = 'Thông tin quan trọng'

/** There is no phone that a code could go to. */
async function endWithoutCode(): Promise<void> {
  // Without arguments the code, phone and token all go out as null.
  const check = await withSpinner(sendCode())
  // This case comes before the plain failure: the account may be gone, and a toast about an error
  // would hide that.
  if (!check.ok && careMayHaveActed(check.failure)) await tellUnknownDeletion()
  else if (!check.ok) sayThatItFailed(baseFailureText(check.failure))
  else if (check.value.isRefused) sayThatItFailed(check.value.errorMessage)
  else void openPage('deletionOutcome', { outcome: check.value })
}

/**
 * The fallback serves a refusal with an empty errorMessage; baseFailureText has its own.
 */
const sayThatItFailed = (message: string) =>
  showToast(message || 'Đã có lỗi xảy ra. Vui lòng thử lại', { status: 'warning', bottom: 128 })
