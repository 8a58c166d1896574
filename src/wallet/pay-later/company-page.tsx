import { useEffect } from 'react'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { useClose } from '@/platform/navigation/use-route'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { WaitingDots } from '../base/kit/loading-marks'
import { PageFrame } from '../base/kit/page-frame'
import { Picture } from '../base/kit/picture'
import { showAlert } from '../base/kit/show-alert'
import { tellIfSessionOver } from '../base/kit/tell-failure'
import { useRequest } from '../base/kit/use-request'
import { openPage } from '../base/wallet-pages'
import { employeeSignIn } from './employee-sign-in'
import { type Company, fetchCompanies, verifyEmployee } from './pay-later-api'

/** Where the buyer works. They sign in as the company's staff do, then choose a limit. */
export default function CompanyPage() {
  const close = useClose<boolean>()
  const { isLoading: isVerifying, send } = useRequest()
  const companies = useOwnBloc(() => new Fetched(async () => tellIfSessionOver(await fetchCompanies())))
  const { isLoading, answer } = useBloc(companies)
  useEffect(() => void companies.load(), [companies])

  const choose = useOneAtATime(async (company: Company) => {
    const signIn = employeeSignIn(company.id)
    if (!signIn) return showAlert({ message: 'Công ty này chưa hỗ trợ đăng ký trong ứng dụng.' })
    const proof = await signIn()
    if (proof === 'left') return
    if (proof === 'failed') return showAlert({ message: 'Đăng nhập không thành công. Vui lòng thử lại' })
    const verified = await send(() => verifyEmployee(proof, company))
    if (verified?.ok && (await openPage('grelby_paylater_limit', { company, proof }))) close(true)
  })

  return (
    <PageFrame title="Chọn công ty" isLoading={isVerifying}>
      {answer?.ok ? (
        <>
          <p className="p-16 text-14 text-body">Bạn đang làm việc tại công ty nào?</p>
          {answer.value.length === 0 && (
            <p className="p-32 text-center text-14 text-muted">Chưa có công ty nào tham gia</p>
          )}
          <ul className="grid grid-cols-2 gap-12 px-16">
            {answer.value.map((company) => (
              <li key={company.id}>
                <button
                  type="button"
                  aria-label={company.name}
                  onClick={() => choose(company)}
                  className={`grid h-96 w-full place-items-center rounded-8 border p-12 active:bg-surface ${company.status === 1 ? 'border-line' : 'border-error'}`}
                >
                  {company.logo && <Picture url={company.logo} width={120} height={64} fit="contain" />}
                </button>
              </li>
            ))}
          </ul>
        </>
      ) : isLoading ? (
        <div className="flex h-200 items-center justify-center">
          <WaitingDots />
        </div>
      ) : (
        <ErrorLoadingPage onRetry={() => void companies.load()} />
      )}
    </PageFrame>
  )
}
