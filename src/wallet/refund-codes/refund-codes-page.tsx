/*
 * Fetches the offers, keeps those that have a code, and lets the user narrow them by typing. The
 * fetched answer and the typed text are the only state; the list is worked out from both each time
 * the page is drawn. Tapping an entry closes the page with its code, which is what the opener
 * waits for.
 */
import { useEffect, useState } from 'react'
import { SearchField } from '@/common/ui/input/search-field'
import { useClose } from '@/platform/navigation/use-route'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { AwaitedPage } from '../base/kit/awaited-page'
import { PageFrame } from '../base/kit/page-frame'
import { tellIfSessionOver } from '../base/kit/tell-failure'
import { fetchPromotions } from '../base/promotions'

/** The codes that give back a part of a payment, to choose one. */
export default function RefundCodesPage() {
  const close = useClose<string>()
  const codes = useOwnBloc(() => new Fetched(async () => tellIfSessionOver(await fetchPromotions())))
  const { isLoading, answer } = useBloc(codes)
  const [typed, setTyped] = useState('')
  // Besides dropping the promise, `void` makes the effect return nothing: React would take a
  // returned value for its clean-up function.
  useEffect(() => void codes.load(), [codes])

  const title = 'Mã hoàn tiền'
  // Covers the time before the first answer as well as a failed one; below here the answer is
  // known to be good. Hooks have to stay above this return, so that they run in the same order
  // each time.
  if (!answer?.ok)
    return <AwaitedPage title={title} isLoading={isLoading} onRetry={() => void codes.load()} />
  // With " AB " typed, "ab" is looked for: it finds "XAB1" and "ab2" but not "a-b". With nothing
  // typed every code matches.
  const wanted = typed.trim().toLowerCase()
  // Some offers need no code, so that there is nothing to choose.
  const all = answer.value.filter(({ code }) => code)
  // Entries without a code are gone by now; the default is there for the type.
  const shown = all.filter(({ code = '' }) => code.toLowerCase().includes(wanted))
  return (
    <PageFrame title={title}>
      <div className="sticky top-0 z-1 bg-white px-16 py-8">
        <SearchField value={typed} onChange={setTyped} hint="Nhập mã hoàn tiền" />
      </div>
      {shown.length === 0 ? (
        <p className="p-32 text-center text-14 text-muted">
          {all.length === 0 ? 'Chưa có mã hoàn tiền, vui lòng thử lại' : 'Không tìm thấy mã hoàn tiền'}
        </p>
      ) : (
        <ul aria-label={title}>
          {shown.map(({ code, subtitle }) => (
            <li key={`${code} ${subtitle}`}>
              <button
                type="button"
                onClick={() => close(code)}
                className="w-full border-line border-b px-16 py-16 text-left active:bg-surface"
              >
                <b className="block text-14 font-medium">{code}</b>
                <span className="mt-4 block text-13 text-muted">{subtitle}</span>
              </button>
            </li>
          ))}
        </ul>
      )}
    </PageFrame>
  )
}
